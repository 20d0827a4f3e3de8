// The whole state of one battle. The functions of BattleLogic.h and HeroController.h work on the current
// battle of their thread. A BattleScope makes another battle current. So the local server can simulate a
// battle while the player watches another one, and tools can simulate battles on every core:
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
        : logic(std::exchange(currentBattleLogic, &battle.logic)),
          field(std::exchange(currentHeroController, &battle.field)),
          wasServer(std::exchange(Global_IsServer, headless)) {}
    ~BattleScope() {
        currentBattleLogic = logic;
        currentHeroController = field;
        Global_IsServer = wasServer;
    }
    BattleScope(const BattleScope&) = delete;
    BattleScope& operator=(const BattleScope&) = delete;

  private:
    BattleLogicState* logic;
    HeroControllerState* field;
    bool wasServer;
};
