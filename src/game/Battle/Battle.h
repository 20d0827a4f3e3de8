// The whole state of one battle. The functions of BattleLogic.h and HeroController.h work on the current
// battle of their thread, and a BattleScope makes another battle current. So tools can simulate battles on
// every core, and the local server can simulate a battle while the player watches another one. Example:
//   Battle battle;
//   BattleScope scope(battle); // `battle` is the current one until the end of the block; it is not displayed
//   BattleLogic_SetVideo(video); // a replay record (BattleVideo) with the fighters and the random seed
//   const BattleResult* result = BattleLogic_Start();
// Without a scope every thread uses the battle on screen, so any thread but the main one must open a scope
// first.
#pragma once
#include "game/Battle/BattleLogic.h"
#include "game/Battle/HeroController.h"

struct Battle {
    BattleLogicState logic;
    HeroControllerState field;
};

class BattleScope {
  public:
    explicit BattleScope(Battle& battle, bool headless = true)
        : previousLogic(std::exchange(currentBattleLogic, &battle.logic)),
          previousField(std::exchange(currentHeroController, &battle.field)),
          wasHeadless(std::exchange(Global_IsServer, headless)) {}
    ~BattleScope() {
        currentBattleLogic = previousLogic;
        currentHeroController = previousField;
        Global_IsServer = wasHeadless;
    }
    BattleScope(const BattleScope&) = delete;
    BattleScope& operator=(const BattleScope&) = delete;

  private:
    BattleLogicState* previousLogic;
    HeroControllerState* previousField;
    bool wasHeadless;
};
