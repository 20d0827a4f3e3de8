// A row of overlapping cards: the one in the middle lies on top at its full size. It is dragged and flung,
// settles on the nearest card, and a tap on the middle card opens what it stands for.
#pragma once
#include "engine/Widget.h"
#include <cstdint>
#include <functional>
#include <vector>

namespace Control {
// Ticks until it is stopped or leaves the screen.
class ScheduleObject : public Node {
  public:
    void run(std::function<bool()> tick, double interval); // in seconds; false: no further one in this frame
    void stop() { onFrame({}); }

  protected:
    void exited() override { stop(); }
};

// What a finger has dragged goes on when it leaves, slower and slower.
class SlideInertia : public ScheduleObject {
  public:
    void setMark(Vec2 at); // where the finger was last
    // False: it has not moved since, and nothing happens, not even the end.
    bool run(Vec2 at, std::function<void(Vec2 by)> step, std::function<void()> end);

  private:
    Vec2 mark{0, 0};
    std::int64_t time = 0; // of the mark, in whole seconds
};

struct ScrollViewSettings {
    double cellWidth, cellHeight;
    double triggerLen;                           // width of the middle card's own room
    double scaleXY = 1.2;                        // the higher, the faster the cards shrink to the sides
    double maxOffsetY = 0;                       // so much higher lies each next card
    std::function<void(int tag)> showSubUI = {}; // the middle card was tapped
    std::function<void(const WidgetPtr&cell)> selCallFunc = {}, enterCallFunc = {}, leaveCallFunc = {};
};

class ScrollView : public Node { // its position is the upper middle of the cards
  public:
    static std::shared_ptr<ScrollView> create(ScrollViewSettings settings);
    void appendCell(const WidgetPtr& card);
    void removeCell(int index);
    void gotoCell(const WidgetPtr& card);                   // slides it into the middle
    void jumpToCell(const WidgetPtr& card);                 // is there at once
    const WidgetPtr& getSelCell() const { return selCell; } // the middle one; null without cards
    const std::vector<WidgetPtr>& cells() const { return elements; }
    int getCellCount() const { return static_cast<int>(elements.size()); }
    WidgetPtr getCellByTag(int tag) const; // null when there is none
    WidgetPtr getCellByIndex(int index) const;
    void setDragEnabeled(bool on) { isDrag = on; }
    bool isDragEnabeled() const { return isDrag; }

  private:
    void listen();
    bool inBand(Vec2 point) const;
    void tapped(Widget& card);
    Vec2 placeOf(int index) const;
    void moveCells(double dx);
    void adjustCell(); // settles on a card
    bool settle();

    ScrollViewSettings settings;
    std::vector<WidgetPtr> elements;
    WidgetPtr selCell, curCell; // in the middle; on its way there
    double nodePosX = 0, cellScale = 1;
    std::shared_ptr<ScheduleObject> bound = std::make_shared<ScheduleObject>(); // settles the cards
    std::shared_ptr<SlideInertia> slide = std::make_shared<SlideInertia>();     // flings them
    bool isTouch = false, isDrag = true;                                        // a tap has begun on a card
};
} // namespace Control
