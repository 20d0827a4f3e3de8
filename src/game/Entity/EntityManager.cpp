/*
 * Registers entities in one global map, which shares their ownership, so an entity lives at least
 * until it is removed or replaced.
 */
#include "game/Entity/EntityManager.h"
#include "core/Log.h"

EntityManagerState EntityManager;

void EntityManager_Add(const std::shared_ptr<Entity>& entity) {
    // The uid is read only here, so it must be set before; a later setUid() does not move the
    // entry.
    EntityManager.entities[entity->getUid()] = entity;
}

std::shared_ptr<Entity> EntityManager_Get(std::int64_t uid) {
    Log_PrintEmphasis("EntityManager_Get");
    const auto found = EntityManager.entities.find(uid);
    return found == EntityManager.entities.end() ? nullptr : found->second;
}

void EntityManager_RemoveEntity(std::int64_t uid) { EntityManager.entities.erase(uid); }

CardPtr EntityManager_NewCard(const Card::Record& record, const std::shared_ptr<Entity>& player) {
    auto card = std::make_shared<Card>();
    card->initForRecord(record, player);
    // Checked after filling, which supplies the hero's id, but before registering, so that an
    // unknown hero never enters the map.
    if (!card->getHeroEntry()) {
        Log_PrintError("The server lists a hero that the tables do not know:", card->getId());
        return nullptr;
    }
    EntityManager_Add(card);
    return card;
}
