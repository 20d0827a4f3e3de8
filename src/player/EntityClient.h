// The main player, and the entities that the server tells of, by their uid.
#pragma once
#include "game/Entity/Card.h"
#include "player/Player.h"

std::shared_ptr<Player> getHero(); // null before the first player record of a run; kept over a logout
void EntityClient_SetHero(std::shared_ptr<Player> player);

std::shared_ptr<Entity> EntityClient_Get(std::int64_t uid);
std::shared_ptr<Player> EntityClient_GetPlayer(std::int64_t uid); // null when it is something else
std::shared_ptr<Card> EntityClient_GetCard(std::int64_t uid);
