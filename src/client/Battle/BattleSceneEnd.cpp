// What a battle came to: the server hears of it, its answer ends the scene. Every way out goes through leave().
#include "client/Barrier/Barrier.h"
#include "client/Battle/BattlePauseBox.h"
#include "client/Battle/BattleResults.h"
#include "client/Battle/BattleSceneParts.h"
#include "client/Guide/BattleDemo.h"
#include "client/Guide/Dialogue.h"
#include "engine/Director.h"
#include "game/Battle/HeroController.h"
#include "player/Analytics.h"
#include "player/Net.h"
#include "ui/AnimationManager.h"
#include "ui/AudioManager.h"
#include "ui/EventEngine.h"
#include "ui/Global.h"

namespace {
using Phase = BattleSceneState::Phase;
constexpr double patience = 5, sendTime = 1, chestTime = 1.5, popTime = 1.5;

CLgcOBuff barrierResult(bool won, int stars) {
    return LgcOBuff_New(MsgId_Barrier_Result)
        .outputInt(BattleScene->barrierId)
        .outputByte(BattleScene->barrierType)
        .outputByte(won)
        .outputInt(stars)
        .outputByte(LineupType::LEVEL);
}

std::vector<BattleDamage> damageOf(const CardMap& side) {
    std::vector<BattleDamage> list;
    for (const auto& [slot, card] : side) {
        const BattleDamage damage{card->getId(), static_cast<double>(card->getBattleDamge())};
        const bool leads = HeroController_IsProtagonistHero(slot);
        list.insert(leads ? list.begin() : list.end(), damage);
    }
    return list;
}

void handOverDamage() {
    const auto& waves = HeroController->allEnemyBattleCard;
    Barrier_BattleData(damageOf(HeroController->myBattleCard),
                       waves.empty() ? std::vector<BattleDamage>{} : damageOf(waves.back()));
}

void cheer(bool own) {
    constexpr auto slots = HeroControllerState::CardIndex;
    const int first = own ? slots.self.Begin : slots.enemy.Begin;
    for (int slot = first; slot < first + slots.selfMax; ++slot)
        if (HeroView* view = HeroView::on(slot))
            later(*BattleScene_GetRunLayer(), 0.15 + 0.05 * (slot - first),
                  std::static_pointer_cast<HeroView>(view->self()), [view] { view->cheer(); });
}

void sendWhatIsDecided() {
    if (BattleScene->phase != Phase::Decided) return;
    BattleScene->phase = Phase::Sent;
    BattleScene_SendResult();
}

// The player sees the last blow before the server does.
void decided(const CLgcOBuff& message) {
    BattleScene->phase = Phase::Decided;
    battleLayer->result = message;
    battleLayer->btnPause->setTouch(false); // who gave up now would lose what he has won
    BattleScene_GetRunLayer()->delay(sendTime, [] {
        sendWhatIsDecided();
        // Without an answer the pause box leads out, also where it is not shown before.
        BattleScene_GetRunLayer()->delay(patience, [] {
            battleLayer->btnAuto->setVisible(false); // in the arena it stands in the same place
            battleLayer->btnPause->setVisible(true);
            battleLayer->btnPause->setTouch(true);
            const auto& client = Net->gameNetClient; // a fight that is only drawn has none
            if (client && !client->didConnected()) BattleScene_SendResult(); // which tells the player
        });
    });
    handOverDamage();
}

int starsOf(const BattleResult& result) { return result.ret == 0 ? result.rate.value_or(1) : 0; }

// The result screen waits below, or what was seen and heard before the battle comes back.
void showWhatIsBelow() {
    const auto below = UIManager_GetCurrentShowLayer();
    if (below == "BattleWin" || below == "BattleFail") return AudioManager.pauseBgMusic();
    BattlePauseBox_ReturnMusicState();
    BattleResults_Dawn();
}

void closeTalk() {
    if (!Global.CloseGuide) UIManager_UnLoad("NewbieGuide");
    Dialogue_Hide();
    BattleDemo_Hide();
}

void leave() {
    if (!BattleScene_isStart()) return;
    BattleScene->phase = Phase::Gone;
    BattleLogic_SetViewHooks(nullptr);
    HeroController_RemoveAll();
    BattleLogic_ClearAll();
    BattleScene_SetTimeScale(1);
    BattleScene_SetContinue(true);
    BattlePauseBox_Hide();
    const ScenePtr scene = battleLayer->scene;
    BattleScene_RemoveAllHeroView(true);
    const NodePtr layer = battleLayer.root();
    layer->stopActions();
    releaseScreenLayer(layer);
    AnimationManager.ClearAllNodeTexture();
    if (Director::get().runningScene() == scene) Director::get().popScene();
    Director::get().touches().settle();
    showWhatIsBelow();
}
} // namespace

void BattleScene_CallBackFun(const BattleResult& result, int wavesLeft) {
    if (result.ret != 0 || wavesLeft <= 0) {
        cheer(result.ret == 0);
        return decided(barrierResult(result.ret == 0, starsOf(result)));
    }
    for (const auto& [slot, card] : HeroController->myBattleCard) card->setBattleDamage(0);
    BattleScene_RemoveAllHeroView(false);
    BattleScene_SetBout(BattleScene->battleCount - wavesLeft + 1);
}

void BattleScene_CallBackFun2(const BattleResult& result, int /*wavesLeft*/) {
    BattleLogic->video->CheckResult(result.ret);
    cheer(result.ret == 0);
    decided(LgcOBuff_New(MsgId_Lgc_Arena_Result).outputByte(result.ret == 0).outputInt(starsOf(result)));
}

void BattleScene_CallBackFun3(const BattleResult& result, int /*wavesLeft*/) {
    BattleLogic->video->CheckResult(result.ret);
    cheer(result.ret == 0);
    BattleScene_DelayPopScene();
}

void BattleScene_CallBackFun5(const BattleResult& /*result*/, int /*wavesLeft*/) {
    BattleDemo_ShowBattleDemo(nullptr, 0); // its last step leads out
}

void BattleScene_SendResult() {
    if (BattleScene->phase == Phase::Sent) Net_Send(battleLayer->result);
}

void BattleScene_DelayPopScene() {
    if (!BattleScene_isStart() || BattleScene->phase == Phase::Leaving) return;
    BattleScene->phase = Phase::Leaving;
    battleLayer->btnPause->setTouch(false);
    battleLayer->btnAuto->setTouch(false);
    constexpr double dusk = 0.3; // out of which the result comes
    battleLayer->curtain->run(act::sequence({act::delay(popTime - dusk), act::fadeIn(dusk)}));
    BattleScene_GetLayer()->delay(chestTime, BattleScene_GetAllChest);
    BattleScene_GetRunLayer()->delay(popTime, leave);
    closeTalk();
}

void BattleScene_PopScene() {
    if (!BattleScene_isStart()) return;
    sendWhatIsDecided(); // a logout in that second, or the end of the game, takes nothing from who has won
    closeTalk();
    EventEngine_FireEvent(Event_FightEnd, Value(std::make_shared<CardMap>(HeroController->myBattleCard)));
    leave();
}

void BattleScene_GiveUp() {
    const int type = BattleScene->barrierType;
    const bool known = BattleScene->phase >= Phase::Decided; // a battle has one result
    if (BattleScene_isStart() && !known && type != BATTLE_TYPE::ProtectXian) {
        Net_Send(barrierResult(false, 1));
        Analytics_MissFailed(Analytics_GetMissName(type) + std::to_string(BattleScene->barrierId),
                             "战斗失败");
    }
    BattleScene_PopScene();
}
