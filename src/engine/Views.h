// Views that are larger inside than outside: scroll, list and page views, and the list that reuses its rows.
#pragma once
#include "engine/Widgets.h"
#include <vector>

enum class ViewEvent {
    Scrolling,
    Top,
    Bottom,
    Left,
    Right,
    BounceTop,
    BounceBottom,
    BounceLeft,
    BounceRight
};
enum class Direction { Vertical, Horizontal, Both };

// Children added to it live in the inner area, whose origin is its lower left.
class ScrollView : public Panel {
  public:
    static std::shared_ptr<ScrollView> create(Size size = {}, Direction direction = Direction::Vertical);
    virtual void setDirection(Direction direction);
    Direction direction() const { return way; }
    void setBounce(bool on) { bounces = on; }
    // Never smaller than the view. Keeps the distance to the top and to the left.
    void setInnerSize(Size size);
    Size innerSize() const;
    // Vertically from -(inner height - view height) at the top to 0 at the bottom.
    Vec2 innerOffset() const;
    Node& inner() { return *area; }
    const Node& inner() const { return *area; }
    using Node::add;
    void add(const NodePtr& child, int z) override; // into the inner area
    const std::vector<NodePtr>& children() const override { return area->children(); }
    void clear() { removeAllChildren(); }
    void removeAllChildren(bool cleanUp = true) override; // empties the inner area only

    // At once, also in the frame in which content was added; reports nothing.
    void jumpToTop();
    void jumpToBottom();
    void jumpToLeft();
    void jumpToRight();
    void jumpToPercent(double percent);                   // 0 is top or left
    void scrollToPercent(double percent, double seconds); // slows down; reports scrolling, then the edge
    void scrollTo(Vec2 innerOffset, double seconds);
    void onEvent(std::function<void(ScrollView&, ViewEvent)> function) { listener = std::move(function); }

    bool clips() const override { return true; }
    Vec2 fades() const override; // as long as there is more below
    bool takesDrag(Vec2 sinceStart) const override;
    bool catchesTouch() const override;
    void touched(TouchPhase phase, const Touch& touch) override;
    void setSize(Size size) override;
    NodePtr cloneSelf() const override;

  protected:
    ScrollView();
    void copyViewTo(ScrollView& copy) const;
    void moveInner(Vec2 offset); // at once, within the edges, without a report
    bool resting() const;
    virtual void innerMoved() {}                    // whatever moved it
    virtual void letGo(Vec2 moved);                 // a finger that had moved or stopped it by so much
    virtual void settled() {}                       // after a glide or a timed scroll
    virtual void contentChanged(Node& /*child*/) {} // of the inner area; see Node::childChanged
    void entered() override;
    void squeezeChanged() override;
    static Rect boxOf(const Node& node); // the upright box that it takes up in its parent
    static void putAt(Node& node, Vec2 lowerLeft);

  private:
    struct Area;
    struct Mover;
    bool advance(double seconds);
    Vec2 offsetAt(double percent) const;
    void place();
    void reportMoves();
    void report(ViewEvent event);
    void drag(const Touch& touch);

    std::shared_ptr<Node> area;
    std::shared_ptr<Mover> mover;
    Direction way = Direction::Vertical;
    bool bounces = true;
    double grown = 1; // to fill its place; see Node::squeeze
    std::function<void(ScrollView&, ViewEvent)> listener;
};

// Places its items itself; places and inner size are right at once after each change.
class ListView : public ScrollView {
  public:
    static std::shared_ptr<ListView> create(Size size = {}, Direction direction = Direction::Vertical);
    using Node::add;
    void add(const NodePtr& child, int) override { append(child); }
    void append(const NodePtr& item) { insert(count(), item); }
    void insert(int index, const NodePtr& item);
    void removeAllChildren(bool cleanUp = true) override;
    NodePtr item(int index) const; // null outside
    int count() const { return static_cast<int>(items.size()); }
    void setGap(double gap);
    void relayout(); // after an item changed its scale; all else it sees by itself
    void setDirection(Direction direction) override;
    void setSize(Size size) override;
    Vec2 fades() const override; // to the right as well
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
    int page() const { return current; }      // reads as the target right after scrollToPage
    void scrollToPage(int index);             // jumps while the view does not run
    void setTurnShare(double percentOfWidth); // a longer drag turns the page
    // Once, when it has settled.
    void onTurn(std::function<void(int page)> function) { turned = std::move(function); }
    void setSize(Size size) override;
    NodePtr cloneSelf() const override;

  protected:
    void letGo(Vec2 moved) override;
    void settled() override;
    void innerMoved() override; // its builder may have placed a page anywhere
    void contentChanged(Node& child) override;

  private:
    void relayout();
    std::vector<NodePtr> pages;
    std::function<void(int)> turned;
    int current = 0;
    double turnShare = 50;
};

// Only visible rows exist; a reused row is filled anew.
class RowList : public ScrollView {
  public:
    struct Rows {
        double height = 0;
        int count = 0;
        std::function<NodePtr(int index)> make; // a new row, e.g. a clone of a template
        std::function<void(Node& row, int index)> fill;
        std::function<int(int index)> kind = {}; // rows of different kinds are not exchanged
    };
    RowList();
    // In the place and size of a node of the layout, on top of it.
    static std::shared_ptr<RowList> create(Node& place);
    void setRows(Rows rows);  // builds it anew, from the first row
    void setCount(int count); // refills it from the first row
    void refill();            // what shows, where it is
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
