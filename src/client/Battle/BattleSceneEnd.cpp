// The end of a battle: reports the result to the server, whose reply closes the scene. Every way of leaving a
// battle ends in closeScene().
#include "client/Battle/BattleDemo.h"
#include "client/Battle/BattlePauseBox.h"
#include "client/Battle/BattleResults.h"
#include "client/Battle/BattleSceneParts.h"
#include "client/Battle/Dialogue.h"
#include "client/StageData/BarrierChoice.h"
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
constexpr double replyTimeout = 5, sendTime = 1, popTime = 1.5;
constexpr double chestTime = 0.6; // early enough for the chests to reach the counter before the picture fades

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

void cheer(bool isOwnSide) {
    constexpr auto slots = HeroControllerState::CardIndex;
    const int first = isOwnSide ? slots.self.Begin : slots.enemy.Begin;
    for (int slot = first; slot < first + slots.selfMax; ++slot)
        if (HeroView* view = HeroView::viewAt(slot))
            later(*BattleScene_GetRunLayer(), 0.15 + 0.05 * (slot - first),
                  std::static_pointer_cast<HeroView>(view->self()), [view] { view->cheer(); });
}

void sendPendingResult() {
    if (BattleScene->phase != Phase::Decided) return;
    BattleScene->phase = Phase::Sent;
    BattleScene_SendResult();
}

// Called when the server hasn't replied to the result for five seconds. Shows the pause button, even in the arena: it
// lets the player leave. If the connection is lost, asks the player whether to reconnect, and asks again within some
// five seconds after he has refused, because the battle can't end without the server's reply.
void helpWhileWaiting(bool wasAsking) {
    if (BattleScene->phase != Phase::Sent) return;
    battleLayer->btnAuto->setVisible(false); // in the arena it is in the pause button's place
    battleLayer->btnPause->setVisible(true);
    battleLayer->btnPause->setTouch(true);
    const auto& client = Net->gameNetClient; // null in tools that show a battle without a server
    const bool isLost = client && !client->didConnected();
    // The question is open, or the client is reconnecting.
    bool isAsking = UIManager_IsOpen("NetException") || UIManager_IsOpen("Loading");
    if (isLost && !isAsking && !wasAsking) {
        BattleScene_SendResult(); // fails, and so opens the question
        isAsking = true;
    }
    constexpr double checkTime = 0.5;
    BattleScene_GetRunLayer()->delay(isAsking ? checkTime : replyTimeout,
                                     [isAsking] { helpWhileWaiting(isAsking); });
}

// Sends the result to the server after one second. The reply ends the battle, and the player should see the
// last hit before that.
void reportLater(const CLgcOBuff& message) {
    BattleScene->phase = Phase::Decided;
    battleLayer->result = message;
    battleLayer->btnPause->setTouch(false); // no pause menu: giving up now would skip the victory screen
    BattleScene_GetRunLayer()->delay(sendTime, [] {
        sendPendingResult();
        BattleScene_GetRunLayer()->delay(replyTimeout, [] { helpWhileWaiting(false); });
    });
    handOverDamage();
}

int starsOf(const BattleResult& result) { return result.ret == 0 ? result.rate.value_or(1) : 0; }

// Called when the battle's scene has closed and another screen is visible again. Fades this screen in. For a
// result screen, pauses the music; for any other one, restores the sound from before the battle.
void restoreScreenBelow() {
    BattleResults_FadeIn();
    const auto below = UIManager_GetCurrentShowLayer();
    if (below == "BattleWin" || below == "BattleFail") return AudioManager.pauseBgMusic();
    BattlePauseBox_ReturnMusicState();
}

void closeDialogues() {
    if (!Global.CloseGuide) UIManager_UnLoad("NewbieGuide");
    Dialogue_Hide();
    BattleDemo_Hide();
}

