// The rankings, as the server sent each of them last.
#pragma once
#include "player/PlayerPart.h"
#include <map>
#include <optional>
#include <vector>

enum class RankKind {
    Arena,
    FightPower,
    CorpsLevel,
    StarLevel
}; // CorpsLevel is the level of the player's team

struct RankRow {
    std::int64_t ActorId = 0;
    int Rank = 0, FaceId = 0; // a hero's
    std::string ActorName, CorpsName;
    std::int64_t value = 0;       // fight power, level or stars
    std::optional<int> Flag = {}; // in the arena: 0 a player, 1 one of its own fighters
};

class RankPart : public PlayerPart<EntityPartType_Rank> {
  public:
    void askFirst() override; // for what was asked before the connection broke

    // One of them: asks for it, keeps it, and says what is on it and where the player stands. 0: he isn't there.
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

    // The same for the one that a screen shows.
    void require(RankKind kind);
    const std::vector<RankRow>& getData(RankKind kind) const;
    int getActorRank(RankKind kind) const;

  private:
    void update(RankKind kind, std::vector<RankRow> rows);
    std::map<RankKind, std::vector<RankRow>> boards;
    std::optional<RankKind> awaited;
};
