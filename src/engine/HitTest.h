// Finds the nodes under a finger, and the button just beside it. Used by the TouchDispatcher.
#pragma once
#include "engine/Node.h"

bool covers(const Node& node, Vec2 point); // is the point inside the node's box?
// Returns the nodes of the running scene that aren't hidden, in the order in which a touch is offered to them.
std::vector<NodePtr> frontToBack();
// Returns the node that gets a touch on `node`: usually the node itself. If it is in a view that is scrolling
// fast, returns the view, because the touch stops the scrolling. Returns null if the node takes no touch at
// this point.
NodePtr receiverAt(const NodePtr& node, Vec2 point);
// Moves a touch on the background to the nearest button within 12 design units, because a thumb is wider than
// many buttons. Ignores buttons behind a panel, a row or anything else that takes touches at this point.
Vec2 snapToButton(Vec2 point);
