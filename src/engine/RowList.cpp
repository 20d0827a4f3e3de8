#include "core/Callback.h"
#include "engine/Views.h"
#include <cmath>
#include <map>

struct RowList::Shown {
    struct Row {
        int kind;
        NodePtr node;
    };
    std::map<int, Row> rows;          // by index
    std::multimap<int, NodePtr> pool; // by kind: nodes of rows that have left the view, for reuse
    bool isArranging = false, needsRepeat = false;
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
    shown->pool.clear();
    clear();
    setCount(rows.count);
}

void RowList::setCount(int count) {
    rows.count = std::max(count, 0);
    // Keeps setInnerSize() and jumpToTop() from arranging the rows: refill() does it once, at the end.
    const bool wasArranging = std::exchange(shown->isArranging, true);
    setInnerSize({size().width, rows.height * rows.count});
    jumpToTop();
    shown->isArranging = wasArranging;
    refill();
}

void RowList::refill() {
    const std::map<int, Shown::Row> oldRows = shown->rows;
    for (const auto& [index, row] : oldRows)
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
    shown->pool.emplace(row.kind, row.node);
}

// Adds nodes for the rows that are visible now, and removes the others. Repeats this if a callback of the
// list has changed the list meanwhile.
void RowList::arrange() {
    shown->needsRepeat = shown->isArranging;
    if (shown->isArranging) return;
    shown->isArranging = true;
    do {
        shown->needsRepeat = false;
        showRows();
    } while (shown->needsRepeat);
    shown->isArranging = false;
}

void RowList::showRows() {
    if (rows.height <= 0) return;
    const double hiddenAbove = innerSize().height - size().height + innerOffset().y;
    const int first = std::max(0, static_cast<int>(std::floor(hiddenAbove / rows.height)));
    const int end =
        std::min(rows.count, static_cast<int>(std::ceil((hiddenAbove + size().height) / rows.height)));
    const std::map<int, Shown::Row> oldRows = shown->rows;
    for (const auto& [index, row] : oldRows)
        if (index < first || index >= end) putAside(index);
    for (int index = first; index < end && !shown->needsRepeat; ++index)
        if (!shown->rows.contains(index)) showRow(index);
}

void RowList::showRow(int index) {
    const int kind = kindOf(index);
    NodePtr node;
    if (auto reused = shown->pool.find(kind); reused != shown->pool.end()) {
        node = reused->second;
        shown->pool.erase(reused);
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
    guardedCopy(rows.fill, *node, index);
}
