// A grid (GridView.h) whose cells appear with an animation, line after line. Each cell consists of an
// animated layout and, behind it in the same place, a panel that receives the taps.
#pragma once
#include "engine/LayoutPlayer.h"
#include "ui/GridView.h"

struct AnimeCell {
    WidgetPtr touchPanel;      // a copy of AnimeGridOptions::touchPanel
    NodePtr csbNode;           // the cell's layout, in the same place as the panel
    LayoutPlayerPtr animation; // plays that layout
};

struct AnimeGridOptions {
    std::shared_ptr<ScrollView> uiScrollView;
    WidgetPtr touchPanel;
    std::string csbName;                                                        // layout file of the cells
    std::function<void(const AnimeCell& cell, int index)> setDataCallback = {}; // fills a cell; index from 0
    std::function<void(ViewEvent)> onScrollCallback = {};
    // `speed` of the opening animation; `delay` in seconds from the start of one line to that of the next.
    double speed = 1, delay = 0.02;
    bool isOrder = false;   // true: the first line appears first; false: the last one
    bool isSingle = false;  // true: the cells appear one by one instead of line by line
    int openEndFrame = 300; // frame of the layout at which the opening animation ends
    // Called for the events in the layout's opening animation.
    std::function<void(const std::string& event)> OnAnimationEvent = {};
};

class AnimeGridView : public CellGrid {
  public:
    void create(AnimeGridOptions options);
    void removeAllChild() { reloadList(0, 0); }
    const std::vector<AnimeCell>& cells() const { return tabDataSrc; }

    // Play the opening animation of all cells again, beginning with the first line or with the last one.
    // reloadList() already plays it once.
    void runOpenOrderAnime() { open(true); }
    void runOpenReverseAnime() { open(false); }
    // Plays the frames `from` to `to` in all cells, line after line, then calls `done`.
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
    // Returns how many delays a cell waits before its animation starts: one for each earlier line or, with
    // isSingle, for each earlier cell.
    int turnOf(int index) const { return index / (options.isSingle ? 1 : cellsPerLine); }
    void open(bool fromFirst);
    AnimeGridOptions options;
    std::vector<AnimeCell> tabDataSrc;
};
