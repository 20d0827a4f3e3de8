#include "client/TreasureOccupy/TreasureOccupy.h"
#include "client/Occupy/DurationBoxes.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include "player/TreasureOccupyPart.h"
#include "ui/LabelText.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
struct Choice {
    int node = 0,  // the island's number, from 1
        type = 1;  // the chosen duration of the occupation, 1 to 3; 0: none
    int state = 0; // the island's state when the box opened
};
AccountState<Choice> choice;

struct Widgets {
    NodePtr root;
    std::shared_ptr<Label> name;
    std::shared_ptr<Image> place;
    DurationBoxes boxes;
};
ScreenLayer<Widgets> layer;

void close() { UIManager_Hide("TreasureOccupy"); }

void choose(int type) {
    choice->type = type;
    layer->boxes.show(type);
}

void send() {
    if (choice->type == 0) return StringEffecf_FloatWord(4139);
    getHero()->getTreasureOccupyPart()->requestOccupyNode(choice->node, choice->type);
}

NodePtr TreasureOccupy_Load() {
    return layer.load(
        "Treasure/TreasureOccupy",
        [](Widgets& ui, const NodePtr& root) {
            ui.root = root;
            ui.name = find<Label>(root, "Text_NodeName");
            ui.place = find<Image>(root, "Image_Node");
            ui.boxes.bind(root, choose);
            onClick(root, "Button_OK", send);
            for (const char* way : {"Panel_BG", "button_close"}) onClick(root, way, close);
        },
        DuskBackdrop);
}

int stateNow() { return getHero()->getTreasureOccupyPart()->getOccupyInfoByNodeId(choice->node).state; }

void TreasureOccupy_Show() {
    choice->state = stateNow();
    const CfgRow* row = GetEntry(cfg_occupy, choice->node);
    layer->name->setText(row ? row->getText("Name") : "");
    layer->place->setPicture("Treasure/icon_earth_" + std::to_string(choice->node));
    for (int type = 1; type <= 3; ++type)
        for (const ItemCount& gain : Occupation{.type = type}.rewards(choice->node)) {
            const char* label = gain.id == GoodsId_Gold      ? "Text_Gold"
                                : gain.id == GoodsId_Diamond ? "Text_Diamond"
                                                             : "Text_Exp";
            writeText(find(layer->root, label + std::to_string(type)), std::to_string(gain.count));
        }
    layer->boxes.show(choice->type);
}
} // namespace

void TreasureOccupy_SetCurNodeIndex(int node) { *choice = {.node = node}; }

void TreasureOccupy_Refresh() {
    if (stateNow() != choice->state) close();
}

extern const ScreenCode Screen_TreasureOccupy{.load = TreasureOccupy_Load, .show = TreasureOccupy_Show};
