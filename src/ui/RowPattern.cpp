#include "ui/RowPattern.h"
#include "ui/Screen.h"

std::shared_ptr<RowList> RowPattern_Create(const NodePtr& root, std::string_view place,
                                           std::string_view pattern,
                                           std::function<void(const WidgetPtr& row, int index)> fill,
                                           double gap) {
    const NodePtr patternNode = find(root, pattern);
    const auto list = RowList::create(*find(root, place));
    patternNode->remove();
    list->setRows(
        {.height = patternNode->size().height + gap,
         .count = 0,
         .make = [patternNode](int) { return cloneTree(*patternNode); },
         .fill = [fill = std::move(fill)](
                     Node& row, int index) { fill(std::static_pointer_cast<Widget>(row.self()), index); }});
    return list;
}
