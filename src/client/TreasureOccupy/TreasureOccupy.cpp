#include "client/TreasureOccupy/TreasureOccupy.h"
#include "client/Common/Screen.h"
#include "client/Common/StringEffect.h"
#include "client/Net/EntityClient.h"
#include "client/Player/TreasureOccupyPart.h"
#include "game/Scp/Scp.h"

namespace {
struct Choice {
    int node = 0, type = 1; // 0: none of the three
};
AccountState<Choice> choice;

struct Widgets {
    std::shared_ptr<Label> name;
    std::array<std::shared_ptr<CheckBox>, 3> boxes;
};
ScreenLayer<Widgets> layer;

void close() { UIManager_Hide("TreasureOccupy"); }

void showChoice() {
    for (int i = 0; i < 3; ++i) layer->boxes[static_cast<std::size_t>(i)]->setSelected(choice->type == i + 1);
}

void send() {
    if (choice->type == 0) return StringEffecf_FloatWord(4139);
    if (const auto player = getHero())
        player->getTreasureOccupyPart()->requestOccupyNode(choice->node, choice->type);
}

NodePtr TreasureOccupy_Load() {
    return layer.load(
        "Treasure/TreasureOccupy",
        [](Widgets& ui, const NodePtr& root) {
            ui.name = find<Label>(root, "Text_NodeName");
            for (int i = 0; i < 3; ++i) {
                const auto box = find<CheckBox>(root, "CheckBox_" + std::to_string(i + 1));
                box->onChange([i](bool selected) {
                    choice->type = selected ? i + 1 : 0;
                    showChoice();
                });
                ui.boxes[static_cast<std::size_t>(i)] = box;
            }
            onClick(root, "Button_OK", send);
            onClick(root, "Panel_BG", close);
        },
        DimBackdrop);
}

void TreasureOccupy_Show() {
    const CfgRow* row = GetEntry(cfg_occupy, choice->node);
    layer->name->setText(row ? row->getText("Name") : "");
    showChoice();
}
} // namespace

void TreasureOccupy_SetCurNodeIndex(int node) { *choice = {.node = node}; }

extern const ScreenCode Screen_TreasureOccupy{.load = TreasureOccupy_Load, .show = TreasureOccupy_Show};
