// The player's arena data from the server (rank, the five possible opponents, reports of the last
// fights) and the requests to the arena.
#pragma once
#include "player/PlayerPart.h"
#include <optional>
#include <string>
#include <vector>

struct ArenaOpponent {
    std::int64_t ActorId = 0;
    std::string ActorName;
    int ActorLevel = 0, ActorPower = 0;
    int FaceId = 0; // id of the hero in the portrait
    int Flag = 0;   // 0: a player, 1: a computer opponent
    int Rank = 0;
};

struct ArenaReport {
    struct Side {
        std::int64_t ActorId = 0;
        int Flag = 0;
        std::string ActorName;
        int ActorLevel = 0, ActorRank = 0;
    };
    int Rid = 0;         // id of the replay
    int FightResult = 0; // 0: the player lost the fight; else he won
    std::int64_t FightTime = 0;
    Side own, other;
    int RankFlag = 0, Rank = 0; // RankFlag: 1 if the player rose, -1 if he fell; Rank: by how many ranks
    int FaceId = 0;             // id of the hero in the opponent's portrait
};

// An update of the player's arena data. A field without a value leaves the stored one as it is.
struct ArenaInfo {
    std::optional<int> currentRank = {}, fightCount = {}, CDTime = {}, boughtCount = {}, historyMaxRank = {};
};

class ArenaPart : public PlayerPart<EntityPartType_Arena> {
  public:
    void updateArenaInfo(const ArenaInfo& info);
    void updateActorTable(std::vector<ArenaOpponent> opponents) { mActorTable = std::move(opponents); }
    void updateReportInfo(std::int64_t now, std::vector<ArenaReport> reports);
    void updateChallengeCount(int count) { mChallengeCount = count; }

    int getCurrentRank() const { return mCurrentRank; }
    int getFightCount() const { return mFightCount; }   // fights fought today
    int getBoughtCount() const { return mBoughtCount; } // extra fights bought today
    int getHistoryMaxRank() const { return mHistoryMaxRank; }
    int getChallengeCount() const { return mChallengeCount; } // fights that are left today
    int getCDTime() const;                                    // seconds until the player may fight again
    const std::vector<ArenaOpponent>& getActorTable() const { return mActorTable; }
    const ArenaOpponent* findActor(std::int64_t actorId) const; // null: not among the opponents
    const std::vector<ArenaReport>& getReportTable() const { return mReportTable; }
    int getReportCount() const { return static_cast<int>(mReportTable.size()); }
    // Returns the report about the fight whose replay the server has just sent, or null. `opponent` is the
    // player's opponent in this replay. It is needed if the player has requested several replays: the last
    // requested one may be of a fight against somebody else.
    const ArenaReport* findReplayed(std::int64_t opponent) const;
    std::int64_t getNowTime() const { return mNowTime; } // server time at which the reports came

    int getCanBuyCount() const; // fights that can be bought per day

    enum Reason { Opens = 0, ReturnsFromFight = 1 }; // why the player's arena data is requested
    // After a reconnect, requests the arena's data again if the player has opened the arena before.
    void requestInitialData() override;
    void RequestPlayer(Reason reason); // requests the player's arena data and his possible opponents
    void ChangePlayer();
    void BuyChallengeCount();
    void ResetCDTime();
    // In the next two functions `flag` is 0 for a player and 1 for a computer opponent.
    void Challenge(std::int64_t actorId, int flag);
    void ViewPlayer(std::int64_t actorId, int flag);
    void RequestReportInfo();
    void RequestReportFight(int report);
    void RequestChallengeCount();
    // Returns whether the caller must request how many fights are left today. That is true only for the first
    // call after a login or reconnect, because later the server reports each change.
    bool needsCountRequest() { return !std::exchange(hasAskedForCount, true); }

  private:
    void buy(int request, int price);
    int mCurrentRank = 0, mFightCount = 0, mBoughtCount = 0, mHistoryMaxRank = 0, mChallengeCount = 0;
    // When the player may fight again. In wall clock time, because that also runs while the device sleeps.
    std::int64_t nextFightAt = 0;
    std::vector<ArenaOpponent> mActorTable;
    std::vector<ArenaReport> mReportTable;
    int requestedReplay = 0; // Rid of the report whose replay was requested last
    std::int64_t mNowTime = 0;
    bool hasAskedForCount = false, hasOpenedArena = false;
};
