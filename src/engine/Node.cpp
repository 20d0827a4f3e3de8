/*
 * Keeps the tree of nodes with their places and looks, and hands their animations to the
 * Director's Motions. A parent owns its children through a list sorted by z and then by the time
 * of adding, while a child points back with a plain pointer. Callbacks can change the tree in the
 * middle of a loop, so loops that call them run over a list that later changes leave alone.
 * Setters only mark the matrix as dirty, and toParent() calculates it when it is next needed.
 */
#include "engine/Node.h"
#include "core/Callback.h"
#include "engine/Action.h"
#include "engine/Director.h"
#include "engine/Motions.h"
#include <cmath>
#include <numbers>

Node::Node() { ++NodeCounts.living; }

Node::~Node() {
    --NodeCounts.living;
    // Motions refers to nodes by plain pointers, so no entry of this node may remain.
    if (animationCount > 0) Director::get().motions().forget(*this);
    if (childList)
        for (const NodePtr& child : *childList)
            if (child->parentNode == this) child->parentNode = nullptr;
}

// --- the tree

// For loops over a node's own children, call it as Node::children(): scroll views override it.
const std::vector<NodePtr>& Node::children() const {
    static const std::vector<NodePtr> none;
    if (!childList) return none;
    // Marks the list as handed out: changeableChildren() then works on a copy, so a loop over this
    // list may add or remove children. The old list is kept until the frame ends; the reference
    // must not be used longer.
    isListShared = true;
    return *childList;
}

std::vector<NodePtr>& Node::changeableChildren() {
    if (!childList)
        childList = std::make_shared<std::vector<NodePtr>>();
    else if (isListShared) {
        Director::get().keepUntilFrameEnd(childList);
        childList = std::make_shared<std::vector<NodePtr>>(*childList);
    }
    isListShared = false;
    return *childList;
}

// Needs a sorted list and the child's final z. Among equals, the order of adding decides: if the
// second of three children goes from z 5 back to 0, it lands between the other two.
void Node::insertByZ(const NodePtr& child) {
    auto& list = changeableChildren();
    auto drawnBefore = [](const NodePtr& a, const NodePtr& b) {
        return a->zOrder != b->zOrder ? a->zOrder < b->zOrder : a->insertionNumber < b->insertionNumber;
    };
    list.insert(std::upper_bound(list.begin(), list.end(), child, drawnBefore), child);
}

void Node::takeOut(const NodePtr& child) {
    auto& list = changeableChildren();
    list.erase(std::find(list.begin(), list.end(), child));
}

void Node::add(const NodePtr& given, int z) {
    const NodePtr child = given; // a copy: `given` may refer into the old parent's list, which changes
    if (!child) return;
    for (const Node* above = this; above; above = above->parentNode)
        if (above == child.get()) return reportError("a node cannot hang below itself: " + name);
    Node* const oldParent = child->parentNode;
    if (oldParent) oldParent->takeOut(child);
    static std::uint64_t adds = 0;
    // A new number puts the child after all others of the same z, even if it was in this parent
    // before.
    child->insertionNumber = ++adds;
    child->zOrder = z;
    child->parentNode = this;
    insertByZ(child);
    child->setParentSqueeze(squeezeFactors());
    if (oldParent && oldParent != this) oldParent->childChanged(*child);
    // A move between two running parents causes neither a stop nor a start, and animations go on,
    // since nothing here cleans up.
    if (child->isRunning && !isRunning) child->stop();
    if (!child->isRunning && isRunning) child->start();
}

void Node::remove(bool cleansUp) {
    if (!parentNode) return;
    // The parent's list may hold the last reference, and callbacks follow, so the node is kept
    // alive through them.
    const NodePtr node = self();
    Director::get().keepUntilFrameEnd(node);
    Node* const oldParent = std::exchange(parentNode, nullptr);
    oldParent->takeOut(node);
    oldParent->childChanged(*this);
    // Comes before stop(), so an action's dropped() is called before exited() and onExit.
    if (cleansUp) cleanUp();
    if (isRunning) stop();
}

void Node::removeAllChildren(bool cleansUp) {
    for (const NodePtr& child : Node::children())
        if (child->parentNode == this) child->remove(cleansUp);
}

