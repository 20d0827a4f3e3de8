#include "client/Lineup/Formation.h"
#include "core/Log.h"
#include "game/Scp/Rows.h"
#include <algorithm>

namespace {
constexpr int Middle = 2;
using Cells = std::array<int, 5>;
constexpr Cells allCells = {2, 3, 6, 9, 8}; // all but the leading hero's cell, from the front to the back

// Returns the cells where a hero of this row may stand, the best one first. `row`: 1 front, 2 middle, 3 back.
const Cells& cellsOf(int row) {
    static constexpr Cells LineupRowSlotOrder[] = {{2, 3, 6, 9, 8}, {6, 9, 8, 3, 2}, {8, 9, 6, 3, 2}};
    return LineupRowSlotOrder[row - 1];
}
bool hasCells(HeroStand stand) { return stand.row >= 1 && stand.row <= 3; }
} // namespace

HeroStand standOfHero(int guid) {
    const auto* hero = findRow<HeroRow>(guid);
    return hero ? HeroStand{hero->StandID / 1000, hero->StandID % 1000} : HeroStand{};
}

bool isInRow(int guid, int row) {
    const int heroRow = standOfHero(guid).row;
    return row == 0 || row == (heroRow == 0 ? Middle : heroRow);
}

int Formation::cellOf(int guid) const {
    const auto found = guid == 0 ? cells.end() : std::ranges::find(cells, guid);
    return found == cells.end() ? 0 : static_cast<int>(found - cells.begin());
}

int Formation::count() const {
    return static_cast<int>(cells.size() - static_cast<std::size_t>(std::ranges::count(cells, 0)));
}

void Formation::load(std::span<const LineupSlot> saved) {
    cells = {};
    for (const LineupSlot& slot : saved) {
        if (slot.guid == 0 || cellOf(slot.guid) != 0) continue;
        if (slot.pos == LeaderCell)
            in(LeaderCell) = slot.guid;
        else
            place(slot.guid);
    }
    orderMiddle();
}

// Puts the hero on the best cell for his row (see cellsOf) that is empty or held by a hero of lower priority.
// A hero who loses his cell is then placed in the same way. Returns false and changes nothing if one of them
// finds no cell.
bool Formation::place(int guid) {
    const auto before = cells;
    for (int movingGuid = guid;;) {
        const HeroStand heroStand = standOf(movingGuid);
        if (!hasCells(heroStand)) break;
        const auto& order = cellsOf(heroStand.row);
        const auto cell = std::ranges::find_if(order, [&](int each) {
            const int occupant = at(each);
            return occupant == 0 ||
                   (occupant != movingGuid && heroStand.priority < standOf(occupant).priority);
        });
        if (cell == order.end()) break;
        movingGuid = std::exchange(in(*cell), movingGuid);
        if (movingGuid == 0) return true;
    }
    cells = before; // one hero found no cell: undo all moves
    return false;
}

// Fills the gap after a hero has left the line-up: moves each other hero to a better cell (earlier in
// cellsOf()) if that cell is empty or held by a hero of lower priority. This is a single pass: later heroes
// see the moves of earlier ones.
void Formation::fillGap() {
    for (int cell = 1; cell <= LineupCells; ++cell) {
        const int guid = at(cell);
        const HeroStand heroStand = standOf(guid);
        if (guid == 0 || !hasCells(heroStand)) continue;
        for (const int betterCell : cellsOf(heroStand.row)) {
            const int occupant = at(betterCell);
            if (occupant == guid) {
                Log_PrintInfo("lineup.guid == v.guid"); // there is no better cell for this hero
                break;
            }
            if (occupant != 0 && standOf(occupant).priority <= heroStand.priority) continue;
            std::swap(in(cell), in(betterCell));
            break;
        }
    }
}

// Sorts the heroes of the middle row, so that those with higher priority stand further in front. Does this
// only if the row is so full that some of them stand on the front cells 2 and 3.
void Formation::orderMiddle() {
    const auto isMiddle = [&](int cell) { return at(cell) != 0 && standOf(at(cell)).row == Middle; };
    if (!isMiddle(2) && !isMiddle(3)) return;
    std::vector<int> guids, places;
    for (const int cell : allCells)
        if (isMiddle(cell)) places.push_back(cell), guids.push_back(at(cell));
    std::ranges::stable_sort(guids, {}, [&](int guid) { return standOf(guid).priority; });
    for (std::size_t i = 0; i < places.size(); ++i) in(places[i]) = guids[i];
}

Formation::Change Formation::add(int guid) {
    if (guid == 0 || cellOf(guid) != 0) return Change::None;
    if (count() >= MaxHeroes) return Change::Full;
    if (!place(guid)) return Change::None;
    orderMiddle();
    return Change::Done;
}

Formation::Change Formation::takeOff(int guid) {
    const int cell = cellOf(guid);
    if (cell == 0) return Change::None;
    if (cell == LeaderCell) return Change::LeaderStays;
    in(cell) = 0;
    fillGap();
    orderMiddle();
    return Change::Done;
}
