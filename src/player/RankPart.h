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
    void update(RankKind kind, std::vector<RankRow> rows);
    const std::vector<RankRow>& getData(RankKind kind) const;
    int getActorRank(RankKind kind) const; // 0: the player is not on it
    void require(RankKind kind);

  private:
    std::map<RankKind, std::vector<RankRow>> boards;
    std::optional<RankKind> awaited;
};