void Node::start() {
    // A node starts before its children. Its callbacks may stop it or move children away, hence
    // the repeated tests; a child that they add is already running when the loop reaches it.
    isRunning = true;
    ++NodeCounts.running;
    guarded([this] { entered(); });
    guardedCopy(onEnter);
    if (isRunning) guardedCopy(onEnterFinished);
    for (const NodePtr& child : Node::children())
        if (isRunning && child->parentNode == this && !child->isRunning) child->start();
}

void Node::stop() {
    // The whole subtree is marked as stopped before the first callback, so none of them meets a
    // half-stopped tree. Children come before their parents, and `stopped` keeps the nodes alive.
    std::vector<NodePtr> stopped;
    markStopped(stopped);
    for (const NodePtr& node : stopped) {
        guarded([&] { node->exited(); });
        guardedCopy(node->onExit);
    }
}

void Node::markStopped(std::vector<NodePtr>& childrenFirst) {
    isRunning = false;
    --NodeCounts.running;
    if (childList)
        for (const NodePtr& child : *childList)
            if (child->isRunning) child->markStopped(childrenFirst);
    childrenFirst.push_back(self());
}

void Node::cleanUp() {
    // Functions set by onFrame() and animations of the phases Figures and RealTime stay. They rest
    // while the node is outside the running scene and go on if it returns.
    Motions& motions = Director::get().motions();
    motions.dropAll(AnimationPhase::Actions, *this);
    motions.dropAll(AnimationPhase::Layouts, *this);
    for (const NodePtr& child : Node::children()) child->cleanUp();
}

NodePtr Node::find(std::string_view wanted) const {
    if (!childList) return nullptr;
    for (const NodePtr& child : *childList) {
        if (child->name == wanted) return child;
        if (NodePtr found = child->find(wanted)) return found;
    }
    return nullptr;
}

void Node::visit(const std::function<void(Node&)>& each) {
    each(*this);
    for (const NodePtr& child : Node::children()) child->visit(each);
}

void Node::setZ(int z) {
    if (z == zOrder) return;
    if (!parentNode) {
        zOrder = z;
        return;
    }
    // The z may change only while the node is out of the list, whose order insertByZ() relies on.
    // `node` keeps it alive meanwhile.
    const NodePtr node = self();
    parentNode->takeOut(node);
    zOrder = z;
    parentNode->insertByZ(node);
}

void Node::setGlobalZ(int z) { zGlobal = z; }

// --- place and look

void Node::setPosition(Vec2 position) {
    pos = position;
    matrixDirty = true;
}

void Node::setSize(Size size) {
    if (size == ownSize) return;
    ownSize = size;
    matrixDirty = true;
    if (parentNode) parentNode->childChanged(*this);
}

void Node::setAnchor(Vec2 anchor) {
    anchorShare = anchor;
    matrixDirty = true;
}

void Node::setScale(double x, double y) {
    scales = {x, y};
    matrixDirty = true;
}

void Node::setZoom(double factor) {
    zoomFactor = factor;
    matrixDirty = true;
}

Vec2 Node::squeezeFactors() const {
    // Factors set by squeezeTo() override the rest. With {0.4, 0.9} from the parent, Both keeps
    // them, Lines gives {0.4, 0.4}, Not gives 1 in both directions, Amply the geometric mean 0.6,
    // and what remains the smaller 0.4.
    if (ownSqueeze) return *ownSqueeze;
    const Vec2 factors = parentSqueeze;
    if (squeeze == Squeeze::Both) return factors;
    if (squeeze == Squeeze::Lines) return {factors.x, std::min(factors.x, factors.y)};
    const double evenFactor = squeeze == Squeeze::Not     ? 1
                              : squeeze == Squeeze::Amply ? std::sqrt(factors.x * factors.y)
                                                          : std::min(factors.x, factors.y);
    return {evenFactor, evenFactor};
}

double Node::possibleWidthFactor() const { return parentSqueeze.x / squeezeFactors().x; }
double Node::possibleHeightFactor() const { return parentSqueeze.y / squeezeFactors().y; }

// Fixes the factors whatever the parent's are. Later changes from above go no further than this
// node, as its children then get the same values again.
void Node::squeezeTo(Vec2 shares) {
    ownSqueeze = shares;
    matrixDirty = true;
    if (childList)
        for (const NodePtr& child : *childList) child->setParentSqueeze(shares);
}

