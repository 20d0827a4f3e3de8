#include "client/Battle/BattleResults.h"
#include "client/Battle/BattleData.h"
#include "client/Battle/BattleFail.h"
#include "client/Battle/Ground.h"
#include "client/StageData/BarrierChoice.h"
#include "client/StageData/Chapters.h"
#include "engine/Action.h"
#include "engine/Director.h"
#include "engine/Sprite.h"
#include "game/Stage.h"
#include "player/ArenaPart.h"
#include "player/EntityClient.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include <algorithm>

namespace {
// How the player gets back after a battle of this type: the screens that close, and the one that opens.
struct Way {
    int battleType;
    std::initializer_list<const char*> screensToClose;
    const char* screenToOpen = nullptr;
};
// clang-format off
const Way wins[] = {
    {BATTLE_TYPE::Normal, {"Barrier"}, "MapMain"},
    {BATTLE_TYPE::Elite, {"Barrier"}, "EliteMapMain"},
    {BATTLE_TYPE::Strong, {"Barrier"}, "VirtrialMain"},
    {BATTLE_TYPE::Limits, {"Barrier"}, "VirtrialMain"},
    {BATTLE_TYPE::Goddess, {"Barrier"}, "VirtrialMain"},
    {BATTLE_TYPE::FORTFIELD, {"Barrier", "EliteMapMain"}},
    {BATTLE_TYPE::Occupy, {"TreasureMonster"}},
    {BATTLE_TYPE::ProtectXian, {"ProtectXianFight"}, "ProtectXianMain"},
};
// The screens that close and open after a defeat. Battle types that are missing here use their row in `wins`.
const Way losses[] = {
    {BATTLE_TYPE::FORTFIELD, {"Barrier", "FortfieldPointBossDifficultyShow"}, "FortfieldPointBossInfo"},
    {BATTLE_TYPE::Occupy, {}},
};
// clang-format on

const Way* wayBack(int battleType, bool won) {
    const auto findWay = [battleType](std::span<const Way> ways) {
        const auto found = std::ranges::find(ways, battleType, &Way::battleType);
        return found == ways.end() ? nullptr : &*found;
    };
    const Way* lossWay = won ? nullptr : findWay(losses);
    return lossWay ? lossWay : findWay(wins);
}
// True if the battle's stage is the last one of an elite chapter, and the next elite chapter is still locked
// because the player hasn't got far enough in the normal campaign.
bool isLastOpenEliteStage() {
    const BarrierRow* stage = BattleResults_Stage(BATTLE_TYPE::Elite);
    constexpr Campaign campaign{.elite = true};
    const auto stages = campaign.stages(stage ? stage->BeChapter : 0);
    return !stages.empty() && stages.back() == stage && Chapters_GetNewest({}) == stage->BeChapter + 1 &&
           Chapters_GetNewest(campaign) == stage->BeChapter;
}
} // namespace

const BarrierRow* BattleResults_Stage(int battleType) { return findStage(battleType, Barrier->curBarrierid); }

void BattleResults_ShowGround(const NodePtr& root, int battleType, int wave) {
    Ground_Show(root, BattleResults_Stage(battleType), battleType, wave);
}

void BattleResults_ShowData(int battleType) {
    UIManager_LoadLayer("BattleData");
    BattleData_setParam(battleType);
    UIManager_Show("BattleData");
}

void BattleResults_ShowVictory(BattleReward reward) {
    if (!UIManager_LoadLayer("BattleWin")) return;
    BattleWin_SetData(std::move(reward));
    UIManager_Show("BattleWin");
}

void BattleResults_ShowDefeat(int battleType) {
    if (!UIManager_LoadLayer("BattleFail")) return;
    BattleFail_SetData(battleType);
    UIManager_Show("BattleFail");
}

void BattleResults_FadeIn() {
    if (!UIManager.MainScene) return;
    const auto darkCover = ColorLayer::create({12, 14, 34, 255});
    squeezeToScreen(*darkCover);
    UIManager.MainScene->add(darkCover, 1000);
    darkCover->setOpacity(230);
    darkCover->run(act::sequence({act::fadeOut(0.25), act::remove()}));
}

void BattleResults_GoBack(int battleType, bool won) {
    BattleResults_FadeIn();
    Director::get().setTimeScale(1);
    UIManager_Hide("Lineup");
    if (won) UIManager_Hide("NodeMonster");
    if (battleType == BATTLE_TYPE::Area) {
        UIManager_UnLoad("Barrier");
        getHero()->getArenaPart()->RequestPlayer(ArenaPart::ReturnsFromFight);
    }
    const Way* way = wayBack(battleType, won);
    if (!way) return;
    for (const char* screen : way->screensToClose) UIManager_Hide(screen);
    if (won && battleType == BATTLE_TYPE::Elite && isLastOpenEliteStage()) StringEffecf_FloatWord(1029);
    if (way->screenToOpen) UIManager_Show(way->screenToOpen);
}
