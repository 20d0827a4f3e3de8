#include "client/Lineup/Formation.h"
#include "core/Log.h"
#include "game/Scp/Rows.h"
#include <algorithm>

namespace {
constexpr int Middle = 2;
using Cells = std::array<int, 5>;
constexpr Cells allCells = {2, 3, 6, 9, 8}; // from the front to the back

const Cells& cellsOf(int row) { // the own row first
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
    const int own = standOfHero(guid).row;
    return row == 0 || row == (own == 0 ? Middle : own);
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

// Whoever is less important makes room, and looks for a cell from the head of his own order.
bool Formation::place(int guid) {
    const auto before = cells;
    for (int moving = guid;;) {
        const HeroStand his = standOf(moving);
        if (!hasCells(his)) break;
        const auto& order = cellsOf(his.row);
        const auto cell = std::ranges::find_if(order, [&](int each) {
            const int other = at(each);
            return other == 0 || (other != moving && his.priority < standOf(other).priority);
        });
        if (cell == order.end()) break;
        moving = std::exchange(in(*cell), moving);
        if (moving == 0) return true;
    }
    cells = before; // somebody would be left without a cell
    return false;
}

// One pass, in which each sees what those before him did.
void Formation::closeUp() {
    for (int cell = 1; cell <= LineupCells; ++cell) {
        const int guid = at(cell);
        const HeroStand his = standOf(guid);
        if (guid == 0 || !hasCells(his)) continue;
        for (const int better : cellsOf(his.row)) {
            const int other = at(better);
            if (other == guid) {
                Log_PrintInfo("lineup.guid == v.guid"); // he stands as well as he can
                break;
            }
            if (other != 0 && standOf(other).priority <= his.priority) continue;
            std::swap(in(cell), in(better));
            break;
        }
    }
}

// Those of the middle who had to go to the front stand in their order there, too.
void Formation::orderMiddle() {
    const auto isMiddle = [&](int cell) { return at(cell) != 0 && standOf(at(cell)).row == Middle; };
    if (!isMiddle(2) && !isMiddle(3)) return;
    std::vector<int> theirs, places;
    for (const int cell : allCells)
        if (isMiddle(cell)) places.push_back(cell), theirs.push_back(at(cell));
    std::ranges::stable_sort(theirs, {}, [&](int guid) { return standOf(guid).priority; });
    for (std::size_t i = 0; i < places.size(); ++i) in(places[i]) = theirs[i];
}

Formation::Change Formation::add(int guid) {
    if (guid == 0 || cellOf(guid) != 0) return Change::None;
    if (count() >= Most) return Change::Full;
    if (!place(guid)) return Change::None;
    orderMiddle();
    return Change::Done;
}

Formation::Change Formation::takeOff(int guid) {
    const int cell = cellOf(guid);
    if (cell == 0) return Change::None;
    if (cell == LeaderCell) return Change::LeaderStays;
    in(cell) = 0;
    closeUp();
    orderMiddle();
    return Change::Done;
}
