// Views that scroll their content: scroll, list and page views, and a list that reuses its rows.
#pragma once
#include "engine/ScrollMotion.h"
#include "engine/Widgets.h"
#include <vector>

// Shows a part of a larger inner area, which the player can scroll. Children are added to the inner area,
// whose origin is its lower-left corner.
class ScrollView : public Panel {
  public:
    static std::shared_ptr<ScrollView> create(Size size = {}, Direction direction = Direction::Vertical);
    virtual void setDirection(Direction direction);
    Direction direction() const { return mover.direction; }
    void setBounce(bool on) { mover.bounces = on; }
    // Sets the size of the inner area, which is at least as large as the view. The visible part keeps its
    // distance to the area's top and left edges.
    void setInnerSize(Size size);
    Size innerSize() const;
    // The inner area's position in the view. Its y goes from -(inner height - view height), when scrolled to
    // the top, to 0 at the bottom.
    Vec2 innerOffset() const;
    Node& inner() { return *innerNode; }
    const Node& inner() const { return *innerNode; }
    using Node::add;
    void add(const NodePtr& child, int z) override; // adds the child to the inner area
    const std::vector<NodePtr>& children() const override { return innerNode->children(); }
    void clear() { removeAllChildren(); }
    void removeAllChildren(bool cleanUp = true) override; // empties the inner area only

    // The jumps take effect immediately, also right after content was added, and report no events.
    void jumpToTop();
    void jumpToBottom();
    void jumpToLeft();
    void jumpToRight();
    void jumpToPercent(double percent); // 0 is top or left
    // These two functions scroll within `seconds`, more slowly towards the end. In each frame they report
    // ViewEvent::Scrolling to the listener of onEvent(), and when the content reaches an edge, that edge.
    void scrollToPercent(double percent, double seconds);
    void scrollTo(Vec2 innerOffset, double seconds);
    void onEvent(std::function<void(ScrollView&, ViewEvent)> function) { listener = std::move(function); }

    bool clips() const override { return true; }
    // Lets the content fade out at the lower edge while there is more below. Returns the height of this
    // fading strip as y; x is 0.
    Vec2 fadeWidths() const override;
    bool takesDrag(Vec2 sinceStart) const override;
    bool isStoppedByTouch() const override;
    void touched(TouchPhase phase, const Touch& touch) override;
    void setSize(Size size) override;
    NodePtr cloneSelf() const override;

  protected:
    ScrollView();
    void copyViewTo(ScrollView& copy) const;
    // Moves the content to `offset` at once, but not beyond its edges. Calls no listener.
    void moveInner(Vec2 offset);
    bool resting() const { return mover.resting(); }
    virtual void innerMoved() {}                 // called after each movement of the inner area
    virtual void fingerLifted(Vec2 /*moved*/) {} // called after a finger has dragged or stopped the view
    virtual void settled() {} // called when the view has stopped gliding, or when scrollTo() has ended
    virtual void contentChanged(Node& /*child*/) {} // called when a child was removed, shown, hidden, resized
    void entered() override;
    void squeezeChanged() override;
    static Rect boxOf(const Node& node);           // the node's bounding box in its parent's coordinates
    static void putAt(Node& node, Vec2 lowerLeft); // puts the lower-left corner of boxOf(node) at this point

  private:
    struct Area;
    struct FrameCall;
    void fitInner(Size wanted);
    Vec2 offsetAt(double percent) const;
    void place();
    void advance(double seconds);
    void report(ViewEvent event);
    void drag(const Touch& touch);

    std::shared_ptr<Node> innerNode;
    ScrollMover mover;
    double contentHeight = 0; // as passed to setInnerSize(); the inner area is higher if the view is
    // The factor by which the view is higher than in its layout. It is above 1 on narrow screens, where the
    // view shows more rows instead of higher ones; see Squeeze::Lines in Node.h.
    double heightFactor = 1;
    std::function<void(ScrollView&, ViewEvent)> listener;
};

// Puts its items in a row or column. Each change of the list updates the items' positions and innerSize() at
// once.
class ListView : public ScrollView {
  public:
    static std::shared_ptr<ListView> create(Size size = {}, Direction direction = Direction::Vertical);
    using Node::add;
    void add(const NodePtr& child, int) override { append(child); }
    void append(const NodePtr& item) { insert(count(), item); }
    void insert(int index, const NodePtr& item);
    void removeAllChildren(bool cleanUp = true) override;
    NodePtr item(int index) const; // null if there is no such item
    int count() const { return static_cast<int>(items.size()); }
    void setGap(double gap);
    // Places the items again. Needed only after scaling an item: the list notices other changes by itself.
    void relayout();
    void setDirection(Direction direction) override;
    void setSize(Size size) override;
    // A vertical list fades out at its lower edge, like every ScrollView, a horizontal one at its right edge.
    // Returns the width of the fading strip at the right as x, or the height of the one below as y.
    Vec2 fadeWidths() const override;
    NodePtr cloneSelf() const override;

  protected:
    void contentChanged(Node& child) override;

  private:
    std::vector<NodePtr> items;
    double gap = 0;
};

class PageView : public ScrollView {
  public:
    static std::shared_ptr<PageView> create(Size size = {});
    using Node::add;
    void add(const NodePtr& child, int) override { append(child); }
    void append(const NodePtr& page);
    void removeAllChildren(bool cleanUp = true) override;
    int count() const { return static_cast<int>(pages.size()); }
    int page() const { return current; } // the new page even while the view is still scrolling to it
    void scrollToPage(int index);        // without an animation if the view isn't in the running scene
    // Sets how far the player must drag to turn the page, in percent of the view's width.
    void setTurnShare(double percentOfWidth);
    // Sets the function that is called each time the view has come to rest on a page.
    void onTurn(std::function<void(int page)> function) { turned = std::move(function); }
    void setSize(Size size) override;
    NodePtr cloneSelf() const override;

  protected:
    void fingerLifted(Vec2 moved) override;
    void settled() override;
    void innerMoved() override; // puts the pages back in their places if other code has moved them
    void contentChanged(Node& child) override;

  private:
    void relayout();
    std::vector<NodePtr> pages;
    std::function<void(int)> turned;
    int current = 0;
    double turnShare = 50;
};

// A list of rows with equal heights, for long lists: it creates nodes only for the visible rows. When a row
// leaves the view, its node is reused for another row.
class RowList : public ScrollView {
  public:
    struct Rows {
        double height = 0;
        int count = 0;
        std::function<NodePtr(int index)> make; // creates the node of a row, e.g. as a clone of a template
        // Shows the contents of the row `index` in a node, which may have shown another row before.
        std::function<void(Node& row, int index)> fill;
        // Needed only if `make` creates different nodes for different rows, such as for own and others' chat
        // messages. Returns a number for the kind of the row: its node is reused only for rows of the same
        // kind.
        std::function<int(int index)> kind = {};
    };
    RowList();
    // Creates a list with the position and size of `place`, a node of the layout, and shows it in front of
    // that node.
    static std::shared_ptr<RowList> create(Node& place);
    void setRows(Rows rows);  // rebuilds the list and shows its first row
    void setCount(int count); // sets the number of rows, refills the list and shows its first row
    void refill();            // refills the visible rows without scrolling
    void scrollToEnd();

  protected:
    void innerMoved() override;

  private:
    int kindOf(int index) const;
    void arrange();
    void showRows();
    void showRow(int index);
    void fillRow(int index, const NodePtr& node);
    void putAside(int index);
    Rows rows;
    struct Shown;
    std::shared_ptr<Shown> shown;
};
