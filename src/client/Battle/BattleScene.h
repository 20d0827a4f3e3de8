// A battle on screen. It runs on a scene of its own over all screens; the rules are game/Battle, the fighters HeroView.
// The server allows a fight and its reader calls one of the entries; the outcome goes to the server, and its answer
// opens the victory or defeat screen below and lets the scene go.
#pragma once
#include "engine/Node.h"
#include "engine/Widget.h"
#include "game/Battle/BattleVideo.h"
#include "ui/AccountState.h"

struct BattleSceneState {
    // On the way from one to the next, or from any of them to the end when it is given up.
    enum Phase { Gone, Fighting, Decided, Sent, Leaving } phase = Gone;
    int barrierId = 0, barrierType = BATTLE_TYPE::Normal;
    int VideoType = BATTLEVIDEO_TYPE::Count; // the others are replays
    int battleCount = 1;                     // waves
    int wave = 1;                            // the one that has come
    int ShowSkillNum = 6;                    // prompts of the tutorial that are left in this run
};
extern RunState<BattleSceneState> BattleScene;
bool BattleScene_isStart(); // until the scene has gone; meanwhile no other battle begins

// --- the ways in. What is missing is logged, and nothing opens.
void BattleScene_PushScene(int stage, int battleType, int chests, int lineup = LineupType::LEVEL);
void BattleScene_PushSceneWithVideo(const std::shared_ptr<BattleVideo>& video, BATTLEVIDEO_TYPE::Kind type);
struct BattleSides {
    CardMap left, right; // on their slots, with hp and anger as they shall start
    std::array<int, 3> leftSkills{}, rightSkills{};
};
void BattleScene_PushSceneWithCard(BattleSides sides, int battleType, int chests, int stage);
void BattleScene_PushSceneWithCfg(); // the tutorial's

// --- the ways out. A second call changes nothing.
void BattleScene_DelayPopScene(); // soon: the server has answered, or a show is over
void BattleScene_PopScene();      // at once, whatever runs
void BattleScene_GiveUp();        // the same, and the server hears of it unless it knows the result

// A lost connection takes the result or its answer with it. Once play goes on the server hears of it again; it pays
// once.
void BattleScene_SendResult();

// --- for the guide and for what lies over a battle
ScenePtr BattleScene_GetScene();          // null without a battle
WidgetPtr BattleScene_Control(int index); // 1 to 5 portraits, 6 and 7 the protagonist's skills
void BattleScene_HeadButtonClicked(Widget& control, TouchPhase phase);
void BattleScene_MySkillClicked(Widget& control, TouchPhase phase);
void BattleScene_ShowPanels(bool on);  // where those stand who talk, and the button that ends it
void BattleScene_SetContinue(bool on); // the whole engine
void BattleScene_SetTimeScale(double scale);
void BattleScene_PlayMusic(); // the battle's own, unless it plays
