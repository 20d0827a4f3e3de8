// Finds the player and the player's hero cards by their uid. Cards that are created only for a battle are not
// registered here.
#pragma once
#include "game/Entity/Card.h"
#include <unordered_map>

struct EntityManagerState {
    std::unordered_map<std::int64_t, std::shared_ptr<Entity>> entities; // by uid, as getUid() returns it
};
extern EntityManagerState EntityManager;

void EntityManager_Add(const std::shared_ptr<Entity>& entity); // replaces an entity with the same uid
std::shared_ptr<Entity> EntityManager_Get(std::int64_t uid);
void EntityManager_RemoveEntity(std::int64_t uid);

// Creates a hero card from the data that the server has sent, and registers it. Null if cfg_hero has no row
// for the hero.
CardPtr EntityManager_NewCard(const Card::Record& record, const std::shared_ptr<Entity>& player);

// Reads the player's data from a message and registers the player. Null if the message ends too early. This
// is a template, because src/game must not know the class Player.
template <class Player>
std::shared_ptr<Player> EntityManager_NewPerson(CLgcIBuff& reader, int length) {
    auto person = std::make_shared<Player>();
    person->initAttrs(reader, length);
    if (reader.failed()) return nullptr;
    EntityManager_Add(person);
    return person;
}
