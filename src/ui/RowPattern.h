// Creates a long list in place of a node of the layout. Its rows are copies of another node, and only the
// visible rows exist. In this example the nodes are ScrollView_1 and Panel_1, and `rows` is a member of the
// screen's Widgets (Screen.h):
//   ui.rows = RowPattern_Create(root, "ScrollView_1", "Panel_1", [](const WidgetPtr& row, int index) {...});
//   layer->rows->setCount(12);   fills the list anew, from the first row
#pragma once
#include "engine/Views.h"
#include <functional>

std::shared_ptr<RowList> RowPattern_Create(const NodePtr& root, std::string_view place,
                                           std::string_view pattern,
                                           std::function<void(const WidgetPtr& row, int index)> fill,
                                           double gap = 6);
