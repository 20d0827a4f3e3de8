// The box that lists the guild members whose heroes occupy places on the map of the territory. For each
// member it shows how many places he holds in peace, and how many are invaded.
#include "client/Occupy/CorpsNodeInfo.h"
#include "engine/Theme.h"
#include "player/EntityClient.h"
#include "player/OccupyPart.h"
#include "ui/HeroHead.h"
#include "ui/LabelText.h"
#include "ui/RowPattern.h"
#include "ui/Screen.h"
#include <algorithm>

namespace {
struct Row {
    std::int64_t actorId = 0;
    std::int64_t holding = 0, // how many places this guild member's heroes occupy without being attacked
        invaded = 0;          // how many of his places an enemy has invaded
};

struct Widgets {
    NodePtr emptyHint;
    std::shared_ptr<RowList> members;
    std::vector<Row> rows;
};
ScreenLayer<Widgets> layer;

void fillRow(const WidgetPtr& cell, int index) {
    const Row& row = layer->rows[index];
    if (const OccupyMemberInfo* member = getHero()->getOccupyPart()->getMemberInfo(row.actorId)) {
        HeroHead_SetPicture(find(cell, "Image_Face"), member->PortraitId);
        writeText(find(cell, "Text_Level"), "LV." + std::to_string(member->Level));
        writeToFit(find(cell, "Text_Name"), member->ActorName);
    }
    writeText(find(cell, "Text_Node1"), std::to_string(row.holding));
    writeText(find(cell, "Text_Node2"), std::to_string(row.invaded));
    find<Label>(cell, "Text_Node2")->setTextColor(Theme_Color(row.invaded > 0 ? "bad" : "lamp"));
    onClick(cell, "Button_Enter", [actor = row.actorId] {
        CorpsNodeInfo_SetCurInfoOwnerAndIndex(actor, 1);
        UIManager_Show("CorpsNodeInfo");
    });
}

// Returns a list row for each guild member whose heroes occupy a place.
std::vector<Row> memberRows() {
    std::vector<Row> rows;
    for (const auto& [actor, records] : getHero()->getOccupyPart()->getCorpsOccupyInfo()) {
        const auto count = [&records = records](int state) {
            return std::ranges::count(records, state, &OccupyRecord::State);
        };
        const Row row{actor, count(HoldState_Holding), count(HoldState_Invaded)};
        if (row.holding + row.invaded > 0) rows.push_back(row);
    }
    return rows;
}

void OccupyCorps_Show() {
    layer->rows = memberRows();
    layer->emptyHint->setVisible(layer->rows.empty());
    layer->members->setVisible(!layer->rows.empty());
    layer->members->setCount(static_cast<int>(layer->rows.size()));
}

void close() { UIManager_Hide("OccupyCorps"); }

NodePtr OccupyCorps_Load() {
    return layer.load(
        "Occupy/OccupyCorps",
        [](Widgets& ui, const NodePtr& root) {
            ui.emptyHint = find(root, "Panel_None");
            ui.members = RowPattern_Create(root, "ListView_Member", "Panel_Member", fillRow);
            onClick(root, "Button_Close", close);
            onClick(root, "Panel_BG", close);
        },
        DuskBackdrop);
}
} // namespace
extern const ScreenCode Screen_OccupyCorps{.load = OccupyCorps_Load, .show = OccupyCorps_Show};
