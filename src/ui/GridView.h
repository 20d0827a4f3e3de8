// Long lists of equal cells in a scroll view, so many to a line. In a vertical view lines run across, in a horizontal
// one down. Only the lines that the player has come near exist. Keep the grid among the screen's widgets:
//   ui.items.create(find<ScrollView>(root, "scv_items"), find<Widget>(root, "panel_cell"),
//                   [](const WidgetPtr& cell, int index) { ... Skep->items[index] ... });
//   layer->items.reloadList(5, Skep->items.size());
// The template gives the cells their look and the first one its place; it is hidden itself.
//   ui.items.setGap({10, 10});   cells that don't touch
#pragma once
#include "engine/Views.h"
#include <functional>
#include <vector>

// What both grids share: where cells lie, and when they are made.
class CellGrid {
  public:
    CellGrid() = default;
    CellGrid(const CellGrid&) = delete;
    CellGrid& operator=(const CellGrid&) = delete;
    virtual ~CellGrid();

    // Makes it anew, from the top or where it has been scrolled to. The content gets `pad` more twice: room for an
    // extra cell.
    void reloadList(int cellsPerLine, int count, double pad = 0, double scrolledBy = 0);
    double scrolledBy() const;                   // from its first line
    void reloadData();                           // fills all cells again, where they are
    void setGap(Size between) { gap = between; } // before the first reloadList
    // Called while a cell is being filled: the node gets a line of its own below it, the next cell a new one.
    void setDefCell(const NodePtr& extra);

  protected:
    void bind(const std::shared_ptr<ScrollView>& view, const WidgetPtr& pattern,
              std::function<void(ViewEvent)> scrolled);
    virtual void addCell(Vec2 at) = 0; // at the end, not yet filled
    virtual void fillCell(int index) = 0;
    virtual int cellCount() const = 0;
    virtual void removeCells() = 0;
    virtual void firstLinesMade() {}

    std::shared_ptr<ScrollView> scrollView;
    WidgetPtr pattern;
    int rows = 0; // cells to a line
    int MaxCount = 0;

  private:
    bool sideways() const { return scrollView->direction() == Direction::Horizontal; }
    Size pitch() const { return {pattern->size().width + gap.width, pattern->size().height + gap.height}; }
    void goToNextLine();
    Vec2 nextPlace() const; // of the next line's first cell
    void makeLine();
    bool nextLineShows() const;
    void scrolled(ViewEvent event);

    NodePtr newDefCell;
    Size gap{0, 0};
    Vec2 nextLine{0, 0}; // from the upper left: the view may grow
    double belowTop = 0; // of the first line
    bool Cloneing = false, lineEnds = false;
    std::function<void(ViewEvent)> onScroll;
};

class GridView : public CellGrid {
  public:
    using Fill = std::function<void(const WidgetPtr& cell, int index)>; // from 0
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
