#include "core/Callback.h"
#include "engine/Views.h"

struct RowList::Shown {
    std::vector<NodePtr> rows;
};

std::shared_ptr<RowList> RowList::create(Node& place) {
    auto list = std::make_shared<RowList>();
    list->shown = std::make_shared<Shown>();
    list->setAnchor(place.anchor());
    list->setSize(place.size());
    list->setPosition(place.position());
    if (Node* parent = place.parent()) parent->add(list, place.z());
    return list;
}

void RowList::setRows(Rows wanted) {
    rows = std::move(wanted);
    refill();
    jumpToTop();
}

void RowList::setCount(int count) {
    rows.count = count;
    refill();
}

void RowList::refill() {
    clear();
    shown->rows.clear();
    setInnerSize({size().width, rows.height * rows.count});
    arrange();
}

void RowList::arrange() {
    for (int i = 0; i < rows.count; ++i) {
        const NodePtr row = rows.make ? rows.make(i) : nullptr;
        if (!row) continue;
        row->setAnchor({0, 0});
        row->setPosition(0, innerSize().height - rows.height * (i + 1));
        add(row, 0);
        shown->rows.push_back(row);
        guarded(rows.fill, *row, i);
    }
}

void RowList::scrollToEnd() { jumpToBottom(); }
