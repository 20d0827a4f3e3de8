// The screen with the trials (special fights) of the whole week. Today's trial is highlighted, and only this
// one can be opened.
#include "client/Home/MoneyShare.h"
#include "client/Virtrial/Virtrial.h"
#include "ui/Screen.h"
#include "ui/SkeletonManager.h"

namespace {
struct Widgets {
    NodePtr root;
    HeroFigures heroes;
};
ScreenLayer<Widgets> layer;

NodePtr VirtrialPlan_Load() {
    return layer.load("Virtrial/VirtrialPlan", [](Widgets& ui, const NodePtr& root) {
        ui.root = root;
        MoneyShare_Create("VirtrialPlan", root);
        ui.heroes.bind(root, "node_hero", 3);
        onClick(root, "btn_close", [] { UIManager_Hide("VirtrialPlan"); });
        for (int i = 0; i < 3; ++i)
            onClick(root, "image" + std::to_string(i + 1), [i] { Virtrial_Open(VirtrialKinds[i].kind); });
    });
}

void VirtrialPlan_Show() {
    MoneyShare_SetData("VirtrialPlan");
    Virtrial_ShowHeroes(layer->root, layer->heroes, VirtrialKinds);
    for (int i = 0; i < 3; ++i) {
        const bool lit = VirtrialKinds[i].kind == Virtrial_GetToday();
        const std::string number = std::to_string(i + 1), state = lit ? "_on" : "_off";
        const auto base = find<Image>(layer->root, "image" + number);
        base->setPicture("Virtrial/bg_active_base" + state);
        base->setTouch(lit);
        find<Image>(layer->root, "img_stand" + number)->setPicture("Virtrial/stand" + state);
        find<Image>(layer->root, "img_frame" + number)
            ->setPicture(lit ? "Virtrial/bg_active_title_on" : "Virtrial/bg_active_tiltle_off");
        find<Image>(layer->root, "img_name" + number)->setPicture(VirtrialKinds[i].title + state);
        const FigurePtr figure = layer->heroes.figure(i);
        if (!figure) continue;
        figure->setColor(lit ? Color{255, 255, 255} : Color{150, 150, 190});
        figure->setFigure(figure->name); // resets the figure, which stops its animation
        if (lit)
            SkeletonManager_SetAnimation(*figure, "idle", true);
        else
            figure->hide("glory."); // the light behind the figure
    }
}
} // namespace

extern const ScreenCode Screen_VirtrialPlan{.load = VirtrialPlan_Load, .show = VirtrialPlan_Show};
