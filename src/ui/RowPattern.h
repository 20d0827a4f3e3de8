// A long list whose rows look like one that the layout has. It lies in the place of another node; only the rows that
// can be seen exist.
//   ui.rows = RowPattern_Create(root, "ScrollView_1", "Panel_1", [](const WidgetPtr& row, int index) { ... });
//   layer->rows->setCount(12);   fills them anew, from the first one
#pragma once
#include "engine/Views.h"
#include <functional>

std::shared_ptr<RowList> RowPattern_Create(const NodePtr& root, std::string_view place,
                                           std::string_view pattern,
                                           std::function<void(const WidgetPtr& row, int index)> fill,
                                           double gap = 6);
