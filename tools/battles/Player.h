// Simulates a new player. He plays three times a day: collects free rewards, improves his heroes and fights until his
// stamina is used up. He sends the requests of the client to the local server, so the rules are those of the server.
#pragma once
#include "game/Entity/Card.h"
#include "server/LogicServer.h"
#include <span>
#include <string_view>

enum class Manner {
    Careless, // uses his strongest heroes, and plays only the campaign and the trials
    Sensible, // takes a healer, trains a reserve, wins three stars on each stage, plays every part of the game
    Payer     // like Sensible, but has bought each recharge offer once, and buys more stamina
};
constexpr std::string_view mannerNames[] = {"careless", "sensible", "payer"};

// What a player has reached. A day on which none of these numbers changes is a day without progress.
struct Progress {
    int level = 0, stage = 0, elite = 0, heroes = 0, advances = 0, stars = 0;
    bool operator==(const Progress&) const = default;
};

class Player {
  public:
    Player(int seed, Manner itsManner);
    void live(const std::function<void()>& afterEachVisit = [] {}); // simulates one day
    Progress progress() const;
    const Account& getAccount() const { return account; }
    const std::vector<int>& fighters() const { return team; } // the leading hero first
    CardMap side(std::span<const int> heroes) const;          // the heroes on their places in a battle

  private:
    const Manner manner;
    std::int64_t now;
    LogicServer server;
    Account& account = server.account("a new one");
    Caller caller{server, account};
    std::map<int, ServerFeature::Request> requests;
    std::vector<int> team, reserve;
    std::map<int, int> powerAtLastTry; // by stage: the player's power when he last tried to win more stars

    bool isSensible() const { return manner != Manner::Careless; }
    void callFeatures(void (*ServerFeature::*function)(Caller&));
    void ask(int request, const CLgcOBuff& message = {});

    // Collecting and buying
    void takeWhatIsFree();
    void claimQuests();
    void draw();
    void goShopping();

    // Heroes and equipment
    std::vector<int> trained() const; // the heroes to improve: those in `team` and `reserve`
    void growHeroes();
    void chooseTeam();
    void raiseStars(int hero);
    void setSeals(int hero);
    void learn(int hero, int slot);
    void makeEquipment();
    void wearTheBest(int hero);
    void sellWhatNobodyWears();
    void spendGold(); // on the cheapest improvements
    std::set<int> wantedMaterials() const;

    // Battles
    bool fightBattle(int battleType, int id, std::span<const int> heroes); // true: the player has won
    bool fightUntilWon(int battleType, int id);    // the same, but tries again after a defeat
    void sweep(int battleType, int id, int times); // repeats a won stage without fighting
    // Returns whether this stage can drop soul crystals that a hero in team or reserve still needs.
    bool dropsSouls(int stage) const;
    void fightOn();
    void winStars();
    void goToTheArena();
    void goToTheIslands();
    void runTheGauntlet();
};
