// A battlefield with design tables of the test's own. Every battle on it is fought three times: headless, step
// by step as the client does, and from its own replay record. The first step that differs is a failure.
#pragma once
#include "game/Battle/BattleLogic.h"
#include <string>
#include <vector>

// Table names with their rows, written "Id=7 Target=101 Buff=10|20 IntervalAttack=0|": a list has a "|", even
// if it holds a single number. Fields that a row leaves out are 0 or empty.
using Rows = std::vector<std::string>;
void useTables(std::map<std::string, Rows> tables);

class Field {
  public:
    // Fighters by slot, those of later waves after a "/": "2:attack=500 v 10 11:maxHp=300,hidden / 12". The
    // names are those of a replay record, and "attack" sets "attack_b" too; hp, anger, hidden and status=N (a
    // permanent status) say how a fighter starts. The first fighter is hero 1, who acts from the first step
    // on; the others are hero 9, who never acts.
    explicit Field(const std::string& fighters);

    int type = BATTLE_TYPE::Area;
    int seed = 1;
    std::array<int, 3> ownSkills{}, enemySkills{};
    int steps = 200;           // the battle ends after this many combat steps
    std::function<void()> tap; // what a player does after each combat step
    bool showAnger = false;

    // Fights the battle and returns its events as one line. "t2" begins the events of step 2; "1-3=2" is a
    // random number drawn from 1 to 3, "r85" one from 1 to 10000; "10-30" means that slot 10 loses 30 hp;
    // "10.attack=130" is a stat or the speed with its new value; "10.dead"; "over" is the end of a wave;
    // "end" a replay that has run out of numbers.
    std::string fight();
    // Fights the battle with the random numbers of the expected line, and returns its events in the same
    // form.
    std::string fight(const std::string& expected);
    // Only sets up and starts the battle, as the client does. Then each call of BattleLogic_MainProgress is a
    // step.
    void start();

  private:
    struct Course {
        std::string events;
        std::vector<std::uint64_t> steps; // a checksum for each step
    };
    struct Recorder;
    std::shared_ptr<BattleVideo> record() const;
    void layOut(const std::shared_ptr<BattleVideo>& video);
    Course run(const std::shared_ptr<BattleVideo>& video, bool headless);
    void begin() const;

    struct Start {
        int hp = 0, anger = 0, status = 0;
        bool hidden = false;
    };
    std::map<int, CardAttrs> own;
    std::vector<std::map<int, CardAttrs>> waves{1};
    std::map<int, Start> starts;
    std::vector<int> numbers;
};
