// Reads the server's replies when the player asks for a battle, and when the client reports how it has ended.
#include "client/Battle/BattleResults.h"
#include "client/Battle/BattleScene.h"
#include "client/Lineup/Lineup.h"
#include "client/ProtectXian/ProtectXianFight.h"
#include "client/Session/MessageList.h"
#include "client/StageData/BarrierChoice.h"
#include "core/Log.h"
#include "player/Analytics.h"
#include "ui/UIManager.h"

void LgcNet_OnMsgId_Barrier_Fight(Player&, int, CLgcIBuff& reader, std::size_t) {
    const bool allowed = reader.inputByte() == 1;
    const int stage = reader.inputInt(), battleType = reader.inputByte(), chests = reader.inputInt();
    if (reader.failed() || (allowed && !Lineup_TakeAnswer(stage, battleType))) return;
    UIManager_UnLoad("Loading");
    if (!allowed) return Log_PrintEmphasis("can not fight!", stage);
    UIManager_Hide("FortfieldPointBossDifficultyShow");
    BattleScene_PushScene(stage, battleType, chests, Lineup_GetType());
}

// Reads the server's reply to the result of a fight. Closes the battle, even if the server refuses the
// result. If no battle waits for a reply, ignores the message, which may be a repeated one.
void LgcNet_OnMsgId_Barrier_Result(Player&, int, CLgcIBuff& reader, std::size_t) {
    if (BattleScene->phase != BattleSceneState::Sent)
        return Log_PrintEmphasis("ignored the reply to a result: no battle waits for it");
    BattleScene_DelayPopScene();
    const bool won = reader.inputByte() == 1;
    BattleReward reward;
    int code = 0;
    bool chest = false; // a chest waits for the player after this fight of the gauntlet
    if (won) {
        reward.fristflag = reader.inputInt() == 1;
        reward.starflag = reader.inputInt();
        reward.barriertype = reader.inputByte();
        if (reward.barriertype == BATTLE_TYPE::ProtectXian) chest = reader.inputByte() == 1;
        const int drops = reader.checkCount(reader.inputInt(), 4);
        for (int i = 0; i < drops; ++i) reward.item.push_back(reader.inputInt());
        reward.shopType = reader.inputInt();
    } else {
        code = reader.inputInt();
        reward.barriertype = reader.inputByte();
    }
    if (reader.failed()) return;
    const int battleType = reward.barriertype;
    const std::string mission = Analytics_GetMissName(battleType) + std::to_string(Barrier->curBarrierid);
    if (won)
        BattleResults_ShowVictory(std::move(reward));
    else if (code == ResultCode_Lost)
        BattleResults_ShowDefeat(battleType);
    if (battleType == BATTLE_TYPE::ProtectXian && BattleScene->barrierType == battleType) {
        if (won) ProtectXianMain->hasPrize = chest;
        ProtectXianFight_CarryOver(won);
    }
    if (battleType == BATTLE_TYPE::Area) return;
    if (won)
        Analytics_MissCompleted(mission);
    else
        Analytics_MissFailed(mission, "战斗失败");
}