void Node::setParentSqueeze(Vec2 shares) {
    if (shares == parentSqueeze) return;
    parentSqueeze = shares;
    matrixDirty = true;
    squeezeChanged();
    if (childList)
        for (const NodePtr& child : *childList) child->setParentSqueeze(squeezeFactors());
    // A node that keeps its shape now takes up another share of its parent, which may be a list.
    if (squeeze != Squeeze::Both && parentNode) parentNode->childChanged(*this);
}

void Node::setRotation(double degrees) {
    rotationDegrees = degrees;
    matrixDirty = true;
}

void Node::setVisible(bool visible) {
    if (visible == shown) return;
    shown = visible;
    if (parentNode) parentNode->childChanged(*this);
}

void Node::setOpacity(int opacity) { alpha = std::clamp(opacity, 0, 255); }
void Node::setColor(Color color) { tint = color; }

// --- coordinates

const Affine& Node::toParent() const {
    if (!matrixDirty) return matrix;
    matrixDirty = false;
    const Vec2 pivot = anchorShare * Vec2{ownSize.width, ownSize.height};
    const double angle = rotationDegrees * std::numbers::pi / 180;
    const double cosine = rotationDegrees == 0 ? 1 : std::cos(angle),
                 sine = rotationDegrees == 0 ? 0 : std::sin(angle);
    // `factor` adapts the node to the screen's proportions (see Squeeze).
    const Vec2 inner = squeezeFactors(), factor{inner.x / parentSqueeze.x, inner.y / parentSqueeze.y};
    // Dividing by parentSqueeze leaves only the difference from the parent: with {0.5, 0.8} and
    // Squeeze::Not, the factor {2, 1.25} undoes what the nodes above apply.
    matrix = {cosine * scales.x * factor.x, -sine * scales.x * factor.y, // scales, rotates, applies `factor`
              sine * scales.y * factor.x,   cosine * scales.y * factor.y, 0, 0};
    // Puts the anchor at `pos`: a plain node of 100 x 50 with the anchor {0.5, 0.5} at {200, 100}
    // has its corner at {150, 75}. With cornerPlaced the corner itself is at {200, 100}, but the
    // node still turns about its anchor.
    const Vec2 shift = pos - matrix.apply(pivot) + (cornerPlaced ? pivot : Vec2{0, 0});
    matrix.tx = shift.x;
    matrix.ty = shift.y;
    if (zoomFactor != 1) { // scales the node about its centre
        // The shift keeps the centre in place: zoomed by 1.2, a width of 100 reaches from -10 to
        // 110.
        const double x = ownSize.width / 2 * (1 - zoomFactor), y = ownSize.height / 2 * (1 - zoomFactor);
        matrix = matrix.after({zoomFactor, 0, 0, zoomFactor, x, y});
    }
    return matrix;
}

Affine Node::toParentWithoutZoom() const {
    if (zoomFactor == 1) return toParent();
    // Takes the zoom back about the same centre instead of calculating the matrix anew; this needs
    // a zoomFactor other than 0.
    const double unzoom = 1 / zoomFactor;
    return toParent().after(
        {unzoom, 0, 0, unzoom, ownSize.width / 2 * (1 - unzoom), ownSize.height / 2 * (1 - unzoom)});
}

Affine Node::toWorld() const {
    Affine transform = toParent();
    for (const Node* above = parentNode; above; above = above->parentNode)
        transform = above->toParent().after(transform);
    return transform;
}

Vec2 Node::worldPosition() const { return parentNode ? parentNode->toWorld().apply(pos) : pos; }
Rect Node::worldRect() const { return toWorld().bounds({0, 0, ownSize.width, ownSize.height}); }
Vec2 Node::fromWorld(Vec2 point) const { return toWorld().inverse().apply(point); }

bool Node::visibleInTree() const {
    for (const Node* node = this; node; node = node->parentNode)
        if (!node->shown) return false;
    return true;
}

// --- movement

ActionPtr Node::run(ActionPtr action, int newTag) {
    if (!action) return nullptr;
    // Tag 0 means untagged: such actions run side by side, while with another tag the new action
    // replaces the old one.
    if (newTag != 0) stopActions(newTag);
    action->rewind();
    Director::get().motions().add(AnimationPhase::Actions, *this, action, newTag);
    return action;
}

