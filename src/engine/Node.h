// The scene graph. A node has a place, a look, children, a name, a tag and a small map of values; derived
// classes draw something. A tree can be built before it is added to the running scene; animations that are
// started on it wait until then.
#pragma once
#include "core/Value.h"
#include "engine/Types.h"
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

class Action;
class Motions;
class Node;
class Painter;
class TouchListener;
using NodePtr = std::shared_ptr<Node>;
using ActionPtr = std::shared_ptr<Action>;

struct NodeCountsState {
    int living = 0, running = 0;
};
inline NodeCountsState NodeCounts;

// The kinds of animations, in the order in which they are advanced in each frame.
enum class AnimationPhase {
    Updates, // functions set with Node::onFrame()
    Actions,
    Layouts, // keyframe animations of layouts (LayoutPlayer)
    Figures, // animated characters (Figure) and vector animations
    RealTime // what moves even while the engine is paused, such as scrolling lists and pressed buttons
};
// An animation of a node. It is advanced once a frame while its node is in the running scene and not paused.
class Animated {
  public:
    virtual ~Animated() = default;
    // Advances the animation. Returns false when it has ended. `seconds` is scheduler time, which can be
    // paused and scaled; only animations in the phase AnimationPhase::RealTime get real time.
    virtual bool advance(Node& node, double seconds) = 0;
    // Called if the animation is removed before its end, perhaps during its own advance(). Must undo
    // temporary changes, such as a tint, and must not call callbacks.
    virtual void dropped(Node&) {}
};

// A colour effect on everything that a node draws, but not on its children.
enum class ProgramType { Normal = 0, Gray = 1, BlendGreen = 2, Translucent = 3, BlendRed = 4 };
enum class BlendFactor { Zero, One, SourceAlpha, OneMinusSourceAlpha };

class Node : public std::enable_shared_from_this<Node> {
  public:
    Node();
    virtual ~Node();
    Node(const Node&) = delete;
    Node& operator=(const Node&) = delete;

    // --- the tree. Children may be added and removed while a loop runs over children().

    // Adds the child, and takes it from its old parent; the child's animations go on. Scroll views add it to
    // their inner area.
    virtual void add(const NodePtr& child, int z);
    void add(const NodePtr& child) { add(child, child ? child->z() : 0); }
    // Removes the node from its parent. With `cleanUp`, the actions, delayed calls and layout animations of
    // the whole subtree end, without calling their callbacks; otherwise they go on when the node is added
    // again. Its properties, event handlers, touch listeners and other animations stay in both cases.
    void remove(bool cleanUp = true); // does nothing without a parent
    virtual void removeAllChildren(bool cleanUp = true);
    Node* parent() const { return parentNode; }
    // Returns the children in drawing order: by z, then by time of adding. Scroll views return the children
    // of their inner area.
    virtual const std::vector<NodePtr>& children() const;
    // Searches all nodes below this one, depth first in drawing order; null if none has the name. See also
    // ui() in Layout.h.
    NodePtr find(std::string_view name) const;
    // Calls `each` for this node and all nodes below it, depth first.
    void visit(const std::function<void(Node&)>& each);
    NodePtr self() { return shared_from_this(); }
    bool running() const { return isRunning; } // is the node part of the running scene?

    // --- z-order
    int z() const { return zOrder; }
    void setZ(int z);
    int globalZ() const { return zGlobal; }
    void setGlobalZ(int z); // above 0: the subtree is drawn after all nodes with a global z of 0

