// A new player as he lives: he comes three times a day, takes what is free, makes his heroes stronger and fights as far
// as his stamina reaches. He asks the local server for everything, so its rules are the only ones.
#pragma once
#include "game/Entity/Card.h"
#include "server/LogicServer.h"
#include <span>
#include <string_view>

enum class Manner {
    Careless, // fights on with the strongest, and looks for nothing beside the road
    Sensible, // brings a healer, trains others too, wins all stars, goes wherever there is something to win
    Payer     // a sensible one who has bought all there is to buy, once, and buys stamina
};
constexpr std::string_view mannerNames[] = {"careless", "sensible", "payer"};

struct Progress { // a day that changes none of it brought no news
    int level = 0, stage = 0, elite = 0, heroes = 0, advances = 0, stars = 0;
    bool operator==(const Progress&) const = default;
};

class Player {
  public:
    Player(int seed, Manner his);
    void live(const std::function<void()>& afterEachVisit = [] {}); // a day
    Progress progress() const;
    const Account& its() const { return account; }
    const std::vector<int>& fighters() const { return team; } // the leader, then the strongest
    CardMap side(std::span<const int> heroes) const;          // as he places them

  private:
    const Manner manner;
    std::int64_t now;
    LogicServer server;
    Account& account = server.account("a new one");
    Caller caller{server, account};
    std::map<int, ServerFeature::Request> requests;
    std::vector<int> team, reserve;
    std::map<int, int> knownStars; // the power with which he last tried to win more stars, by stage

    bool isSensible() const { return manner != Manner::Careless; }
    void everywhere(void (*ServerFeature::*what)(Caller&));
    void ask(int request, const CLgcOBuff& message = {});

    // What waits for him
    void takeWhatIsFree();
    void claimQuests();
    void draw();
    void goShopping();

    // Who fights
    std::vector<int> trained() const; // the team and those who may take a place in it
    void growHeroes();
    void chooseTeam();
    void raiseStars(int hero);
    void setSeals(int hero);
    void learn(int hero, int slot);
    void makeEquipment();
    void wearTheBest(int hero);
    void sellWhatNobodyWears();
    void spendGold(); // on whatever costs least
    std::set<int> wantedMaterials() const;

    // Where he fights
    bool fights(int battleType, int id, std::span<const int> heroes); // true: and wins
    bool fightsWithAll(int battleType, int id);                       // with others after a defeat
    void sweep(int battleType, int id, int times);
    bool dropsSouls(int stage) const; // of those who fight
    void fightOn();
    void winStars();
    void goToTheArena();
    void goToTheIslands();
    void runTheGauntlet();
};
