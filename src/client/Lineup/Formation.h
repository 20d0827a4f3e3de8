// Who stands where before a fight: the rules, without a picture. Of the nine cells, front 1 to 3, middle 4 to 6, back 7
// to 9, six are used. The leading hero has the fifth; the others find theirs by themselves, by the row of a hero and by
// who is more important in it.
#pragma once
#include "player/LineupPart.h"
#include <functional>

struct HeroStand {
    int row = 0;      // 1 front, 2 middle, 3 back; 0: no cell of the list is his
    int priority = 0; // the smaller one takes a cell first
};
HeroStand standOfHero(int guid);
// For lists with a tab for each row: 0 all heroes, 1 to 3 front, middle and back.
bool isInRow(int guid, int row);

class Formation {
  public:
    static constexpr int Most = 6, LeaderCell = 5;
    using StandOf = std::function<HeroStand(int guid)>;
    explicit Formation(StandOf stands = standOfHero) : standOf(std::move(stands)) {}

    // Only the leading hero's cell counts: the others are placed again, in the order of their cells.
    void load(std::span<const LineupSlot> saved);
    enum class Change { Done, None, Full, LeaderStays };
    Change add(int guid);
    Change takeOff(int guid);

    int at(int cell) const { return cells[cell]; } // guid, 0: nobody
    int cellOf(int guid) const;                    // 0: he doesn't stand there
    int count() const;

  private:
    int& in(int cell) { return cells[cell]; }
    bool place(int guid);
    void closeUp();
    void orderMiddle();
    StandOf standOf;
    std::array<int, LineupCells + 1> cells{}; // from 1
};
