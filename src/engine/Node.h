// The scene graph. A node has a place, a look, children, a name, a tag and a small map of values; derived
// classes draw something. Trees can be built, filled and animated while they are detached: their animations
// wait until the tree runs, that is, until it is part of the running scene.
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

// An animation of a node: its function for every frame, an action, a layout player, a figure's animation or a
// scrolling list. Each is advanced once a frame, phase by phase, while its node runs and is not paused.
enum class AnimationPhase { Updates, Actions, Players, Figures, Glides };
class Animated {
  public:
    virtual ~Animated() = default;
    // `seconds` is scheduler time, but in the phase Glides real time, which also passes while the engine is
    // paused. Returns false when the animation has ended.
    virtual bool advance(Node& node, double seconds) = 0;
    // The animation was removed before its end, perhaps during its own advance(). Must undo temporary
    // changes, such as a tint, and must not call callbacks.
    virtual void dropped(Node&) {}
};

enum class ProgramType { Normal = 0, Gray = 1, BlendGreen = 2, Translucent = 3, BlendRed = 4 };
enum class BlendFactor {
    Zero,
    One,
    SourceAlpha,
    OneMinusSourceAlpha,
    SourceColor,
    OneMinusSourceColor,
    DestinationColor
};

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
    // cleanUp: drops the actions, delayed calls and layout players of the whole subtree without calling their
    // callbacks; handlers, listeners, figures and properties stay. Without cleanUp nothing is dropped: the
    // actions and layout players go on when the node is added again.
    void remove(bool cleanUp = true); // does nothing without a parent
    virtual void removeAllChildren(bool cleanUp = true);
    Node* parent() const { return up; }
    // In drawing order: by z, then by time of adding. Scroll views return the children of their inner area.
    virtual const std::vector<NodePtr>& children() const;
    // Searches all nodes below this one, depth first in drawing order; null if none has the name. See also
    // ui() in Layout.h.
    NodePtr find(std::string_view name) const;
    void visit(const std::function<void(Node&)>& each); // calls it for this node and all below, depth first
    NodePtr self() { return shared_from_this(); }
    bool running() const { return isRunning; }

    // --- z-order
    int z() const { return zOrder; }
    void setZ(int z);
    int globalZ() const { return zGlobal; }
    void setGlobalZ(int z); // above 0: the subtree is drawn after all nodes with a global z of 0

    // --- place. The node's anchor, a share of its size, lies at `position` in the parent's coordinates.
    Vec2 position() const { return pos; }
    void setPosition(Vec2 position);
    void setPosition(double x, double y) { setPosition({x, y}); }
    void setX(double x) { setPosition({x, pos.y}); }
    void setY(double y) { setPosition({pos.x, y}); }
    Size size() const { return own; }
    virtual void setSize(Size size);
    Rect box() const { return {0, 0, own.width, own.height}; } // in its own coordinates
    Vec2 anchor() const { return anchorShare; }
    void setAnchor(Vec2 anchor);
    double scaleX() const { return scales.x; }
    double scaleY() const { return scales.y; }
    void setScale(double both) { setScale(both, both); }
    virtual void setScale(double x, double y); // a negative x mirrors
    // If the screen has other proportions than the design, a layer's width and height are scaled by different
    // factors: the layer is squeezed (Screen.h). How a node in such a layer is scaled, in addition to its own
    // scale:
    //   Both    by the same factors as the layer, so its shape changes
    //   Evenly  keeps its shape, and gets small enough for its place
    //   Not     keeps its shape and size
    //   Lines   for lists: on narrower screens cells keep their shape, and a scroll view shows more of them
    //   Amply   keeps its shape and its share of the screen's area: for a figure alone on a card
    enum class Squeeze { Both, Evenly, Not, Lines, Amply } squeeze = Squeeze::Both;
    void squeezeTo(Vec2 shares); // sets the factors for this layer and all its nodes, also later ones
    double rotation() const { return turned; }
    void setRotation(double degrees); // clockwise

    // --- look
    bool visible() const { return shown; }
    // A hidden subtree gets no touches; its animations go on.
    virtual void setVisible(bool visible);
    int opacity() const { return alpha; } // 0 to 255, multiplied down the tree
    virtual void setOpacity(int opacity);
    Color color() const { return tint; } // tints this node only
    virtual void setColor(Color color);
    void setProgram(ProgramType program) { colors = program; }
    ProgramType program() const { return colors; }

    // --- coordinates
    const Affine& toParent() const;
    Affine toParentWithoutZoom() const; // leaves out the zoom of a pressed button, to place its neighbours
    Affine toWorld() const;             // into design units of the screen
    Vec2 worldPosition() const;         // position() in design units of the screen
    Rect worldRect() const;
    Vec2 fromWorld(Vec2 point) const; // into this node's own coordinates
    bool visibleInTree() const;       // neither the node nor an ancestor is hidden

    // --- movement
    ActionPtr run(ActionPtr action, int tag = 0); // first stops the action with this tag, unless it is 0
    void stopAction(const ActionPtr& action);
    void stopActions(int tag);
    void stopActions(); // all actions and delayed calls, without callbacks; an action may call this
    int actionCount() const;
    bool runsAction(int tag) const;
    // Calls the function once after this time; 0: in the next frame. The call is dropped with the node.
    ActionPtr delay(double seconds, std::function<void()> function);
    // Sets the one function that is called in every frame while the node runs; an empty one ends that.
    void onFrame(std::function<void(double seconds)> function);
    // Pauses all animations of this node, but not those of its children. A flag, not a counter.
    void setPaused(bool paused);
    bool paused() const { return isPaused; }
    // Starts an animation, which is first advanced in the next frame.
    void animate(AnimationPhase phase, std::shared_ptr<Animated> animated);
    void dropAnimated(const std::shared_ptr<Animated>& animated);
    bool animates(const Animated& animated) const; // false from the moment it ended or was dropped

    // --- events. Parents enter first and exit last.
    std::function<void()> onEnter, onEnterFinished, onExit;

    std::string name;
    int tag = -1;
    Value::Map values;

    // --- for derived classes
    virtual void draw(Painter&) {} // in its own coordinates; its children are drawn on top
    // True: the children are clipped to the node's box.
    virtual bool clips() const { return false; }
    // Only with clips(): how wide the content fades out at the right edge (x) and at the lower one (y).
    virtual Vec2 fades() const { return {}; }
    virtual NodePtr cloneSelf() const;                      // without children; see cloneTree in Layout.h
    virtual bool multipliesOpacity() const { return true; } // false: children do not fade with it

    void setZoom(double factor); // for pressed widgets: multiplies the scale, but scaleX() stays
    double zoom() const { return zoomed; }

  protected:
    virtual void entered() {}
    virtual void exited() {}
    virtual void childChanged(Node& /*child*/) {} // the child was removed, shown, hidden or resized
    virtual void squeezeChanged() {}
    // For a node that isn't squeezed like its layer (see Squeeze): the factor by which its place is higher or
    // wider than in the design, measured in the node's own units.
    double heightened() const;
    double widened() const;
    void copyPropertiesTo(Node& copy) const;
    bool cornerPlaced = false; // layers: the position is that of the lower-left corner

  private:
    friend class Director;
    friend class Motions;
    friend class TouchDispatcher;
    friend std::shared_ptr<TouchListener> addTouchListener(Node&, TouchListener);
    friend void removeTouchListener(Node&, const std::shared_ptr<TouchListener>&);
    template <class>
    friend class DrawOrder;
    std::vector<NodePtr>& changeable(); // the children; copies the list if a loop may run over it
    void place(const NodePtr& child);   // inserts it by z-order
    void takeOut(const NodePtr& child);
    void start(); // the subtree runs from now on
    void stop();
    void markStopped(std::vector<NodePtr>& childrenFirst);
    void cleanUp();
    Vec2 squeezed() const; // the factors for its children's width and height; see Squeeze
    void setParentSqueeze(Vec2 shares);

    Node* up = nullptr;
    std::shared_ptr<std::vector<NodePtr>> below; // null while there are none
    mutable bool lent = false;                   // a loop may run over `below`
    int zOrder = 0, zGlobal = 0;
    std::uint64_t added = 0; // grows with each call of add(): the order of children with the same z
    int moving = 0;          // number of its animations
    Vec2 pos{0, 0}, anchorShare{0.5, 0.5}, scales{1, 1};
    Vec2 parentSqueeze{1, 1};         // the parent's squeezed()
    std::optional<Vec2> squeezedHere; // set by squeezeTo()
    Size own;
    double turned = 0, zoomed = 1;
    bool shown = true, isRunning = false, isPaused = false;
    int alpha = 255;
    Color tint;
    ProgramType colors = ProgramType::Normal;
    mutable Affine matrix;
    mutable bool matrixDirty = true;
    std::vector<std::shared_ptr<TouchListener>> listeners;
};

// A node of 1136 x 640. Its position is that of its lower-left corner, but it scales about its centre.
class Layer : public Node {
  public:
    Layer();
    NodePtr cloneSelf() const override;
};

// The root of a tree that can run; see Director.h.
class Scene : public Layer {
  public:
    NodePtr cloneSelf() const override;
    // Seconds by which time advances in one frame at most, so that nothing jumps after a stall.
    double longestFrame = 0.25;
};
using ScenePtr = std::shared_ptr<Scene>;