void closeScene() {
    if (!BattleScene_isStart()) return;
    BattleScene->phase = Phase::Gone;
    BattleLogic_SetViewHooks(nullptr);
    HeroController_RemoveAll();
    BattleLogic_ClearAll();
    BattleScene_SetTimeScale(1);
    BattleScene_SetContinue(true);
    BattlePauseBox_Hide();
    // If the exit box only disappeared with the scene, the guide would go on ignoring taps.
    UIManager_Hide("ExitBox");
    const ScenePtr scene = battleLayer->scene;
    BattleScene_RemoveAllHeroView(true);
    const NodePtr layer = battleLayer.root();
    layer->stopActions();
    releaseScreenLayer(layer);
    AnimationManager.ClearAllNodeTexture();
    if (Director::get().runningScene() == scene) Director::get().popScene();
    Director::get().touches().ignoreQuickTaps();
    restoreScreenBelow();
}
} // namespace

void BattleScene_CallBackFun(const BattleResult& result, int wavesLeft) {
    if (result.ret != 0 || wavesLeft <= 0) {
        cheer(result.ret == 0);
        return reportLater(barrierResult(result.ret == 0, starsOf(result)));
    }
    for (const auto& [slot, card] : HeroController->myBattleCard) card->setBattleDamage(0);
    BattleScene_RemoveAllHeroView(false);
    BattleScene_SetBout(BattleScene->battleCount - wavesLeft + 1);
}

void BattleScene_CallBackFun2(const BattleResult& result, int /*wavesLeft*/) {
    BattleLogic->video->CheckResult(result.ret);
    cheer(result.ret == 0);
    reportLater(LgcOBuff_New(MsgId_Lgc_Arena_Result).outputByte(result.ret == 0).outputInt(starsOf(result)));
}

void BattleScene_CallBackFun3(const BattleResult& result, int /*wavesLeft*/) {
    BattleLogic->video->CheckResult(result.ret);
    cheer(result.ret == 0);
    BattleScene_DelayPopScene();
}

void BattleScene_CallBackFun5(const BattleResult& /*result*/, int /*wavesLeft*/) {
    BattleDemo_ShowBattleDemo(nullptr, 0); // shows the tutorial's last texts; the final one closes the battle
}

void BattleScene_SendResult() {
    if (BattleScene->phase == Phase::Sent) Net_Send(battleLayer->result);
}

void BattleScene_DelayPopScene() {
    if (!BattleScene_isStart() || BattleScene->phase == Phase::Leaving) return;
    BattleScene->phase = Phase::Leaving;
    battleLayer->btnPause->setTouch(false);
    battleLayer->btnAuto->setTouch(false);
    constexpr double fadeTime = 0.3; // seconds of fading to dark before the result screen
    battleLayer->curtain->run(act::sequence({act::delay(popTime - fadeTime), act::fadeIn(fadeTime)}));
    const auto [own, enemies] = HeroController_GetOnBattleNum();
    if (own > 0 && enemies == 0) // a victory; after a defeat the player gets no chests
        BattleScene_GetLayer()->delay(chestTime, BattleScene_GetAllChest);
    BattleScene_GetRunLayer()->delay(popTime, closeScene);
    closeDialogues();
}

void BattleScene_PopScene() {
    if (!BattleScene_isStart()) return;
    sendPendingResult(); // a victory still counts if the player logs out or quits before it was sent
    closeDialogues();
    EventEngine_FireEvent(Event_FightEnd, Value(std::make_shared<CardMap>(HeroController->myBattleCard)));
    closeScene();
}

void BattleScene_GiveUp() {
    const int type = BattleScene->barrierType;
    // Reports no defeat if the battle is already decided: then its real result is sent.
    const bool isDecided = BattleScene->phase >= Phase::Decided;
    if (BattleScene_isStart() && !isDecided && type != BATTLE_TYPE::ProtectXian) {
        Net_Send(barrierResult(false, 1));
        Analytics_MissFailed(Analytics_GetMissName(type) + std::to_string(BattleScene->barrierId),
                             "战斗失败");
    }
    BattleScene_PopScene();
}
