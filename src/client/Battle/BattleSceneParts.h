// Types, state and functions that only the source files of the battle scene use. Other folders include
// BattleScene.h.
#pragma once
#include "client/Battle/BattleScene.h"
#include "client/Battle/HeroView.h"
#include "engine/VectorAnimation.h"
#include "game/Battle/BattleLogic.h"
#include "game/LgcOBuff.h"
#include "game/Scp/Scp.h"
#include "ui/Screen.h"
#include <map>
#include <set>

struct HeadIcon { // portrait of one of the player's heroes; a tap casts that hero's ultimate
    NodePtr panel, face;
    WidgetPtr frame;                                  // its tag is the hero's slot
    std::shared_ptr<Indicator> trailingHp, hp, anger; // trailingHp follows hp slowly
    NodePtr glow, line;                               // lights that exist only while the hero's anger is full
    int pos = 0;                                      // slot of the hero shown, 0: none
};
struct StatusIcons {
    NodePtr holder;
    std::vector<NodePtr> shown; // the icons, named like their pictures; the oldest first
};
struct SkillButton {
    WidgetPtr tap; // the part that takes taps; its tag is the button's number
    NodePtr icon, glow, cost;
    std::shared_ptr<Indicator> cooldown;
    bool ready = false;
};

// The nodes and the state of a battle; they live as long as its scene.
struct BattleWidgets {
    ScenePtr scene;
    NodePtr field;    // the battlefield: fighters, effects, chests, ground; paused during an ultimate
    NodePtr runLayer; // isn't paused during an ultimate: for delays and effects that continue
    NodePtr dark;     // darkens the field during an ultimate
    NodePtr curtain;  // covers the whole scene between two waves
    NodePtr ground;   // background of the current wave
    const CfgRow* battleSceneCfg = nullptr; // table row with backgrounds and music
    std::vector<std::shared_ptr<HeroView>> heroViews;
    std::set<std::string> sounds, effects; // files of all skills, loaded before their first use

    std::array<HeadIcon, 5> heads;
    std::array<StatusIcons, 10> status; // icons for statuses such as frozen, by slot of the player's side
    std::array<SkillButton, 2> myskills;
    NodePtr hero; // the leading hero's panel
    std::shared_ptr<Indicator> heroTrailingHp, heroHp, heroAnger;
    NodePtr heroFlame, heroFull, heroAngerPanel, heroAngerNum;
    std::shared_ptr<Indicator> bossTrailingHp, bossHp;
    int bossSlot = 0; // slot of the fighter whose hp the boss's bars show; 0: none
    NodePtr time;
    WidgetPtr btnPause, btnAuto;
    NodePtr nextButton;
    bool skillsOpen = false; // the player may cast skills now; true only during combat

    std::vector<NodePtr> chests; // on the field, in the order in which they fell
    int collected = 0;           // chests that have reached the counter
    NodePtr chestCount;

    CLgcOBuff result; // message with the result for the server; set when the battle is decided
};
extern ScreenLayer<BattleWidgets> battleLayer;

// The slot on which a raid boss stands.
constexpr int BattleScene_Boss = 15;

inline const NodePtr& BattleScene_GetLayer() { return battleLayer->field; }
inline const NodePtr& BattleScene_GetRunLayer() { return battleLayer->runLayer; }
inline const NodePtr& BattleScene_GetUltimateSkillLayer() { return battleLayer->dark; }
inline NodePtr BattleScene_GetWidget() { return battleLayer.root(); }

void BattleScene_GetAllChest(); // lets all chests on the field fly to the chest counter
void BattleScene_LeaveWave();   // collects the chests, and darkens the screen once the survivors have left

// The battle rules call these functions to show what happens. What concerns a single fighter goes to its
// HeroView instead.
class BattleSceneHooks final : public BattleViewHooks {
    std::shared_ptr<BattleHeroView> newHeroView(const std::shared_ptr<BattleHero>& hero) override;
    void BattleScene_StopTime(bool overlay) override;
    void BattleScene_StarTime() override;

    // Defined in BattleSceneDisplay.cpp: clock, hp, anger, status icons, and slow motion for the last attack.
    void Battle_SetAllHeroState() override;
    void BattleScene_SetTime(double milliseconds) override;
    void BattleScene_SetMySkillGray(int button, bool ready, const SkillCool* cool) override;
    void BattleScene_SetHeroAnger(int anger) override;
    void BattleScene_SetAnger(int slot, int anger, int direction) override;
    void BattleScene_SetHeroHp(int slot, int percent) override;
    void BattleScene_SetAngerAnimation(int slot, bool on) override;
    void BattleScene_SetBuffState(int slot, const char* icon, bool on) override;
    void BattleScene_LastAttack(BattleHero& killer, BattleHero& fallen, const AnimationRow& row) override;

    // Defined in BattleSceneControls.cpp: buttons, dialogues and tutorial prompts.
    void BattleScene_ShowDialogue() override;
    void BattleScene_SetMySkillTouchEnable(bool on) override;
    void BattleScene_ShowSkillDialogue(int control) override;
    void BattleScene_ShowNextButton() override;

    // Drops treasure chests from a fallen enemy. Defined in BattleSceneChests.cpp.
    void BattleScene_Chest(BattleHeroView& fallen) override;
    void BattleScene_GetAllChest() override { BattleScene_LeaveWave(); }
};

// Defined in BattleScene.cpp: the scene around the fighters.
void BattleScene_SetBout(int wave);   // shows the background and the number of the wave
void BattleScene_Shake(int strength); // shakes the scene for `strength` quarters of a second
void BattleScene_LetSpectatorsCheer();
void BattleScene_RemoveAllHeroView(bool all); // false: removes only the fallen fighters
bool BattleScene_mayCastAutomatically(int battleType, int stage);

// Defined in BattleSceneDisplay.cpp: portraits, bars and texts over the battle.
void BattleScene_BindDisplay(BattleWidgets& ui, const NodePtr& root);
void BattleScene_SetAllHeadIco(const CardMap& own);
void BattleScene_SetAllSkill(const std::array<int, 3>& skills);
void BattleScene_SetBattleSceneType(int battleType);
void BattleScene_ShowText(ShowTextType::Kind type, int slot);

// Defined in BattleSceneControls.cpp: the buttons.
void BattleScene_BindControls(BattleWidgets& ui, const NodePtr& root);
void BattleScene_ShowAuto(bool allowed, bool lit);
void BattleScene_OpenSkill(SkillButton& button); // enables the button in combat, if the skill is ready
void BattleScene_PromptUltimate(int slot);       // the tutorial points at a hero whose anger is full

// Defined in BattleSceneEnd.cpp. The battle rules call one of these functions at the end of each wave and
// of the battle; which one depends on the kind of battle.

// After each wave of a stage or of the gauntlet: prepares the next one, or sends the result to the server.
void BattleScene_CallBackFun(const BattleResult& result, int wavesLeft);
// At the end of the player's arena fights: sends the result to the server.
void BattleScene_CallBackFun2(const BattleResult& result, int wavesLeft);
// At the end of a replay of an arena fight: closes the scene.
void BattleScene_CallBackFun3(const BattleResult& result, int wavesLeft);
// At the end of the tutorial battle: shows the tutorial's last texts.
void BattleScene_CallBackFun5(const BattleResult& result, int wavesLeft);
