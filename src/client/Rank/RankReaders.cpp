// Reads the server's messages with the rankings of players, and with the details of a player who is listed
// there.
#include "client/Lineup/Formation.h"
#include "client/Rank/PlayerInfo.h"
#include "client/Rank/Rank.h"
#include "client/Session/MessageList.h"
#include "ui/UIManager.h"

static void readBoard(Player& player, CLgcIBuff& reader, void (RankPart::*update)(std::vector<RankRow>)) {
    constexpr std::size_t entrySize = 16;
    UIManager_UnLoad("Loading");
    std::vector<RankRow> rows(static_cast<std::size_t>(reader.checkCount(reader.inputInt(), entrySize)));
    int place = 0;
    for (RankRow& row : rows) {
        row.Rank = ++place;
        row.ActorId = reader.inputInt();
        row.FaceId = reader.inputInt();
        row.ActorName = reader.inputString();
        row.CorpsName = reader.inputString();
        row.value = reader.inputInt();
    }
    if (reader.failed()) return;
    (player.getRankPart()->*update)(std::move(rows));
    Rank_RequireSuccessed();
}

void LgcNet_OnMsgId_Lgc_Ranking_FightPower(Player& player, int, CLgcIBuff& reader, std::size_t) {
    readBoard(player, reader, &RankPart::updateFightPowerData);
}

void LgcNet_OnMsgId_Lgc_Ranking_CorpsLevel(Player& player, int, CLgcIBuff& reader, std::size_t) {
    readBoard(player, reader, &RankPart::updateCorpsLevelData);
}

void LgcNet_OnMsgId_Lgc_Ranking_StarLevel(Player& player, int, CLgcIBuff& reader, std::size_t) {
    readBoard(player, reader, &RankPart::updateStarLevelData);
}

void LgcNet_OnMsgId_Lgc_Arena_Rank50Info(Player& player, int, CLgcIBuff& reader, std::size_t) {
    constexpr std::size_t entrySize = 28;
    UIManager_UnLoad("Loading");
    std::vector<RankRow> rows(static_cast<std::size_t>(reader.checkCount(reader.inputInt(), entrySize)));
    for (RankRow& row : rows) {
        row.ActorId = reader.inputInt();
        row.ActorName = reader.inputString();
        reader.inputInt(); // the player's level, which no ranking shows
        row.value = reader.inputInt();
        row.FaceId = reader.inputInt();
        row.Flag = reader.inputInt();
        row.Rank = reader.inputInt();
        row.CorpsName = reader.inputString();
    }
    if (reader.failed()) return;
    player.getRankPart()->updateArenaData(std::move(rows));
    Rank_RequireSuccessed();
}

void LgcNet_OnMsgId_Lgc_Arena_ViewPlayer(Player&, int, CLgcIBuff& reader, std::size_t) {
    constexpr std::size_t entrySize = 20;
    PlayerInfoData data;
    data.actorName = reader.inputString();
    data.faceId = reader.inputInt();
    data.winCount = reader.inputInt();
    data.lineupTable.resize(static_cast<std::size_t>(reader.checkCount(reader.inputInt(), entrySize)));
    for (HeroFace& face : data.lineupTable) {
        const bool leads = reader.inputInt() == Formation::LeaderCell;
        face.heroId = reader.inputInt();
        if (leads) data.leader = face.heroId;
        face.star = reader.inputInt();
        face.advance = reader.inputInt();
        face.level = reader.inputInt();
    }
    if (reader.failed()) return;
    UIManager_UnLoad("Loading");
    UIManager_LoadLayer("PlayerInfo");
    PlayerInfo_InitData(std::move(data));
    UIManager_Show("PlayerInfo");
}
