// A battlefield with design tables of the test's own. Every battle on it is fought three times: headless, step
// by step as the client does, and from its own replay record. The first step that differs is a failure.
#pragma once
#include "game/Battle/BattleLogic.h"
#include <string>
#include <vector>

// Table names with their rows, written "Id=7 Target=101 Buff=10|20 IntervalAttack=0|": a list has a "|", also
// one of a single number. What a row leaves out is 0 or empty.
using Rows = std::vector<std::string>;
void useTables(std::map<std::string, Rows> tables);

class Field {
  public:
    // Fighters by slot, those of later waves after a "/": "2:attack=500 v 10 11:maxHp=300,hidden / 12". The names
    // are those of a replay record, and "attack" sets "attack_b" too; hp, anger, hidden and status=N (a status
    // that stays) are how a fighter starts. The first fighter is hero 1, who acts from the first step on; the
    // others are hero 9, who never does.
    explicit Field(const std::string& fighters);

    int type = BATTLE_TYPE::Area;
    int seed = 1;
    std::array<int, 3> ownSkills{}, enemySkills{};
    int steps = 200;           // combat steps until the test has seen enough
    std::function<void()> tap; // what a player does after each combat step
    bool showAnger = false;

    // What happened, as one line. "t2" is a step in which something did. "1-3=2" is a number that was drawn,
    // "r85" one from 1 to 10000; "10-30" a change of hp; "10.attack=130" a stat or the speed with a new value;
    // "10.dead"; "over" the end of a wave; "end" a replay that has run out of numbers.
    std::string fight();
    // The same with the numbers that the expected line draws.
    std::string fight(const std::string& expected);
    // Only lays it out and starts it, as the client does: BattleLogic_MainProgress is a step.
    void start();

  private:
    struct Course {
        std::string events;
        std::vector<std::uint64_t> steps; // checksums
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
