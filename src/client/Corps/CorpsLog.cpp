#include "client/Corps/CorpsLog.h"
#include "core/Clock.h"
#include "ui/LabelText.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include <algorithm>

namespace {
// A row of the log: the heading of a day, or an event.
struct Row {
    std::int64_t day = 0;     // when the day begins; set only in a heading
    CorpsLogEntry entry = {}; // in a heading its Event is 0
};
struct CorpsLogState {
    std::vector<Row> rows;
};
AccountState<CorpsLogState> CorpsLog;

struct Widgets {
    NodePtr none;
    std::shared_ptr<RowList> rows;
};
ScreenLayer<Widgets> layer;

int isHeading(int index) { return CorpsLog->rows[index].entry.Event == 0; }

void fillRow(Node& node, int index) {
    const NodePtr row = node.self();
    const auto& [day, entry] = CorpsLog->rows[index];
    if (entry.Event == 0) {
        const Calendar date = Calendar::of(day);
        writeText(find(row, "text_month"), std::to_string(date.month));
        writeText(find(row, "text_day"), std::to_string(date.day));
        return centerInRow(row->size().width / 2,
                           {find(row, "text_month"), find(row, "text_of_month"), find(row, "text_day"),
                            find(row, "text_of_day")},
                           1);
    }
    constexpr int firstEvent = 4053;
    writeText(find(row, "text_time"), timeText("%H:%M", entry.Time));
    writeToFit(find(row, "text_name"), entry.ActorName);
    const NodePtr name = find(row, "text_name"), event = find(row, "text_event");
    event->setX(name->parent()->position().x - name->parent()->size().width / 2 + name->size().width + 8);
    writeText(event, StringEffect_GetText(firstEvent + entry.Event - 1));
}

NodePtr CorpsLog_Load() {
    return layer.load(
        "Corps/CorpsLog",
        [](Widgets& ui, const NodePtr& root) {
            ui.none = find(root, "panel_none");
            const NodePtr day = find(root, "panel_day"), line = find(root, "panel_line");
            ui.rows = RowList::create(*find(root, "panel_rows"));
            day->remove();
            line->remove();
            ui.rows->setRows({.height = line->size().height,
                              .count = 0,
                              .make = [=](int index) { return cloneTree(isHeading(index) ? *day : *line); },
                              .fill = fillRow,
                              .kind = isHeading});
        },
        DuskBackdrop);
}

void CorpsLog_Show() {
    const int count = static_cast<int>(CorpsLog->rows.size());
    layer->none->setVisible(count == 0);
    layer->rows->setVisible(count != 0);
    layer->rows->setCount(count);
}
} // namespace

void CorpsLog_SetCorpsLogInfo(std::vector<CorpsLogEntry> entries) {
    constexpr int kinds = 9;
    std::erase_if(entries, [](const CorpsLogEntry& entry) { return entry.Event < 1 || entry.Event > kinds; });
    std::ranges::stable_sort(entries, std::greater(), &CorpsLogEntry::Time);
    CorpsLog->rows.clear();
    std::int64_t day = -1;
    for (CorpsLogEntry& entry : entries) {
        if (const std::int64_t entryDay = startOfDay(entry.Time); entryDay != day)
            CorpsLog->rows.push_back({day = entryDay});
        CorpsLog->rows.push_back({0, std::move(entry)});
    }
    if (layer) layer->rows->setCount(0); // removes the old rows; CorpsLog_Show() adds the new ones
}

extern const ScreenCode Screen_CorpsLog{
    .load = CorpsLog_Load, .show = CorpsLog_Show, .closesOnOutsideTap = true};
