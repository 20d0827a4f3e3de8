// The scene graph. A node has a place, a look, children, a name, a tag and a small map of values; what it
// shows is drawn by classes derived from it. Trees can be built, filled and animated while they are detached:
// what is started there waits until the tree runs, that is, hangs in the running scene.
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

// Something that moves with its node: its function for every frame, an action, a layout player, a figure's
// animation, a gliding list. It is advanced once a frame in the order of these phases, only while its node
// runs and is not paused.
enum class AnimationPhase { Updates, Actions, Players, Figures, Glides };
class Animated {
  public:
    virtual ~Animated() = default;
    // Scheduler time, except in the last phase, which follows the frame's own time and goes on in an engine
    // pause. False ends it.
    virtual bool advance(Node& node, double seconds) = 0;
    // It was taken off before it ended, perhaps from inside its own advance: it gives back what it only lent
    // and calls nobody.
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

    // --- the tree. Walks over children survive any change made inside them.
    // A child of another parent moves, and nothing of it is dropped. Views put it into their inner area.
    virtual void add(const NodePtr& child, int z);
    void add(const NodePtr& child) { add(child, child ? child->z() : 0); }
    // With clean-up, actions, delayed calls and player runs of the whole subtree are dropped without calling
    // anything; handlers, listeners, figures and properties stay. Without it all of them wait and go on
    // later.
    void remove(bool cleanUp = true); // from its parent; without one nothing happens
    virtual void removeAllChildren(bool cleanUp = true);
    Node* parent() const { return up; }
    // In drawing order: by z, then by time of adding. A view answers those of its inner area.
    virtual const std::vector<NodePtr>& children() const;
    // Below this node, depth first in child order; see also ui() in Layout.h.
    NodePtr find(std::string_view name) const;
    void visit(const std::function<void(Node&)>& each); // this node and all below it, depth first
    NodePtr self() { return shared_from_this(); }
    bool running() const { return isRunning; }

    // --- order among siblings, and above everything
    int z() const { return zOrder; }
    void setZ(int z);
    int globalZ() const { return zGlobal; }
    void setGlobalZ(int z); // above 0: drawn with everything below it after all nodes of the normal order

    // --- place: the anchor (a share of the own size) lies on the position in the parent's content box
    Vec2 position() const { return pos; }
    void setPosition(Vec2 position);
    void setPosition(double x, double y) { setPosition({x, y}); }
    void setX(double x) { setPosition({x, pos.y}); }
    void setY(double y) { setPosition({pos.x, y}); }
    Size size() const { return own; }
    virtual void setSize(Size size);
    Rect box() const { return {0, 0, own.width, own.height}; } // what it takes up in its own space
    Vec2 anchor() const { return anchorShare; }
    void setAnchor(Vec2 anchor);
    double scaleX() const { return scales.x; }
    double scaleY() const { return scales.y; }
    void setScale(double both) { setScale(both, both); }
    virtual void setScale(double x, double y); // a negative x mirrors
    // Where a screen is narrower or wider than the design its layers are squeezed (Screen.h). What keeps its
    // shape is squeezed evenly, or not at all, from the moment it hangs in such a layer. The scale reads as
    // without all this. `Lines` is for what holds cells: they keep their shape where the screen is narrower, and a
    // scroll view grows, so that more lines are seen. `Amply` is even, too, and keeps its share of the screen's area:
    // for a figure that stands alone on a card.
    enum class Squeeze { Both, Evenly, Not, Lines, Amply } squeeze = Squeeze::Both;
    void squeezeTo(Vec2 shares); // this layer with all that it holds, now and later
    double rotation() const { return turned; }
    void setRotation(double degrees); // clockwise

    // --- look
    bool visible() const { return shown; }
    // Hides the subtree and takes its touches; everything in it goes on moving.
    virtual void setVisible(bool visible);
    int opacity() const { return alpha; } // 0 to 255, multiplied down the tree
    virtual void setOpacity(int opacity);
    Color color() const { return tint; } // tints this node only
    virtual void setColor(Color color);
    void setProgram(ProgramType program) { colors = program; }
    ProgramType program() const { return colors; }

