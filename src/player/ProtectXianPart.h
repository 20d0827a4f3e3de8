// The player's data about the gauntlet, a series of twelve fights against other line-ups, and its
// requests. Heroes start each fight with the hp and anger that they had after the last one.
#pragma once
#include "game/Entity/Card.h"
#include "game/ProtectXian.h"
#include "player/PlayerPart.h"
#include "ui/AccountState.h"
#include "ui/HeroHead.h"
#include <map>
#include <vector>

struct ProtectXianMainState {
    static constexpr int AllWon = ProtectXian_StageCount + 1;
    int barrierid = 0;   // current stage, 1 to 12, or AllWon; 0: not known yet
    int replaytimes = 0; // how often the player can start again from stage 1 today
    std::int64_t otherActorId = 0;
    int otherFlag = 0;                     // 1: the opponent is a computer player of the arena; 0: a person
    bool hasPrize = false;                 // the chest for the last victory is still closed
    std::vector<HeroFace> tabPlayerLineup; // the opponent's heroes, if he is a person
    bool isOutdated = false;               // a new day has begun since the data arrived
};
extern AccountState<ProtectXianMainState> ProtectXianMain;

struct ProtectXianFightState {
    // hasHp and hasMp are what a hero has left after a fight; 0 hp: he has fallen. Mp is his anger, which his
    // ultimate attack costs.
    struct Hero {
        int hasHp = 0, maxHp = 0, hasMp = 0, maxMp = 100;
    };
    struct FighterState {
        int pos = 0, guid = 0, hasHp = 0, hasMp = 0;
    };
    std::map<int, Hero> tabCanLineup;        // the player's heroes who can join the line-up, by guid
    CardMap tabMyCard, tabOtherCard;         // both sides of the current or last fight, by slot
    std::vector<FighterState> tabRetMy;      // the player's heroes after the last fight
    std::map<int, FighterState> tabRetOther; // the opponent's heroes after earlier fights, by hero id
};
extern AccountState<ProtectXianFightState> ProtectXianFight;

class ProtectXianPart : public PlayerPart<EntityPartType_ProtectXian> {
  public:
    void RequestState();
    void RequestReplayBarrier();
    void GetProtectXianLineup();
    void RequestFight(std::int64_t opponent, int flag);
    void RequestGetPrize(int stage);
};
