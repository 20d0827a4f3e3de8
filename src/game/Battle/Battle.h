// Everything that one battle is. The operations of BattleLogic.h and HeroController.h work on the current one; a scope
// makes another one current, so that a server fights while a battle is on screen, and tools fight on every core:
//   Battle battle;
//   BattleScope scope(battle); // headless, until the end of the block
//   BattleLogic_SetVideo(video);
//   const BattleResult* result = BattleLogic_Start();
// Each thread begins with the battle on screen: one that isn't the main thread opens a scope before anything else.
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
