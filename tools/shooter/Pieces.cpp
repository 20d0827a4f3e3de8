/*
 * Builds test pages that show many cells or hero heads side by side, without a real screen around
 * them. findPiece() looks a name up in a table, loads the design tables and calls the function
 * found there. That function creates a Page, which loads a layout for each cell and places it, and
 * then fills the cells with data. The finished node tree is returned as the subject.
 */
#include "Pieces.h"
#include "engine/Layout.h"
#include "engine/Widgets.h"
#include "game/Scp/Scp.h"
#include "ui/HeroHead.h"
#include "ui/ItemCell.h"

namespace {
// Lays out cells in rows on a page as large as the screen.
class Page {
  public:
    Page(int cellsPerRow, Size cellSize) : across(cellsPerRow), pitch(cellSize) {
        page->setSize({1136, 640});
    }
    NodePtr add(const char* layout, double scale = 1) {
        NodePtr node = loadLayout(layout).root;
        node->setScale(scale);
        // Columns run from the left and rows from the top, while y grows upwards. With 10 cells of
        // 112 per row, the cell with count 12 is in column 2 of row 1, at x = 2.5 * 112 = 280 and
        // y = 640 - 1.5 * 112 = 472.
        node->setPosition((0.5 + count % across) * pitch.width, 640 - (0.5 + count / across) * pitch.height);
        ++count;
        page->add(node);
        return node;
    }
    // Rounds count up to a full row: 14 becomes 20 with ten per row. A count of 20 stays, so a
    // full row is not followed by an empty one.
    void nextRow() { count = (count + across - 1) / across * across; }
    NodePtr page = std::make_shared<Node>();

  private:
    int across, count = 0;
    Size pitch;
};

constexpr ItemLook looks[] = {ItemLook::Usual, ItemLook::Portrait, ItemLook::Box};

// Shows the same ten items in each ItemLook, one look per line. Some items have large counts. The cells with
// the looks Portrait and Box are drawn smaller.
NodePtr itemCells() {
    // Ten cells per row match the ten items, so each look starts a new line without nextRow().
    // Another item would break this.
    Page page(10, {112, 112});
    for (const ItemLook look : looks)
        for (const ItemCount& item : {ItemCount{1, 1},
                                      {1004, 30},
                                      {10001, 1},
                                      {11020, 12},
                                      {5001, 999},
                                      {2001, 123456},
                                      {GoodsId_Gold, 128000},
                                      {GoodsId_Diamond, 60},
                                      {GoodsId_CardExp, 5000},
                                      {GoodsId_Stamina, 20}})
            ItemCell_Set(page.add("Common/ItemCell", look == ItemLook::Portrait ? 0.8
                                                     : look == ItemLook::Box    ? 0.64
                                                                                : 1),
                         item, look);
    return page.page;
}

NodePtr namedCells() {
    Page page(8, {136, 150});
    const CfgTable* tables[] = {GetCfg(cfg_equipment), GetCfg(cfg_leechdom)};
    // Counts the rows of both tables together and is not reset between them, so every twelfth row
    // overall is shown. The item count comes from the id: 5001 gives 35007, and the remainder
    // keeps it below a million.
    int passed = 0;
    for (const CfgTable* table : tables)
        for (const CfgRow& row : table->rows())
            if (const int id = row.getInt("Id"); passed++ % 12 == 0)
                ItemCell_Set(page.add("Common/ItemCellNamed"), {id, id * 7 % 1000000});
    // A copy, so the long name and large number affect this one cell and not the item's own data.
    ItemInfo odd = *ItemCell_GetInfo(10001);
    odd.strName = "名字很长很长的一件东西";
    odd.num = 12345678;
    ItemCell_SetInfo(page.add("Common/ItemCellNamed"), odd);
    return page.page;
}

NodePtr heroHeads() {
    Page page(10, {112, 112});
    // Advance, star and level change together: the first head has 0, 1 and 1, the seventh has 6, 1
    // and 25, because the stars start again after six.
    for (int i = 0; i < 14; ++i)
        HeroHead_Set(page.add("Common/HeroHead"),
                     HeroFace{.heroId = i + 1, .advance = i, .star = i % 6 + 1, .level = i * 4 + 1});
    page.nextRow();
    for (int i = 0; i < 10; ++i)
        HeroHead_Set(page.add("Common/HeroHead", 0.8),
                     HeroFace{.heroId = i + 15, .advance = 2, .star = 3, .level = 60, .owned = i % 2 == 0});
    for (const MonsterFrame frame : {MonsterFrame::Type, MonsterFrame::AdvanceLevel}) {
        // Starts at 0 for each frame, so both show the same monsters. It rises only for ids that
        // pass the test before it, which limits the line to ten.
        int shown = 0;
        for (const CfgRow& row : GetCfg(cfg_monster)->rows())
            if (row.getInt("Id") % 83 == 1 && shown++ < 10)
                HeroHead_SetMonster(page.add("Common/HeroHead"), row.getInt("Id"), frame);
        // Needed if fewer than ten monsters were found; otherwise the next frame would continue on
        // this line.
        page.nextRow();
    }
    return page.page;
}

struct Piece {
    const char* name;
    NodePtr (*make)();
};
// A new page needs an entry here to be found by name.
constexpr Piece pieces[] = {
    {"ItemCells", itemCells},
    {"NamedCells", namedCells},
    {"HeroHeads", heroHeads},
};
} // namespace

Subject findPiece(const std::string& name, const std::string&) {
    for (const Piece& piece : pieces) {
        if (name != piece.name) continue;
        // Must come before make(), whose functions read the design tables. An unknown name skips
        // it and gives an empty Subject.
        initcfg();
        return {.node = piece.make()};
    }
    return {};
}