void Node::stopAction(const ActionPtr& action) { dropAnimated(action); }

void Node::stopActions(int ofTag) {
    Director::get().motions().drop(AnimationPhase::Actions, *this,
                                   [=](const Motions::Entry& entry) { return entry.tag == ofTag; });
}

void Node::stopActions() { Director::get().motions().dropAll(AnimationPhase::Actions, *this); }

int Node::actionCount() const {
    return Director::get().motions().count(AnimationPhase::Actions, *this, [](auto&) { return true; });
}

bool Node::runsAction(int withTag) const {
    return Director::get().motions().count(AnimationPhase::Actions, *this,
                                           [&](auto& entry) { return entry.tag == withTag; }) > 0;
}

ActionPtr Node::delay(double seconds, std::function<void()> function) {
    return run(act::sequence({act::delay(seconds), act::call(std::move(function))}));
}

namespace {
struct FrameFunction : Animated {
    std::function<void(double)> function;
    bool advance(Node&, double seconds) override {
        guarded(function, seconds);
        return true;
    }
};
} // namespace

void Node::onFrame(std::function<void(double)> function) {
    Motions& motions = Director::get().motions();
    // A node has one such function at most. It may replace itself while it runs, as drop() keeps
    // the old one alive until the frame ends.
    motions.dropAll(AnimationPhase::Updates, *this);
    if (!function) return;
    auto frameFunction = std::make_shared<FrameFunction>();
    frameFunction->function = std::move(function);
    motions.add(AnimationPhase::Updates, *this, std::move(frameFunction));
}

void Node::setPaused(bool paused) { isPaused = paused; }

// Has to list every phase, or dropAnimated() and animates() would miss animations.
static constexpr AnimationPhase allPhases[] = {AnimationPhase::Updates, AnimationPhase::Actions,
                                               AnimationPhase::Layouts, AnimationPhase::Figures,
                                               AnimationPhase::RealTime};

void Node::animate(AnimationPhase phase, std::shared_ptr<Animated> animated) {
    Motions& motions = Director::get().motions();
    // Without this, an animation started again would advance twice a frame. Since it goes on, its
    // dropped() is not called.
    motions.drop(
        phase, *this, [&](auto& entry) { return entry.animation == animated; }, false);
    motions.add(phase, *this, std::move(animated));
}

void Node::dropAnimated(const std::shared_ptr<Animated>& animated) {
    for (AnimationPhase phase : allPhases)
        Director::get().motions().drop(phase, *this,
                                       [&](auto& entry) { return entry.animation == animated; });
}

bool Node::animates(const Animated& animated) const {
    auto same = [&](auto& entry) { return entry.animation.get() == &animated; };
    for (AnimationPhase phase : allPhases)
        if (Director::get().motions().count(phase, *this, same) > 0) return true;
    return false;
}

// --- copies

void Node::copyPropertiesTo(Node& copy) const {
    // Writes the fields directly, so no parent is told, and marks the matrix itself. Children,
    // animations and callbacks are not copied; a new property that copies should share has to be
    // added here.
    copy.name = name;
    copy.tag = tag;
    copy.zOrder = zOrder;
    copy.zGlobal = zGlobal;
    copy.pos = pos;
    copy.anchorShare = anchorShare;
    copy.scales = scales;
    copy.squeeze = squeeze;
    copy.ownSize = ownSize;
    copy.rotationDegrees = rotationDegrees;
    copy.shown = shown;
    copy.alpha = alpha;
    copy.tint = tint;
    copy.colorProgram = colorProgram;
    copy.matrixDirty = true;
}

NodePtr Node::cloneSelf() const {
    auto copy = std::make_shared<Node>();
    copyPropertiesTo(*copy);
    return copy;
}

Layer::Layer() {
    // copyPropertiesTo() leaves this out; a cloned Layer gets it from this constructor.
    cornerPlaced = true;
    setSize({DesignWidth, DesignHeight});
}

NodePtr Layer::cloneSelf() const {
    auto copy = std::make_shared<Layer>();
    copyPropertiesTo(*copy);
    return copy;
}

NodePtr Scene::cloneSelf() const {
    auto copy = std::make_shared<Scene>();
    copyPropertiesTo(*copy);
    return copy;
}
