// Lets tests fight small battles, with fighters and skills that the test defines itself. Every battle is
// fought three times: without a display, with one as in the client, and as a replay of its own record. If a
// step differs, the test fails.
#pragma once
#include "game/Battle/BattleLogic.h"
#include <string>
#include <vector>

// Rows of a table, such as "Id=7 Target=101 Buff=10|20 IntervalAttack=0|". A list has a "|", even if it holds
// a single number. Fields that a row leaves out are 0 or empty.
using Rows = std::vector<std::string>;
// Replaces all tables of the game's rules (heroes, skills ...) by these: the names of tables with their rows.
// If the tables of heroes or animations are left out, they get default rows.
void useTables(std::map<std::string, Rows> tables);

class Field {
  public:
    // Example: "2:attack=500 v 10 11:maxHp=300,hidden / 12" puts a fighter into slot 2, against ("v") enemies
    // in slots 10 and 11. A second wave ("/") has an enemy in slot 12. The enemies may also come first:
    // "11 v 1".
    // A fighter's values have the names that cardAttrFields() lists, and "attack" sets "attack_b", too. The
    // additional values hp, anger, hidden and status=N (a permanent status) say how a fighter starts.
    // The first fighter is hero 1, who acts from the first step on. The others are hero 9, who never acts.
    explicit Field(const std::string& fighters);

    int type = BATTLE_TYPE::Area;
    int seed = 1;
    bool enemiesFirst = false; // which side acts first in each step
    std::array<int, 3> ownSkills{}, enemySkills{};
    int steps = 200;           // the battle ends after this many combat steps
    std::function<void()> tap; // called after each combat step; acts for the player
    bool showAnger = false;

    // Fights the battle and returns its events as one line, such as "t1 1-3=2 r85 t2 10-30":
    //   t2             the events of step 2 follow
    //   1-3=2          a random number between 1 and 3 was needed, and it was 2
    //   r85            the same for a random number between 1 and 10000
    //   10-30, 10+30   the fighter in slot 10 lost or gained 30 hp
    //   10.attack=130  a stat, the speed or (with showAnger) the anger of this fighter has a new value
    //   10.dead        this fighter died
    //   over           the wave ended
    //   end            the battle stopped, because the random numbers of `expected` (see below) were used up
    std::string fight();
    // Fights the battle with the random numbers that occur in `expected`, which is a line of events as above.
    // Returns the real events in the same form, so that the test can compare the two.
    std::string fight(const std::string& expected);
    // Sets up and starts the battle as the client does, but fights no step yet. Each call of
    // BattleLogic_MainProgress() then fights one.
    void start();

  private:
    struct Course {
        std::string events;
        std::vector<std::uint64_t> steps; // for each step a checksum of all fighters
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
