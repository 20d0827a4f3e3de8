// Reads the server's replies about the arena, and the recorded fights that it sends.
#include "client/Arena/Arena.h"
#include "client/Arena/ArenaUpgrade.h"
#include "client/Battle/BattleResults.h"
#include "client/Battle/BattleScene.h"
#include "client/Home/Home.h"
#include "client/Lineup/Lineup.h"
#include "client/Session/MessageList.h"
#include "core/Log.h"
#include "player/ArenaPart.h"
#include "ui/Countdown.h"
#include "ui/UIManager.h"

// --- Fights

static void play(CLgcIBuff& reader, BATTLEVIDEO_TYPE::Kind type) {
    const auto video = std::make_shared<BattleVideo>();
    if (!video->InitWithIBuff(reader)) return; // the error is already logged
    UIManager_UnLoad("Loading");
    if (type == BATTLEVIDEO_TYPE::Normal && BattleScene->VideoType == BATTLEVIDEO_TYPE::OnlyShow)
        BattleScene_PopScene(); // closes a running replay for the new fight; a replay can be watched again
    BattleScene_PushSceneWithVideo(video, type);
}

void Net_OnMsgId_Lgc_Battle_SendVideo(Player&, int, CLgcIBuff& reader, std::size_t) {
    play(reader, BATTLEVIDEO_TYPE::Normal);
}

void LgcNet_OnMsgId_Lgc_Arena_RequestReportFight(Player&, int, CLgcIBuff& reader, std::size_t) {
    play(reader, BATTLEVIDEO_TYPE::OnlyShow);
}

// Reads the server's reply to the result of a fight. Closes the battle, even if the server refuses the
// result. If no battle waits for a reply, ignores the message, which may be a repeated one.
void LgcNet_OnMsgId_Lgc_Arena_Result(Player& player, int, CLgcIBuff& reader, std::size_t) {
    if (BattleScene->phase != BattleSceneState::Sent)
        return Log_PrintEmphasis("ignored the reply to a result: no battle waits for it");
    BattleScene_DelayPopScene();
    if (reader.inputByte() != 1) {
        const int code = reader.inputInt();
        if (!reader.failed() && code == ResultCode_Lost) BattleResults_ShowDefeat(BATTLE_TYPE::Area);
        return;
    }
    BattleReward reward;
    reward.fristflag = reader.inputInt() == 1;
    reward.starflag = reader.inputInt();
    reward.barriertype = reader.inputByte();
    reward.money = reader.inputInt();
    reward.gold = reader.inputInt();
    reward.actorExp = reader.inputInt();
    const int bestRankBefore = reader.inputInt(); // 0: this fight hasn't beaten it
    const int rank = reader.inputInt();
    reward.item.resize(static_cast<std::size_t>(reader.checkCount(reader.inputInt(), 4)));
    for (int& item : reward.item) item = reader.inputInt();
    if (reader.failed()) return;
    player.getArenaPart()->updateArenaInfo({.currentRank = rank});
    reward.isBestRank = bestRankBefore > 0;
    if (reward.isBestRank) ArenaUpgrade_SetData(bestRankBefore, rank); // the victory screen opens it
    BattleResults_ShowVictory(std::move(reward));
}

// --- The player's rank, opponents and remaining challenges

void LgcNet_OnMsgId_Lgc_Arena_RequestPlayer(Player& player, int, CLgcIBuff& reader, std::size_t) {
    ArenaInfo info;
    for (auto* number :
         {&info.currentRank, &info.fightCount, &info.CDTime, &info.boughtCount, &info.historyMaxRank})
        *number = reader.inputInt();
    std::vector<ArenaOpponent> opponents(5);
    for (ArenaOpponent& opponent : opponents) {
        opponent.ActorId = reader.inputInt();
        opponent.ActorName = reader.inputString();
        opponent.ActorLevel = reader.inputInt();
        opponent.ActorPower = reader.inputInt();
        opponent.FaceId = reader.inputInt();
        opponent.Flag = reader.inputInt();
        opponent.Rank = reader.inputInt();
    }
    if (reader.failed()) return;
    UIManager_UnLoad("Loading");
    player.getArenaPart()->updateArenaInfo(info);
    player.getArenaPart()->updateActorTable(std::move(opponents));
    if (!BattleScene_isStart()) Lineup_CheckOpponent(); // the battle itself closes the line-up at its end
    Arena_SetCDTime();
    Arena_SetData();
    Home_RefreshTip("Arena");
}

void LgcNet_OnMsgId_Lgc_Arena_BuyChallengeCount(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const int bought = reader.inputInt();
    if (reader.failed()) return;
    UIManager_UnLoad("Loading");
    player.getArenaPart()->updateArenaInfo({.boughtCount = bought});
    Arena_SetData();
}

void LgcNet_OnMsgId_Lgc_Arena_ResetCD(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const int seconds = reader.inputInt();
    if (reader.failed()) return;
    UIManager_UnLoad("Loading");
    player.getArenaPart()->updateArenaInfo({.CDTime = seconds});
    Arena_SetCDTime();
}

void LgcNet_OnMsgId_Lgc_Arena_RequestChallengeCount(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const int count = reader.inputInt();
    if (reader.failed()) return;
    player.getArenaPart()->updateChallengeCount(count);
    Arena_SetData();
    Home_RefreshTip("Arena");
}

// --- Reports

static ArenaReport::Side readSide(CLgcIBuff& reader) {
    ArenaReport::Side side;
    side.ActorId = reader.inputInt();
    side.Flag = reader.inputInt();
    side.ActorName = reader.inputString();
    side.ActorLevel = reader.inputInt();
    side.ActorRank = reader.inputInt();
    return side;
}

void LgcNet_OnMsgId_Lgc_Arena_RequestReportInfo(Player& player, int, CLgcIBuff& reader, std::size_t) {
    constexpr std::size_t bytesPerReport = 60;
    const int now = reader.inputInt();
    std::vector<ArenaReport> reports(
        static_cast<std::size_t>(reader.checkCount(reader.inputInt(), bytesPerReport)));
    for (ArenaReport& report : reports) {
        report.Rid = reader.inputInt();
        report.FightResult = reader.inputInt();
        report.FightTime = reader.inputInt();
        report.own = readSide(reader);
        report.other = readSide(reader);
        report.RankFlag = reader.inputInt();
        report.Rank = reader.inputInt();
        report.FaceId = reader.inputInt();
    }
    if (reader.failed()) return;
    Countdown_SetServerTime(now);
    UIManager_UnLoad("Loading");
    player.getArenaPart()->updateReportInfo(now, std::move(reports));
    UIManager_Show("ArenaRecord");
}