    // --- place. `position` is where the node's anchor lies in the parent's coordinates. The anchor is a
    // share of the node's size: {0, 0} is its lower-left corner, {1, 1} the upper-right one.
    Vec2 position() const { return pos; }
    void setPosition(Vec2 position);
    void setPosition(double x, double y) { setPosition({x, y}); }
    void setX(double x) { setPosition({x, pos.y}); }
    void setY(double y) { setPosition({pos.x, y}); }
    Size size() const { return ownSize; }
    virtual void setSize(Size size);
    Rect box() const { return {0, 0, ownSize.width, ownSize.height}; } // in its own coordinates
    Vec2 anchor() const { return anchorShare; }
    void setAnchor(Vec2 anchor);
    double scaleX() const { return scales.x; }
    double scaleY() const { return scales.y; }
    void setScale(double both) { setScale(both, both); }
    virtual void setScale(double x, double y); // a negative x mirrors
    // On a screen with other proportions than the design, a layer's width and height are scaled by different
    // factors (squeezeTo), which would distort the nodes in it. `squeeze` tells how a node in such a layer is
    // scaled, in addition to its own scale. Set it before adding the node: later changes aren't noticed.
    //   Both    by the same factors as the layer, so its shape changes
    //   Evenly  keeps its shape: both axes get the smaller factor
    //   Not     keeps its shape and size
    //   Lines   like Both, but on screens narrower than the design both axes get the width's factor. This
    //           leaves space, which scroll views and lists fill with more cells
    //   Amply   keeps its shape, and covers as much of the screen's area as in the design: for characters
    enum class Squeeze { Both, Evenly, Not, Lines, Amply } squeeze = Squeeze::Both;
    // Fits a layer to the screen's proportions: scales its width by `shares.x` and its height by `shares.y`.
    // How the nodes in it are scaled, also those added later, depends on their `squeeze`.
    void squeezeTo(Vec2 shares);
    double rotation() const { return rotationDegrees; }
    void setRotation(double degrees); // clockwise

    // --- look
    bool visible() const { return shown; }
    // A hidden subtree gets no touches; its animations go on.
    virtual void setVisible(bool visible);
    int opacity() const { return alpha; } // 0 to 255; when drawn, multiplied by its parents' opacity
    virtual void setOpacity(int opacity);
    Color color() const { return tint; } // tints this node only
    virtual void setColor(Color color);
    void setProgram(ProgramType program) { colorProgram = program; }
    ProgramType program() const { return colorProgram; }

    // --- coordinates. World coordinates are those of the screen in design units: the design has 1136 x 640.
    const Affine& toParent() const;
    // Like toParent(), but without the zoom of a pressed button, so that a list doesn't move its other items
    // when one is pressed.
    Affine toParentWithoutZoom() const;
    Affine toWorld() const;     // from this node's own coordinates
    Vec2 worldPosition() const; // position() in world coordinates
    Rect worldRect() const;
    Vec2 fromWorld(Vec2 point) const; // into this node's own coordinates
    bool visibleInTree() const;       // neither the node nor an ancestor is hidden

    // --- movement
    ActionPtr run(ActionPtr action, int tag = 0); // first stops the action with this tag, unless it is 0
    void stopAction(const ActionPtr& action);
    void stopActions(int tag);
    // Stops all actions and delayed calls, without calling their callbacks. An action may call this.
    void stopActions();
    int actionCount() const;
    bool runsAction(int tag) const;
    // Calls the function once after this time; 0: in the next frame. Removing the node cancels the call.
    ActionPtr delay(double seconds, std::function<void()> function);
    // Sets the function that is called in every frame while the node is in the running scene. It replaces the
    // previous one; an empty function ends the calls.
    void onFrame(std::function<void(double seconds)> function);
    // Pauses all animations of this node, but not those of its children. Pauses don't add up: a single
    // setPaused(false) ends them.
    void setPaused(bool paused);
    bool paused() const { return isPaused; }
    // Starts an animation, which is first advanced in the next frame.
    void animate(AnimationPhase phase, std::shared_ptr<Animated> animated);
    void dropAnimated(const std::shared_ptr<Animated>& animated);
    bool animates(const Animated& animated) const; // false from the moment it ended or was dropped

    // --- events, called when the node enters or leaves the running scene. Parents enter first and exit last.
    std::function<void()> onEnter, onEnterFinished, onExit;

    std::string name;
    int tag = -1;
    Value::Map values;

