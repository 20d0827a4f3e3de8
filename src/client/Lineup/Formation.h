// The rules by which the line-up screen places heroes. Of the nine cells (front 1 to 3, middle 4 to 6, back 7
// to 9) six are used. The leading hero always stands on cell 5; the others are placed automatically, by their
// row and their priority in it.
#pragma once
#include "player/LineupPart.h"
#include <functional>

struct HeroStand {
    int row = 0;      // 1 front, 2 middle, 3 back; 0: the leading hero, who has a fixed cell
    int priority = 0; // the hero with the smaller number takes a cell first
};
HeroStand standOfHero(int guid);
// Returns true if a list of heroes shows this hero under the tab `row`: 0 for all heroes, 1 front row, 2
// middle row, 3 back row. The leading hero belongs to the middle row.
bool isInRow(int guid, int row);

class Formation {
  public:
    static constexpr int MaxHeroes = 6, LeaderCell = 5;
    using StandOf = std::function<HeroStand(int guid)>;
    explicit Formation(StandOf stands = standOfHero) : standOf(std::move(stands)) {}

    // Takes over a saved line-up. The leading hero stays on his cell. The other heroes are placed anew, in
    // the order of their saved cells.
    void load(std::span<const LineupSlot> saved);
    enum class Change { Done, None, Full, LeaderStays };
    Change add(int guid);
    Change takeOff(int guid);

    int at(int cell) const { return cells[cell]; } // guid of the hero; 0: the cell is empty
    int cellOf(int guid) const;                    // 0: the hero isn't in the line-up
    int count() const;

  private:
    int& in(int cell) { return cells[cell]; }
    bool place(int guid);
    void fillGap();
    void orderMiddle();
    StandOf standOf;
    std::array<int, LineupCells + 1> cells{}; // by cell, 1 to 9: the hero's guid; 0: empty
};
