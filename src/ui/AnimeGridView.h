// A grid whose cells open one line after another. Each cell is a layout of its own with a tap panel under it.
#pragma once
#include "engine/LayoutPlayer.h"
#include "ui/GridView.h"

struct AnimeCell {
    WidgetPtr touchPanel;      // a copy of the template
    NodePtr csbNode;           // the layout, in the same place
    LayoutPlayerPtr animation; // of the layout
};

struct AnimeGridOptions {
    std::shared_ptr<ScrollView> uiScrollView;
    WidgetPtr touchPanel;
    std::string csbName;                                                        // the cells' layout
    std::function<void(const AnimeCell& cell, int index)> setDataCallback = {}; // from 0
    std::function<void(ViewEvent)> onScrollCallback = {};
    double speed = 1, delay = 0.02; // seconds from line to line
    bool isOrder = false;           // from the first line on; otherwise from the last one
    bool isSingle = false;          // cell by cell instead of line by line
    int openEndFrame = 300;
    std::function<void(const std::string& event)> OnAnimationEvent = {}; // while they open
};

class AnimeGridView : public CellGrid {
  public:
    void create(AnimeGridOptions options);
    void removeAllChild() { reloadList(0, 0); }
    const std::vector<AnimeCell>& cells() const { return tabDataSrc; }

    // Opens the cells that are there, as the list does itself: from the first line on, or from the last one.
    void runOpenOrderAnime() { open(true); }
    void runOpenReverseAnime() { open(false); }
    // Plays the frames of all cells, line after line.
    void runCloseOrderAnime(int from, int to, std::function<void()> done, double lineDelay = 0.05,
                            double doneDelay = 0.1);
    void runAnime(int index, bool loop, std::function<void(const std::string& event)> event = {});
    void runAllAnime(bool loop);

  protected:
    void addCell(Vec2 at) override;
    void fillCell(int index) override;
    int cellCount() const override { return static_cast<int>(tabDataSrc.size()); }
    void removeCells() override;
    void firstLinesMade() override;

  private:
    // Cells of one turn start together.
    int turnOf(int index) const { return index / (options.isSingle ? 1 : rows); }
    void open(bool fromFirst);
    AnimeGridOptions options;
    std::vector<AnimeCell> tabDataSrc;
};