    // --- for derived classes
    virtual void draw(Painter&) {} // in its own coordinates; its children are drawn on top
    // True: the children are clipped to the node's box.
    virtual bool clips() const { return false; }
    // Only with clips(): how wide the content fades out at the right edge (x) and at the lower one (y).
    virtual Vec2 fadeWidths() const { return {}; }
    virtual NodePtr cloneSelf() const;                      // without children; see cloneTree in Layout.h
    virtual bool multipliesOpacity() const { return true; } // false: children don't fade with this node

    // Scales a pressed widget, in addition to its scale: scaleX() and scaleY() don't change.
    void setZoom(double factor);
    double zoom() const { return zoomFactor; }

  protected:
    virtual void entered() {}
    virtual void exited() {}
    virtual void childChanged(Node& /*child*/) {} // the child was removed, shown, hidden or resized
    virtual void squeezeChanged() {}
    // A node that keeps its shape (see Squeeze) leaves space beside it on screens with other proportions than
    // the design. Returns the factor by which the node could grow into this space: scroll views show more
    // cells there, labels longer lines.
    double possibleHeightFactor() const;
    double possibleWidthFactor() const;
    void copyPropertiesTo(Node& copy) const;
    bool cornerPlaced = false; // true for layers: their position() is the lower-left corner, not the anchor

  private:
    friend class Director;
    friend class Motions;
    friend class TouchDispatcher;
    friend std::shared_ptr<TouchListener> addTouchListener(Node&, TouchListener);
    friend void removeTouchListener(Node&, const std::shared_ptr<TouchListener>&);
    friend Vec2 snapToButton(Vec2);
    template <class>
    friend class DrawOrder;
    // Returns the list of children, to change it. If a loop may be running over the list, replaces it with a
    // copy first, so that the loop isn't disturbed.
    std::vector<NodePtr>& changeableChildren();
    void insertByZ(const NodePtr& child);
    void takeOut(const NodePtr& child);
    // Called when the subtree enters the running scene, and when it leaves it.
    void start();
    void stop();
    void markStopped(std::vector<NodePtr>& childrenFirst);
    void cleanUp();
    // The factors by which this node's content is scaled to fit the screen's proportions; see Squeeze.
    Vec2 squeezeFactors() const;
    void setParentSqueeze(Vec2 shares);

    Node* parentNode = nullptr;
    std::shared_ptr<std::vector<NodePtr>> childList; // null while there are none
    // True if a caller of children() may still be looping over `childList`: then the list is copied before it
    // is changed.
    mutable bool isListShared = false;
    int zOrder = 0, zGlobal = 0;
    // Number of the add() call that added this node: children with the same z are drawn in this order.
    std::uint64_t insertionNumber = 0;
    int animationCount = 0;
    Vec2 pos{0, 0}, anchorShare{0.5, 0.5}, scales{1, 1};
    // The factors by which the parent's content is scaled to fit the screen's proportions: what
    // squeezeFactors() returns for the parent.
    Vec2 parentSqueeze{1, 1};
    std::optional<Vec2> ownSqueeze; // the factors set by squeezeTo(), if any
    Size ownSize;
    double rotationDegrees = 0, zoomFactor = 1;
    bool shown = true, isRunning = false, isPaused = false;
    int alpha = 255;
    Color tint;
    ProgramType colorProgram = ProgramType::Normal;
    mutable Affine matrix;
    mutable bool matrixDirty = true;
    std::vector<std::shared_ptr<TouchListener>> listeners;
};

// Removes a node from its parent and clears the pointer to it, which may be null already.
template <class T>
void removeNode(std::shared_ptr<T>& node) {
    if (node) node->remove();
    node = nullptr;
}

// A node of 1136 x 640. Its position is that of its lower-left corner, but it scales about its centre.
class Layer : public Node {
  public:
    Layer();
    NodePtr cloneSelf() const override;
};

// The root of a node tree. One scene at a time runs: the Director draws and animates it.
class Scene : public Layer {
  public:
    NodePtr cloneSelf() const override;
    // Seconds by which time advances in one frame at most, so that nothing jumps after a stall.
    double longestFrame = 0.25;
};
using ScenePtr = std::shared_ptr<Scene>;
