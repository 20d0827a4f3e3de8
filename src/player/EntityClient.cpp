#include "player/EntityClient.h"
#include "game/Entity/EntityManager.h"
#include "player/CardPart.h"
#include "ui/AccountState.h"

static RunState<std::shared_ptr<Player>> mainPlayer, emptyPlayer;

std::shared_ptr<Player> getHero() {
    if (*mainPlayer) return *mainPlayer;
    if (!*emptyPlayer) {
        *emptyPlayer = std::make_shared<Player>();
        (*emptyPlayer)->begin();
    }
    return *emptyPlayer;
}
bool hasPlayer() { return *mainPlayer != nullptr; }
CardPtr getHeroCard(int guid) { return getHero()->getCardPart()->findCardForGuid(guid); }
void EntityClient_SetHero(std::shared_ptr<Player> player) { *mainPlayer = std::move(player); }

std::shared_ptr<Entity> EntityClient_Get(std::int64_t uid) { return EntityManager_Get(uid); }
std::shared_ptr<Player> EntityClient_GetPlayer(std::int64_t uid) {
    return std::dynamic_pointer_cast<Player>(EntityManager_Get(uid));
}
std::shared_ptr<Card> EntityClient_GetCard(std::int64_t uid) {
    return std::dynamic_pointer_cast<Card>(EntityManager_Get(uid));
}
