// The guild's island with its houses. So far, only the hall opens a screen; the other houses show a message.
#include "client/Home/MoneyShare.h"
#include "player/CorpsPart.h"
#include "player/EntityClient.h"
#include "ui/LabelText.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
struct Widgets {
    NodePtr name;
};
ScreenLayer<Widgets> layer;

NodePtr Corps2_Load() {
    return layer.load("Corps/Corps2", [](Widgets& ui, const NodePtr& root) {
        ui.name = find(root, "text_name");
        onClick(root, "button_back", [] { UIManager_Hide("Corps2"); });
        onClick(root, "panel_house1", [] {
            UIManager_Show("CorpsHall");
            // The server doesn't report when another player joins or gets a new position: updates the hall.
            getHero()->getCorpsPart()->requestInitialData();
        });
        for (const char* house :
             {"panel_house2", "panel_house3", "panel_house4", "panel_house5", "panel_house6"})
            onClick(root, house, [] { StringEffecf_FloatWord(4051); });
        MoneyShare_Create("Corps2", root);
    });
}

void Corps2_Show() {
    UIManager_LoadLayer("CorpsHall");
    writeToFit(layer->name, getHero()->getCorpsPart()->getOwnCorpsName());
    MoneyShare_SetData("Corps2");
}
} // namespace

extern const ScreenCode Screen_Corps2{.load = Corps2_Load, .show = Corps2_Show};
