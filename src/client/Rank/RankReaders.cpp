// The boards of the rankings, and the players who stand there.
#include "client/Lineup/Formation.h"
#include "client/Net/MessageList.h"
#include "client/Rank/PlayerInfo.h"
#include "client/Rank/Rank.h"
#include "ui/UIManager.h"

static void store(Player& player, RankKind kind, CLgcIBuff& reader, std::vector<RankRow> rows) {
    if (reader.failed()) return;
    player.getRankPart()->update(kind, std::move(rows));
    Rank_RequireSuccessed();
}

static void readBoard(Player& player, RankKind kind, CLgcIBuff& reader) {
    constexpr std::size_t entry = 16;
    UIManager_UnLoad("Loading");
    std::vector<RankRow> rows(static_cast<std::size_t>(reader.checkCount(reader.inputInt(), entry)));
    int place = 0;
    for (RankRow& row : rows) {
        row.Rank = ++place;
        row.ActorId = reader.inputInt();
        row.FaceId = reader.inputInt();
        row.ActorName = reader.inputString();
        row.CorpsName = reader.inputString();
        row.value = reader.inputInt();
    }
    store(player, kind, reader, std::move(rows));
}

void LgcNet_OnMsgId_Lgc_Ranking_FightPower(Player& player, int, CLgcIBuff& reader, std::size_t) {
    readBoard(player, RankKind::FightPower, reader);
}

void LgcNet_OnMsgId_Lgc_Ranking_CorpsLevel(Player& player, int, CLgcIBuff& reader, std::size_t) {
    readBoard(player, RankKind::CorpsLevel, reader);
}

void LgcNet_OnMsgId_Lgc_Ranking_StarLevel(Player& player, int, CLgcIBuff& reader, std::size_t) {
    readBoard(player, RankKind::StarLevel, reader);
}

void LgcNet_OnMsgId_Lgc_Arena_Rank50Info(Player& player, int, CLgcIBuff& reader, std::size_t) {
    constexpr std::size_t entry = 28;
    UIManager_UnLoad("Loading");
    std::vector<RankRow> rows(static_cast<std::size_t>(reader.checkCount(reader.inputInt(), entry)));
    for (RankRow& row : rows) {
        row.ActorId = reader.inputInt();
        row.ActorName = reader.inputString();
        reader.inputInt(); // the level, which no board shows
        row.value = reader.inputInt();
        row.FaceId = reader.inputInt();
        row.Flag = reader.inputInt();
        row.Rank = reader.inputInt();
        row.CorpsName = reader.inputString();
    }
    store(player, RankKind::Arena, reader, std::move(rows));
}

void LgcNet_OnMsgId_Lgc_Arena_ViewPlayer(Player&, int, CLgcIBuff& reader, std::size_t) {
    constexpr std::size_t entry = 20;
    PlayerInfoData data;
    data.actorName = reader.inputString();
    data.faceId = reader.inputInt();
    data.winCount = reader.inputInt();
    data.lineupTable.resize(static_cast<std::size_t>(reader.checkCount(reader.inputInt(), entry)));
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
