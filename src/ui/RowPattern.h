// A long list whose rows are copies of a node in the layout. The list takes the place of another node. Only
// the visible rows exist.
//   ui.rows = RowPattern_Create(root, "ScrollView_1", "Panel_1", [](const WidgetPtr& row, int index) { ... });
//   layer->rows->setCount(12);   fills the list anew, from the first row
#pragma once
#include "engine/Views.h"
#include <functional>

std::shared_ptr<RowList> RowPattern_Create(const NodePtr& root, std::string_view place,
                                           std::string_view pattern,
                                           std::function<void(const WidgetPtr& row, int index)> fill,
                                           double gap = 6);
