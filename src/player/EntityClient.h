// Finds the player who is logged in, and other entities by their uid.
#pragma once
#include "game/Entity/Card.h"
#include "player/Player.h"

// Returns the player who is logged in. Never null: before the first login it is an empty player of level 0,
// after a logout the last player.
std::shared_ptr<Player> getHero();
bool hasPlayer(); // false until the server has sent the first player record
// Returns a hero's card, even if the player doesn't own the hero yet; null if there is none.
CardPtr getHeroCard(int guid);
void EntityClient_SetHero(std::shared_ptr<Player> player);

std::shared_ptr<Entity> EntityClient_Get(std::int64_t uid);
std::shared_ptr<Player> EntityClient_GetPlayer(std::int64_t uid); // null if the entity is not a player
std::shared_ptr<Card> EntityClient_GetCard(std::int64_t uid);
