// Long lists of equal cells in a scroll view, with several cells in a line. A line is a row in a vertical
// view and a column in a horizontal one. Lines are created when the player scrolls near them. Make the grid a
// member of the screen's struct Widgets (see Screen.h, also for `ui` and `layer`):
//   ui.items.create(find<ScrollView>(root, "scv_items"), find<Widget>(root, "panel_cell"),
//                   [](const WidgetPtr& cell, int index) { ... Skep->items[index] ... });
//   layer->items.reloadList(5, Skep->items.size());
// The template, here panel_cell, is hidden. It is copied for each cell and marks the place of the first one.
//   ui.items.setGap({10, 10});   adds space between the cells
#pragma once
#include "engine/Views.h"
#include <functional>
#include <vector>

// Base class of GridView and AnimeGridView: places the cells, and creates them when they are needed.
class CellGrid {
  public:
    CellGrid() = default;
    CellGrid(const CellGrid&) = delete;
    CellGrid& operator=(const CellGrid&) = delete;
    virtual ~CellGrid();

    // Creates all cells anew and scrolls to the beginning, or `scrolledBy` design units further. The list
    // becomes 2 * `pad` units longer than its cells, as space for a node that setDefCell() adds.
    void reloadList(int perLine, int count, double pad = 0, double scrolledBy = 0);
    double scrolledBy() const; // how far the list is scrolled, in design units
    // Returns the scroll position nearest to `from` at which the whole line `line` of a vertical list is in view.
    double scrolledToLine(int line, double from) const;
    void reloadData();                           // fills the existing cells again
    void setGap(Size between) { gap = between; } // space between the cells; call it before reloadList()
    // Puts a node that is no cell, such as a divider, on a line of its own. Call it while a cell is being
    // filled: the node comes below that cell, and the next cell below the node.
    void setDefCell(const NodePtr& extra);

  protected:
    void bind(const std::shared_ptr<ScrollView>& view, const WidgetPtr& pattern,
              std::function<void(ViewEvent)> scrolled);
    virtual void addCell(Vec2 at) = 0; // appends a cell that is not filled yet
    virtual void fillCell(int index) = 0;
    virtual int cellCount() const = 0;
    virtual void removeCells() = 0;
    virtual void firstLinesMade() {}

    std::shared_ptr<ScrollView> scrollView;
    WidgetPtr pattern;
    int cellsPerLine = 0;
    int MaxCount = 0;

  private:
    bool isHorizontal() const { return scrollView->direction() == Direction::Horizontal; }
    Size pitch() const { return {pattern->size().width + gap.width, pattern->size().height + gap.height}; }
    void goToNextLine();
    Vec2 nextPlace() const; // place of the first cell in the next line
    void makeLine();
    bool nextLineShows() const;
    void scrolled(ViewEvent event);

    NodePtr newDefCell;
    Size gap{0, 0};
    // Place of the next line. Measured from the upper left corner, because the distance from the lower edge
    // changes when the list becomes higher.
    Vec2 nextLine{0, 0};
    double belowTop = 0; // distance of the first line from the upper edge
    bool Cloneing = false, lineEnds = false;
    std::function<void(ViewEvent)> onScroll;
};

class GridView : public CellGrid {
  public:
    using Fill = std::function<void(const WidgetPtr& cell, int index)>; // index from 0
    void create(const std::shared_ptr<ScrollView>& view, const WidgetPtr& defCell, Fill fill,
                std::function<void(ViewEvent)> scrolled = {});
    const std::vector<WidgetPtr>& cells() const { return tabDataScr; }

  protected:
    void addCell(Vec2 at) override;
    void fillCell(int index) override;
    int cellCount() const override { return static_cast<int>(tabDataScr.size()); }
    void removeCells() override;
    void firstLinesMade() override;

  private:
    std::vector<WidgetPtr> tabDataScr;
    Fill fill;
};
