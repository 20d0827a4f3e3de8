// The rankings of the best players, each as the server sent it last.
#pragma once
#include "player/PlayerPart.h"
#include <map>
#include <optional>
#include <vector>

// Despite its name, CorpsLevel ranks players by their own level, not by that of their guild (corps).
enum class RankKind { Arena, FightPower, CorpsLevel, StarLevel };

struct RankRow {
    std::int64_t ActorId = 0;
    int Rank = 0, FaceId = 0; // FaceId: id of the hero in the portrait
    std::string ActorName, CorpsName;
    std::int64_t value = 0;       // fighting power, level or stars, by which the list is sorted
    std::optional<int> Flag = {}; // only in the arena's ranking: 0 a player, 1 a computer opponent
};

class RankPart : public PlayerPart<EntityPartType_Rank> {
  public:
    void requestInitialData() override; // after a reconnect: repeats a request that has no reply yet

    // Each ranking has the same five functions: require...() requests it from the server, update...() stores
    // the reply, the others return its rows, their number, and the player's own rank (0 if he isn't listed).
    void requireFightPowerRanking() { require(RankKind::FightPower); }
    void updateFightPowerData(std::vector<RankRow> rows) { update(RankKind::FightPower, std::move(rows)); }
    const std::vector<RankRow>& getFightPowerRankingData() const { return getData(RankKind::FightPower); }
    int getFightPowerRankingCount() const { return static_cast<int>(getFightPowerRankingData().size()); }
    int getActorFightPowerRank() const { return getActorRank(RankKind::FightPower); }

    void requireCorpsLevelRanking() { require(RankKind::CorpsLevel); }
    void updateCorpsLevelData(std::vector<RankRow> rows) { update(RankKind::CorpsLevel, std::move(rows)); }
    const std::vector<RankRow>& getCorpsLevelRankingData() const { return getData(RankKind::CorpsLevel); }
    int getCorpsLevelRankingCount() const { return static_cast<int>(getCorpsLevelRankingData().size()); }
    int getActorCorpsLevelRank() const { return getActorRank(RankKind::CorpsLevel); }

    void requireStarLevelRanking() { require(RankKind::StarLevel); }
    void updateStarLevelData(std::vector<RankRow> rows) { update(RankKind::StarLevel, std::move(rows)); }
    const std::vector<RankRow>& getStarLevelRankingData() const { return getData(RankKind::StarLevel); }
    int getStarLevelRankingCount() const { return static_cast<int>(getStarLevelRankingData().size()); }
    int getActorStarLevelRank() const { return getActorRank(RankKind::StarLevel); }

    void requireArenaRanking() { require(RankKind::Arena); }
    void updateArenaData(std::vector<RankRow> rows) { update(RankKind::Arena, std::move(rows)); }
    const std::vector<RankRow>& getArenaRankingData() const { return getData(RankKind::Arena); }
    int getArenaRankingCount() const { return static_cast<int>(getArenaRankingData().size()); }
    int getActorArenaRank() const { return getActorRank(RankKind::Arena); }

    // The functions above with the ranking as a parameter: request it, return its rows, and return the
    // player's own rank, or 0 if he isn't listed.
    void require(RankKind kind);
    const std::vector<RankRow>& getData(RankKind kind) const;
    int getActorRank(RankKind kind) const;

  private:
    void update(RankKind kind, std::vector<RankRow> rows);
    std::map<RankKind, std::vector<RankRow>> rankings;
    std::optional<RankKind> awaited; // the ranking that was requested last, until its reply arrives
};