    // --- spaces
    const Affine& toParent() const;
    Affine atRest() const;      // the same without the zoom of a pressed button: for what lies beside it
    Affine toWorld() const;     // into design units of the screen
    Vec2 worldPosition() const; // of the position, through the parent
    Rect worldRect() const;
    Vec2 fromWorld(Vec2 point) const; // into this node's own space
    bool visibleInTree() const;       // itself and all above it

    // --- movement
    ActionPtr run(ActionPtr action, int tag = 0); // a tag replaces the action that was started with it
    void stopAction(const ActionPtr& action);
    void stopActions(int tag);
    void stopActions(); // delayed calls too; calls nothing back, also from inside an own action
    int actionCount() const;
    bool runsAction(int tag) const;
    ActionPtr delay(double seconds,
                    std::function<void()> function); // dropped with the node; 0 fires in the next frame
    // Called in every frame while the node runs. It has one such function; an empty one takes it off.
    void onFrame(std::function<void(double seconds)> function);
    // This node's own actions, delayed calls, players and figure; children run on. A flag, not a counter.
    void setPaused(bool paused);
    bool paused() const { return isPaused; }
    void animate(AnimationPhase phase,
                 std::shared_ptr<Animated> animated); // first advanced in the next frame
    void dropAnimated(const std::shared_ptr<Animated>& animated);
    bool animates(const Animated& animated) const; // false from the moment it ended or was dropped

    // --- events. Parents enter first and exit last.
    std::function<void()> onEnter, onEnterFinished, onExit;

    std::string name;
    int tag = -1;
    Value::Map values;

    // --- for classes that show something
    virtual void draw(Painter&) {} // in its own space, below its children
    // Nodes that cut what their children show answer their own box here.
    virtual bool clips() const { return false; }
    // And over which width at their right edge, or which height at the lower one, it fades.
    virtual Vec2 fades() const { return {}; }
    virtual NodePtr cloneSelf() const;                      // without children; see cloneTree in Layout.h
    virtual bool multipliesOpacity() const { return true; } // false: children do not fade with it

    void setZoom(double factor); // on top of the scale, which reads as before: what is under the finger
    double zoom() const { return zoomed; }

  protected:
    virtual void entered() {}
    virtual void exited() {}
    virtual void childChanged(Node& /*child*/) {} // it left, was shown or hidden, or changed its size
    virtual void squeezeChanged() {}
    double heightened() const;
    double widened() const; // how much more room there is beside it, in its own units, than in the design
    void copyPropertiesTo(Node& copy) const;
    bool cornerPlaced = false; // layers: the position names the lower-left corner

  private:
    friend class Director;
    friend class Motions;
    friend class TouchDispatcher;
    friend std::shared_ptr<TouchListener> addTouchListener(Node&, TouchListener);
    friend void removeTouchListener(Node&, const std::shared_ptr<TouchListener>&);
    template <class>
    friend class DrawOrder;
    std::vector<NodePtr>& changeable(); // the children, after saving the list that somebody may be walking
    void place(const NodePtr& child);   // among its siblings
    void takeOut(const NodePtr& child);
    void start(); // the subtree runs from now on
    void stop();
    void markStopped(std::vector<NodePtr>& childrenFirst);
    void cleanUp();
    Vec2 squeezed() const; // what of the design's width and height is left to its children
    void hangIn(Vec2 shares);

    Node* up = nullptr;
    std::shared_ptr<std::vector<NodePtr>> below; // null while there are none
    mutable bool lent = false;                   // somebody may be walking over `below`
    int zOrder = 0, zGlobal = 0;
    std::uint64_t added = 0;
    int moving = 0; // how many things move with this node
    Vec2 pos{0, 0}, anchorShare{0.5, 0.5}, scales{1, 1};
    Vec2 squeezedAround{1, 1};
    std::optional<Vec2> squeezedHere; // a layer's own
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

// A node of 1136 x 640 whose position names its lower-left corner and that scales about its centre.
class Layer : public Node {
  public:
    Layer();
    NodePtr cloneSelf() const override;
};

// A scene is the root of what runs; see Director.h.
class Scene : public Layer {
  public:
    NodePtr cloneSelf() const override;
    double longestFrame = 0.25; // seconds of one frame that reach what moves: after a stall nothing leaps
};
using ScenePtr = std::shared_ptr<Scene>;
