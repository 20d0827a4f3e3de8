#include "game/Battle/BattleViewHooks.h"

std::shared_ptr<BattleHeroView> BattleViewHooks::newHeroView(const std::shared_ptr<BattleHero>&) {
    static const auto nothing = std::make_shared<BattleHeroView>();
    return nothing;
}
