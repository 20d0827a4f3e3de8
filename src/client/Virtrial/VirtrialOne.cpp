// The screen that shows today's trial (a special fight), with a button to the plan of the week.
#include "client/Home/MoneyShare.h"
#include "client/Virtrial/Virtrial.h"
#include "player/EntityClient.h"
#include "player/VirtrialPart.h"
#include "ui/Screen.h"

namespace {
struct Widgets {
    NodePtr root;
    HeroFigures hero;
    int curType = 0; // the kind of trial on the screen; after midnight it may still be yesterday's
};
ScreenLayer<Widgets> layer;

NodePtr VirtrialOne_Load() {
    return layer.load("Virtrial/VirtrialOne", [](Widgets& ui, const NodePtr& root) {
        ui.root = root;
        MoneyShare_Create("VirtrialOne", root);
        ui.hero.bind(root, "node_hero", 1);
        onClick(root, "btn_close", [] { UIManager_Hide("VirtrialOne"); });
        onClick(root, "btn_plan", [] { UIManager_Show("VirtrialPlan"); });
        for (const char* way : {"image", "btn_enter"})
            onClick(root, way, [] {
                if (layer->curType != 0) Virtrial_Open(layer->curType);
            });
    });
}

// Switches to the screen with all trials. Called if more than one trial is open today: on Sunday all of them
// are. Does nothing if the server has not sent the weekday yet.
void showAllTrials() {
    if (getHero()->getVirtrialPart()->getCurWeek() == 0) return;
    UIManager_Hide("VirtrialOne");
    UIManager_Show("VirtrialAll");
}

void VirtrialOne_Show() {
    MoneyShare_SetData("VirtrialOne");
    const VirtrialKind* kind = Virtrial_Find(Virtrial_GetToday());
    if (!kind) return showAllTrials();
    layer->curType = kind->kind;
    Virtrial_ShowHeroes(layer->root, layer->hero, {kind, 1});
    find<Image>(layer->root, "img_name")->setPicture(std::string(kind->title) + "_on");
    Virtrial_ShowRules(layer->root, *kind);
}
} // namespace

extern const ScreenCode Screen_VirtrialOne{.load = VirtrialOne_Load, .show = VirtrialOne_Show};
