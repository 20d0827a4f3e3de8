#include "engine/HitTest.h"
#include "engine/Director.h"
#include "engine/DrawOrder.h"
#include "engine/Touch.h"
#include <algorithm>
#include <cmath>

bool covers(const Node& node, Vec2 point) {
    const Affine toWorld = node.toWorld();
    const bool flat = toWorld.a * toWorld.d == toWorld.b * toWorld.c;
    return !flat && node.box().contains(toWorld.inverse().apply(point));
}

static bool coversUnclipped(const Node& node, Vec2 point) {
    for (const Node* above = node.parent(); above; above = above->parent())
        if (above->clips() && !covers(*above, point)) return false;
    return covers(node, point);
}

namespace {
struct NodeCollector {
    std::vector<NodePtr> nodes;
    bool enter(Node& node, const Affine&, double) {
        nodes.push_back(node.self());
        return true;
    }
    void leave(Node&) {}
    void raise(Node&) {}
    void lower(Node&) {}
};
} // namespace

std::vector<NodePtr> frontToBack() {
    NodeCollector collector;
    if (ScenePtr scene = Director::get().runningScene()) DrawOrder(collector).visit(*scene);
    std::reverse(collector.nodes.begin(), collector.nodes.end());
    return std::move(collector.nodes);
}

NodePtr receiverAt(const NodePtr& node, Vec2 point) {
    auto target = dynamic_cast<const TouchTarget*>(node.get());
    if (!target || !target->takesTouch() || !coversUnclipped(*node, point)) return nullptr;
    for (Node* above = node->parent(); above; above = above->parent())
        if (auto view = dynamic_cast<const TouchTarget*>(above); view && view->isStoppedByTouch())
            return above->self();
    return node;
}

// Returns the point of the node that is nearest to `point`. It lies slightly inside the node, so that covers()
// is true for it.
static Vec2 nearestPointOn(const Node& node, Vec2 point) {
    const Affine toWorld = node.toWorld();
    const Vec2 local = toWorld.inverse().apply(point);
    const Size size = node.size();
    const double marginX = std::min(0.5, size.width / 2), marginY = std::min(0.5, size.height / 2);
    return toWorld.apply({std::clamp(local.x, marginX, size.width - marginX),
                          std::clamp(local.y, marginY, size.height - marginY)});
}

Vec2 snapToButton(Vec2 point) {
    constexpr double reach = 12, // design units
        // Widgets that fill more than this share of the screen count as background, even if a tap on them has
        // an effect: a touch on them can be moved to a button, but none is moved to them.
        largestButton = 0.35;
    double nearest = reach;
    Vec2 snappedPoint = point;
    for (const NodePtr& node : frontToBack()) {
        if (!node->running() || !node->visibleInTree()) continue;
        for (const TouchListenerPtr& listener : node->listeners)
            if (listener->swallow && listener->wantsTouchAt(point)) return snappedPoint;
        const auto target = dynamic_cast<const TouchTarget*>(node.get());
        if (!target || !target->takesTouch()) continue;
        const double area = node->size().width * node->size().height;
        const bool isButton = target->hasTapEffect() && area <= largestButton * DesignWidth * DesignHeight;
        if (coversUnclipped(*node, point)) return isButton ? point : snappedPoint;
        if (!isButton) continue;
        const Vec2 candidate = nearestPointOn(*node, point);
        const double distance = std::hypot(candidate.x - point.x, candidate.y - point.y);
        if (distance >= nearest || !coversUnclipped(*node, candidate)) continue;
        nearest = distance;
        snappedPoint = candidate;
    }
    return snappedPoint;
}
