#include "core/Callback.h"
#include "engine/Views.h"
#include <cmath>
#include <map>

struct RowList::Shown {
    struct Row {
        int kind;
        NodePtr node;
    };
    std::map<int, Row> rows;           // by index
    std::multimap<int, NodePtr> spare; // by kind: rows that left the view, to be filled anew
    bool arranging = false, again = false;
};

RowList::RowList() : shown(std::make_shared<Shown>()) {}

std::shared_ptr<RowList> RowList::create(Node& place) {
    auto list = std::make_shared<RowList>();
    list->setAnchor(place.anchor());
    list->setSize(place.size());
    list->setScale(place.scaleX(), place.scaleY());
    list->setPosition(place.position());
    if (Node* parent = place.parent()) parent->add(list, place.z());
    return list;
}

void RowList::setRows(Rows wanted) {
    rows = std::move(wanted);
    shown->rows.clear();
    shown->spare.clear();
    clear();
    setCount(rows.count);
}

void RowList::setCount(int count) {
    rows.count = std::max(count, 0);
    const bool before = std::exchange(shown->arranging, true); // once, below
    setInnerSize({size().width, rows.height * rows.count});
    jumpToTop();
    shown->arranging = before;
    refill();
}

void RowList::refill() {
    const std::map<int, Shown::Row> before = shown->rows;
    for (const auto& [index, row] : before)
        if (index >= rows.count || kindOf(index) != row.kind)
            putAside(index);
        else
            fillRow(index, row.node);
    arrange();
}

void RowList::scrollToEnd() { jumpToBottom(); }
void RowList::innerMoved() { arrange(); }
int RowList::kindOf(int index) const {
    int kind = 0;
    if (rows.kind) guarded([&] { kind = rows.kind(index); });
    return kind;
}

void RowList::putAside(int index) {
    auto found = shown->rows.find(index);
    if (found == shown->rows.end()) return;
    const Shown::Row row = found->second;
    shown->rows.erase(found);
    row.node->remove();
    shown->spare.emplace(row.kind, row.node);
}

// A row's own functions may change the list: then it is arranged once more.
void RowList::arrange() {
    shown->again = shown->arranging;
    if (shown->arranging) return;
    shown->arranging = true;
    do {
        shown->again = false;
        showRows();
    } while (shown->again);
    shown->arranging = false;
}

void RowList::showRows() {
    if (rows.height <= 0) return;
    const double above = innerSize().height - size().height + innerOffset().y;
    const int first = std::max(0, static_cast<int>(std::floor(above / rows.height)));
    const int end = std::min(rows.count, static_cast<int>(std::ceil((above + size().height) / rows.height)));
    const std::map<int, Shown::Row> before = shown->rows;
    for (const auto& [index, row] : before)
        if (index < first || index >= end) putAside(index);
    for (int index = first; index < end && !shown->again; ++index)
        if (!shown->rows.contains(index)) showRow(index);
}

void RowList::showRow(int index) {
    const int kind = kindOf(index);
    NodePtr node;
    if (auto spare = shown->spare.find(kind); spare != shown->spare.end()) {
        node = spare->second;
        shown->spare.erase(spare);
    } else if (rows.make) {
        guarded([&] { node = rows.make(index); });
    }
    if (!node) return;
    shown->rows[index] = {kind, node};
    add(node, 0);
    fillRow(index, node);
}

void RowList::fillRow(int index, const NodePtr& node) {
    putAt(*node, {0, innerSize().height - rows.height * (index + 1)});
    const auto fill = rows.fill; // it may replace the rows
    guarded(fill, *node, index);
}
