// Chests fall from slain enemies, and fly to the counter when they are tapped or the fighters go on. They are a show:
// what the player gets comes with the server's answer.
#include "client/Battle/BattleSceneParts.h"
#include "core/Random.h"
#include "game/Battle/HeroController.h"
#include "ui/AnimationManager.h"
#include "ui/CellParts.h"
#include "ui/Global.h"
#include <cmath>

namespace {
constexpr int aboveFighters = 99, behindFighters = 0; // and always below an ultimate's dark

int howMany() {
    auto& battle = *BattleLogic;
    const int left = battle.chest - battle.getChest, waves = BattleScene->battleCount;
    const double progress = static_cast<double>(waves - battle.curBattleCount + 1) / waves;
    if (progress == 1 && HeroController_GetOnBattleNum().second == 0)
        return left; // the last one has all the rest
    const int most = (battle.chest + 9) / 10;
    const double chance = progress * left / battle.chest * most;
    return randomInt(0, 100) < 100 * chance ? std::min(left, randomInt(0, most)) : 0;
}

void collect(const NodePtr& chest) {
    std::erase_if(battleLayer->chests, [&chest](const auto& it) { return it.node == chest; });
    find<Widget>(chest, "icon_chest_shine")->setTouch(false);
    chest->stopActions();
    chest->setZ(aboveFighters);
    chest->run(act::sequence(
        {act::moveTo(0.5, {Global.winSize.width - 50, Global.winSize.height - 50}),
         act::call([] { writeText(battleLayer->chestCount, std::to_string(++battleLayer->collected)); }),
         act::remove()}));
}

// The nearest place to that one where none lies yet, if there is any.
double freePlace(double x) {
    constexpr double leftmost = 60, rightmost = 1076, width = 100;
    x = std::clamp(x, leftmost, rightmost);
    for (double aside = 0; aside < rightmost - leftmost; aside += 10)
        for (const double at : {x - aside, x + aside})
            if (at >= leftmost && at <= rightmost && std::ranges::all_of(battleLayer->chests, [at](auto& it) {
                    return std::abs(it.x - at) >= width;
                }))
                return at;
    return x;
}

void drop(Vec2 from) {
    constexpr double ground = 180;
    const NodePtr chest =
        AnimationManager.playCSBAnimation({.animationName = "war_drop", .pos = from, .loop = true});
    chest->squeeze = Node::Squeeze::Evenly;
    chest->tag = BattleScene_RunsOn; // or it hung in the air through an ultimate
    BattleScene_GetLayer()->add(chest, aboveFighters);
    const double height = randomInt(300, 500), x = freePlace(from.x + randomInt(-200, 100));
    chest->run(act::sequence({act::curve(0.3, {from.x, height}, {x, height}, {x, ground}),
                              act::call([it = chest.get()] { it->setZ(behindFighters); })}));
    const auto image = find<Widget>(chest, "icon_chest_shine");
    image->run(act::sequence(
        {act::delay(0.3), act::scaleTo(0.1, 1.08 * image->scaleX()), act::scaleTo(0.1, image->scaleX())}));
    image->onTap([chest = std::weak_ptr(chest)] {
        if (const NodePtr living = chest.lock()) collect(living);
    });
    battleLayer->chests.push_back({chest, x});
}
} // namespace

void BattleSceneHooks::BattleScene_Chest(BattleHeroView& fallen) {
    const auto* view = dynamic_cast<HeroView*>(&fallen);
    if (!view || BattleLogic->chest <= 0) return;
    const int count = howMany();
    BattleLogic->getChest += count;
    for (int i = 0; i < count; ++i) drop(view->position());
}

void BattleScene_GetAllChest() {
    for (const auto& chest : std::vector(battleLayer->chests)) collect(chest.node);
}
