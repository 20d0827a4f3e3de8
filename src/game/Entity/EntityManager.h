// Finds the player and the player's hero cards by their uid. Cards made for a battle are never in here.
#pragma once
#include "game/Entity/Card.h"
#include <unordered_map>

struct EntityManagerState {
    std::unordered_map<std::int64_t, std::shared_ptr<Entity>> entities; // by plain uid
};
extern EntityManagerState EntityManager;

void EntityManager_Add(const std::shared_ptr<Entity>& entity); // in the place of one with the same uid
std::shared_ptr<Entity> EntityManager_Get(std::int64_t uid);
void EntityManager_RemoveEntity(std::int64_t uid);

// Makes a hero card of its record and registers it; null for a hero that the tables do not know.
CardPtr EntityManager_NewCard(const Card::Record& record, const std::shared_ptr<Entity>& player);

// Reads a player record and registers the player; nothing when the message ends too early. The class comes from
// the caller, since the battle's side knows no player.
template <class Player>
std::shared_ptr<Player> EntityManager_NewPerson(CLgcIBuff& reader, int length) {
    auto person = std::make_shared<Player>();
    person->initAttrs(reader, length);
    if (reader.failed()) return nullptr;
    EntityManager_Add(person);
    return person;
}
