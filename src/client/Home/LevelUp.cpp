#include "client/Home/LevelUp.h"
#include "client/Net/EntityClient.h"
#include "game/Scp/Scp.h"

AccountState<LevelUpState> LevelUp;

void LevelUp_InitOrigin() {
    const auto player = getHero();
    if (!LevelUp->originData || !player) return;
    LevelUp->originData = false;
    LevelUp->captainLvOldVal = player->getInt(Player_God_Level);
    LevelUp->curStaminaOldVal = player->getInt(Player_God_Stamina);
    if (const CfgRow* row = GetEntry(cfg_upgrade, LevelUp->captainLvOldVal)) {
        LevelUp->staminaLimitOldVal = row->getInt("Physical");
        LevelUp->heroLvLimitOldVal = row->getInt("MaxHeroLevel");
    }
}

void LevelUp_NeedShow(bool need) { LevelUp->needShowLevelUpAfterBattle = need; }
