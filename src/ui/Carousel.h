// A carousel of overlapping cards; the middle one lies on top at full size. The player drags or flings the
// cards; then the one nearest to the middle moves there. A tap on the middle card calls showSubUI.
#pragma once
#include "engine/Widget.h"
#include <cstdint>
#include <functional>
#include <vector>

namespace Control {
// Calls a function at a fixed interval, until it is stopped or leaves the scene.
class ScheduleObject : public Node {
  public:
    // Calls `tick` every `interval` seconds until stop(), and several times in a row after a long frame. If
    // `tick` itself calls stop(), it must return false, so that it isn't called again in the same frame.
    void run(std::function<bool()> tick, double interval);
    void stop() { onFrame({}); }

  protected:
    void exited() override { stop(); }
};

// Moves the dragged cards on after the finger has left the screen, slower and slower.
class SlideInertia : public ScheduleObject {
  public:
    void setMark(Vec2 at); // stops the movement, and remembers where the finger was last
    // Call it when the finger leaves the screen at `at`. Calls `step` with each distance to move, then `end`.
    // Returns false if the finger has not moved since setMark(): then neither is called.
    bool run(Vec2 at, std::function<void(Vec2 by)> step, std::function<void()> end);

  private:
    Vec2 mark{0, 0};
    std::int64_t time = 0; // when setMark() was called, in whole seconds; run() computes the speed from it
};

struct ScrollViewSettings {
    double cellWidth, cellHeight;
    double triggerLen;                           // twice the distance from the middle card to the next one
    double scaleXY = 1.2;                        // higher values shrink the cards towards the sides faster
    double maxOffsetY = 0;                       // how much higher the cards lie with each step outwards
    std::function<void(int tag)> showSubUI = {}; // called when the middle card is tapped
    // Called with a card: selCallFunc when it has come to rest in the middle, enterCallFunc when it becomes
    // the middle one, leaveCallFunc when it no longer is.
    std::function<void(const WidgetPtr&cell)> selCallFunc = {}, enterCallFunc = {}, leaveCallFunc = {};
};

// The carousel of cards. The middle card lies centred below this node's position.
class ScrollView : public Node {
  public:
    static std::shared_ptr<ScrollView> create(ScrollViewSettings settings);
    void appendCell(const WidgetPtr& card); // the cards' tags must count up by one from left to right
    void removeCell(int index);
    void gotoCell(const WidgetPtr& card);                   // slides the card into the middle
    void jumpToCell(const WidgetPtr& card);                 // puts it into the middle without animation
    const WidgetPtr& getSelCell() const { return selCell; } // the middle card; null without cards
    const std::vector<WidgetPtr>& cells() const { return elements; }
    int getCellCount() const { return static_cast<int>(elements.size()); }
    WidgetPtr getCellByTag(int tag) const; // null if no card has this tag
    WidgetPtr getCellByIndex(int index) const;
    void setDragEnabeled(bool on) { isDrag = on; }
    bool isDragEnabeled() const { return isDrag; }

  private:
    void listen();
    bool inBand(Vec2 point) const;
    void tapped(Widget& card);
    Vec2 placeOf(int index) const;
    void moveCells(double dx);
    void adjustCell(); // slides curCell into the middle, or selCell if curCell is null
    bool settle();

    ScrollViewSettings settings;
    std::vector<WidgetPtr> elements;
    WidgetPtr selCell, curCell; // the card in the middle; the card that is moving there, or null
    double nodePosX = 0, cellScale = 1;
    // `bound` moves a card into the middle (adjustCell()), `slide` moves the cards on after the player flung
    // them.
    std::shared_ptr<ScheduleObject> bound = std::make_shared<ScheduleObject>();
    std::shared_ptr<SlideInertia> slide = std::make_shared<SlideInertia>();
    // isTouch: a touch has begun on a card and may become a tap.
    bool isTouch = false, isDrag = true;
};
} // namespace Control
