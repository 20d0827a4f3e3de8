// The player's place in the arena, the five whom he may challenge, and how his last fights went, as the server said it;
// and what he asks of the arena.
#pragma once
#include "player/PlayerPart.h"
#include <optional>
#include <string>
#include <vector>

struct ArenaOpponent {
    std::int64_t ActorId = 0;
    std::string ActorName;
    int ActorLevel = 0, ActorPower = 0;
    int FaceId = 0; // the hero who stands for him
    int Flag = 0;   // 0 a player, 1 one of the arena's own fighters
    int Rank = 0;
};

struct ArenaReport {
    struct Side {
        std::int64_t ActorId = 0;
        int Flag = 0;
        std::string ActorName;
        int ActorLevel = 0, ActorRank = 0;
    };
    int Rid = 0;         // of its replay
    int FightResult = 0; // 0: the player lost
    std::int64_t FightTime = 0;
    Side own, other;
    int RankFlag = 0, Rank = 0; // 1 up, -1 down; so many ranks
    int FaceId = 0;             // the other one's
};

struct ArenaInfo { // what a message says of it; the rest stays as it was
    std::optional<int> currentRank = {}, fightCount = {}, CDTime = {}, boughtCount = {}, historyMaxRank = {};
};

class ArenaPart : public PlayerPart<EntityPartType_Arena> {
  public:
    void updateArenaInfo(const ArenaInfo& info);
    void updateActorTable(std::vector<ArenaOpponent> opponents) { mActorTable = std::move(opponents); }
    void updateReportInfo(std::int64_t now, std::vector<ArenaReport> reports);
    void updateChallengeCount(int count) { mChallengeCount = count; }

    int getCurrentRank() const { return mCurrentRank; }
    int getFightCount() const { return mFightCount; }   // today
    int getBoughtCount() const { return mBoughtCount; } // today
    int getHistoryMaxRank() const { return mHistoryMaxRank; }
    int getChallengeCount() const { return mChallengeCount; }
    int getCDTime() const; // seconds that are left now
    const std::vector<ArenaOpponent>& getActorTable() const { return mActorTable; }
    const ArenaOpponent* findActor(std::int64_t actorId) const; // or null
    const std::vector<ArenaReport>& getReportTable() const { return mReportTable; }
    int getReportCount() const { return static_cast<int>(mReportTable.size()); }
    std::int64_t getNowTime() const { return mNowTime; } // the server's, when the reports came

    static int getMaxChallengeCount(); // a day, free of charge
    int getCanBuyCount() const;        // a day

    enum Reason { Opens = 0, ComesBack = 1 }; // from a fight
    void askFirst() override;                 // again for what the player has seen
    void RequestPlayer(Reason reason);
    void ChangePlayer();
    void BuyChallengeCount();
    void ResetCDTime();
    void Challenge(std::int64_t actorId, int flag); // the flag of his record
    void ViewPlayer(std::int64_t actorId, int flag);
    void RequestReportInfo();
    void RequestReportFight(int report);
    void RequestChallengeCount();
    bool asksForCount() { return !std::exchange(asked, true); } // true once

  private:
    void buy(int request, const char* price);
    int mCurrentRank = 0, mFightCount = 0, mBoughtCount = 0, mHistoryMaxRank = 0, mChallengeCount = 0;
    std::int64_t endOfRest = 0; // on the clock that goes on while the device sleeps
    std::vector<ArenaOpponent> mActorTable;
    std::vector<ArenaReport> mReportTable;
    std::int64_t mNowTime = 0;
    bool asked = false, entered = false;
};
