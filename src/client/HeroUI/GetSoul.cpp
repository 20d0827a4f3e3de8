#include "client/HeroUI/GetSoul.h"
#include "client/HeroUI/HeroUI.h"
#include "client/HeroUI/SoulGoal.h"
#include "client/StageData/StageSource.h"
#include "core/Log.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "ui/HeroHead.h"
#include "ui/Screen.h"

namespace {
struct Widgets {
    NodePtr head, emptyHint;
    std::shared_ptr<Label> souls;
    std::shared_ptr<ProgressBar> bar;
    std::shared_ptr<ListView> stages;
};
ScreenLayer<Widgets> layer;

NodePtr GetSoul_Load() {
    return layer.load(
        "HeroUI/GetSoul",
        [](Widgets& ui, const NodePtr& root) {
            ui.head = find(root, "Panel_who");
            ui.emptyHint = find(root, "lab_none");
            ui.souls = find<Label>(root, "lab_souls");
            ui.bar = find<ProgressBar>(root, "bar_souls");
            ui.stages = find<ListView>(root, "list_stages");
            for (const char* way : {"Panel_close", "btn_close"})
                onClick(root, way, [] { UIManager_Hide("GetSoul"); });
        },
        DuskBackdrop);
}

void GetSoul_LoadCerternhero() {
    const CardPtr card = getHeroCard(HeroUI->heroShowGuid);
    if (!card) return;
    const HeroRow* hero = card->getHeroEntry();
    if (!hero)
        return Log_PrintInfo("GetSoul_LoadCerternhero,g_cfg_hero[GetSoul.mHeroGuid] is nil,mHeroGuid=",
                             card->getGuid());
    const SoulGoal goal = SoulGoal_Of(*card);
    if (goal.need == 0) return Log_PrintInfo("Warning!needCount is 0!!!");
    HeroHead_Set(layer->head, *card);
    layer->souls->setText(std::to_string(goal.souls) + "/" + std::to_string(goal.need));
    layer->bar->setPercent(goal.percent());
    layer->emptyHint->setVisible(hero->GetWay.empty());
    StageSource_Fill(*layer->stages, hero->GetWay,
                     [guid = card->getGuid()] { return SoulGoal_ForStage(guid); });
}

void GetSoul_Show() {
    GetSoul_LoadCerternhero();
    playOpening(*layer.player());
}
} // namespace
extern const ScreenCode Screen_GetSoul{.load = GetSoul_Load, .show = GetSoul_Show};

void GetSoul_Refresh() {
    if (layer && layer.root()->running()) GetSoul_LoadCerternhero();
}
