// The main player, and the entities that the server tells of, by their uid.
#pragma once
#include "game/Entity/Card.h"
#include "player/Player.h"

// Always somebody: before the first player record of a run a nobody of level 0 without heroes; kept over a logout.
std::shared_ptr<Player> getHero();
bool somebodyPlays();          // such a record has come
CardPtr getHeroCard(int guid); // the player's hero, also one who only collects souls; null when there is none
void EntityClient_SetHero(std::shared_ptr<Player> player);

std::shared_ptr<Entity> EntityClient_Get(std::int64_t uid);
std::shared_ptr<Player> EntityClient_GetPlayer(std::int64_t uid); // null when it is something else
std::shared_ptr<Card> EntityClient_GetCard(std::int64_t uid);
