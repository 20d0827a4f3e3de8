// Visits the nodes of a tree in the order in which they are drawn: each node, then its children by z.
// Subtrees with a global z above 0 come after everything else, in ascending order. Touches are offered to the
// nodes in the opposite order.
#pragma once
#include "engine/Node.h"
#include <algorithm>
#include <vector>

// Calls functions of `Visitor` for each node that isn't hidden, in drawing order:
//   bool enter(Node&, const Affine& toScreen, double opacityAbove): returns false to skip the node's children
//   void leave(Node&): called after the node's children, unless they were skipped
//   void raise(Node&), lower(Node&): called before and after a subtree with a global z above 0. It is visited
//     after everything else, not between enter() and leave() of its parent: a visitor that clips must set the
//     parents' clips again
template <class Visitor>
class DrawOrder {
  public:
    explicit DrawOrder(Visitor& theVisitor) : visitor(theVisitor) {}
    void visit(Node& root) {
        walk(root, Affine{}, 1);
        while (!raised.empty()) {
            auto lowest =
                std::min_element(raised.begin(), raised.end(), [](const Raised& a, const Raised& b) {
                    return a.node->zGlobal < b.node->zGlobal;
                });
            const Raised next = *lowest;
            raised.erase(lowest);
            level = next.node->zGlobal;
            visitor.raise(*next.node);
            walk(*next.node, next.parentToScreen, next.opacity);
            visitor.lower(*next.node);
        }
    }

  private:
    struct Raised {
        Node* node;
        Affine parentToScreen;
        double opacity;
    };

    void walk(Node& node, const Affine& parentToScreen, double opacity) {
        if (!node.shown) return;
        if (node.zGlobal > level) {
            raised.push_back({&node, parentToScreen, opacity});
            return;
        }
        const Affine toScreen = parentToScreen.after(node.toParent());
        if (!visitor.enter(node, toScreen, opacity)) return;
        if (node.childList) {
            const double opacityBelow = node.multipliesOpacity() ? opacity * node.alpha / 255 : opacity;
            for (const NodePtr& child : *node.childList) walk(*child, toScreen, opacityBelow);
        }
        visitor.leave(node);
    }

    Visitor& visitor;
    std::vector<Raised> raised;
    int level = 0;
};
