// Writes texts and numbers on labels, and makes them fit into their place. Also centres labels and icons that
// stand side by side.
#pragma once
#include "engine/Node.h"
#include <initializer_list>
#include <string_view>

// Writes on a Label or a PictureLabel. Does nothing if `label` is null.
void writeText(const NodePtr& label, std::string_view text);
// Writes a text on a label. If it is too long, cuts it and ends it with "…". A label with a fixed area has as
// many lines as fit into the area; any other label has one line, which must fit into the label's parent.
void writeToFit(const NodePtr& label, std::string_view text);
void writeCount(const NodePtr& label, int count); // scales the label down if the number is too wide
// Places the nodes side by side, centred on the x coordinate `middle`.
void centerInRow(double middle, std::initializer_list<NodePtr> parts, double gap = 6);
