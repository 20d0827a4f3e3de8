// Shows a battle, in a scene of its own above all screens. game/Battle has the rules, HeroView shows the
// fighters. When the server allows a fight, the function that reads its message calls one of the
// BattleScene_PushScene functions. After the fight, the client sends the result. The server's reply opens the
// victory or defeat screen, still hidden by this scene, and closes the scene.
#pragma once
#include "engine/Node.h"
#include "engine/Widget.h"
#include "game/Battle/BattleVideo.h"
#include "ui/AccountState.h"

struct BattleSceneState {
    // The phases of a battle, in this order. Gone: no battle is open. Decided: it is won or lost, and the
    // result will be sent in a second. Sent: waits for the server's reply. Leaving: the scene closes soon.
    // Giving up leads from any phase to Gone.
    enum Phase { Gone, Fighting, Decided, Sent, Leaving } phase = Gone;
    int barrierId = 0, barrierType = BATTLE_TYPE::Normal;
    // Normal: a new arena fight of the player, played from a record (BattleVideo) that the server sends.
    // OnlyShow: an old arena fight, shown again from its record. Count: a battle without a record.
    int VideoType = BATTLEVIDEO_TYPE::Count;
    int battleCount = 1; // number of waves
    int wave = 1;        // the current wave, from 1
    // How many more times the tutorial may ask the player to use a skill, in this run of the program.
    int ShowSkillNum = 6;
};
extern RunState<BattleSceneState> BattleScene;
// True from the start of a battle until its scene has closed. No other battle can start meanwhile.
bool BattleScene_isStart();

// --- opening a battle. If data is missing, these functions log that and open nothing.
void BattleScene_PushScene(int stage, int battleType, int chests, int lineup = LineupType::LEVEL);
void BattleScene_PushSceneWithVideo(const std::shared_ptr<BattleVideo>& video, BATTLEVIDEO_TYPE::Kind type);
struct BattleSides {
    CardMap left, right; // the fighters of each side by slot, with their initial hp and anger
    std::array<int, 3> leftSkills{}, rightSkills{};
};
void BattleScene_PushSceneWithCard(BattleSides sides, int battleType, int chests, int stage);
void BattleScene_PushSceneWithCfg(); // opens the tutorial battle

// --- closing the battle. A second call does nothing.

// Closes the battle 1.5 seconds from now. Called when the server has replied to the result, or when a replay
// has ended.
void BattleScene_DelayPopScene();
void BattleScene_PopScene(); // closes the battle immediately, whatever its phase is
void BattleScene_GiveUp();   // like PopScene, and reports a defeat unless the battle is decided

// Sends the battle's result to the server. Call this again after a reconnect, because the first message or
// its reply may have been lost. The server pays the reward only once.
void BattleScene_SendResult();

// --- for the newcomer's guide and for overlays on the battle
ScenePtr BattleScene_GetScene();          // null without a battle
WidgetPtr BattleScene_Control(int index); // 1 to 5: heroes' portraits, 6 and 7: the leading hero's skills
void BattleScene_HeadButtonClicked(Widget& control, TouchPhase phase);
void BattleScene_MySkillClicked(Widget& control, TouchPhase phase);
void BattleScene_ShowPanels(bool on);  // false: hides portraits and chest counter during a dialogue
void BattleScene_SetContinue(bool on); // false: pauses the whole engine
void BattleScene_SetTimeScale(double scale);
void BattleScene_PlayMusic(); // starts the battle's music, unless it is playing already
