// Treasure chests fall from slain enemies. When the player taps them, the heroes walk on or the battle is won,
// they fly to a counter in the upper right corner. They are only for show: the server's reply says what the
// player gets.
#include "client/Battle/BattleSceneParts.h"
#include "core/Random.h"
#include "game/Battle/HeroController.h"
#include "ui/AnimationManager.h"
#include "ui/Global.h"
#include "ui/LabelText.h"
#include <cmath>

namespace {
int countChestsToDrop() {
    auto& battle = *BattleLogic;
    const int left = battle.chest - battle.getChest, waves = BattleScene->battleCount;
    const double progress = static_cast<double>(waves - battle.curBattleCount + 1) / waves;
    if (progress == 1 && HeroController_GetOnBattleNum().second == 0)
        return left; // the last enemy drops all remaining chests
    const int maximum = (battle.chest + 9) / 10;
    const double chance = progress * left / battle.chest * maximum;
    return randomInt(0, 100) < 100 * chance ? std::min(left, randomInt(0, maximum)) : 0;
}

void BattleScene_SetChest(int count) { writeText(battleLayer->chestCount, std::to_string(count)); }

void collect(const NodePtr& chest) {
    std::erase(battleLayer->chests, chest);
    find<Widget>(chest, "icon_chest_shine")->setTouch(false);
    chest->stopActions();
    chest->run(
        act::sequence({act::moveTo(0.5, {Global.winSize.width - 50, Global.winSize.height - 50}),
                       act::call([] { BattleScene_SetChest(++battleLayer->collected); }), act::remove()}));
}

void drop(Vec2 from) {
    constexpr double groundY = 180;
    const NodePtr chest =
        AnimationManager.playCSBAnimation({.animationName = "war_drop", .pos = from, .loop = true});
    chest->squeeze = Node::Squeeze::Evenly;
    BattleScene_GetLayer()->add(chest, 100);
    constexpr double edge = 50; // keeps the chest far enough from the screen's edge to be tapped
    const double height = randomInt(300, 500),
                 x = std::clamp(from.x + randomInt(-200, 100), edge, Global.winSize.width - edge);
    chest->run(act::curve(0.3, {from.x, height}, {x, height}, {x, groundY}));
    const auto image = find<Widget>(chest, "icon_chest_shine");
    image->run(act::sequence(
        {act::delay(0.3), act::scaleTo(0.1, 1.08 * image->scaleX()), act::scaleTo(0.1, image->scaleX())}));
    image->onTap([chest = std::weak_ptr(chest)] {
        if (const NodePtr living = chest.lock()) collect(living);
    });
    battleLayer->chests.push_back(chest);
}
} // namespace

void BattleSceneHooks::BattleScene_Chest(BattleHeroView& fallen) {
    const auto* view = dynamic_cast<HeroView*>(&fallen);
    if (!view || BattleLogic->chest <= 0) return;
    const int count = countChestsToDrop();
    BattleLogic->getChest += count;
    for (int i = 0; i < count; ++i) drop(view->position());
}

void BattleScene_GetAllChest() {
    for (const NodePtr& chest : std::vector(battleLayer->chests)) collect(chest);
}
