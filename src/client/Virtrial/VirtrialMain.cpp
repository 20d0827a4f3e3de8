// The screen about one kind of trial (a special fight). It shows the rules, the attempts that are left today,
// the difficulties from which the player chooses, and the items that he can win at the highest one.
#include "client/Virtrial/VirtrialMain.h"
#include "client/Home/MoneyShare.h"
#include "client/StageData/BarrierChoice.h"
#include "client/Tips/BarrierItemTips.h"
#include "client/Virtrial/Virtrial.h"
#include "core/Log.h"
#include "game/Scp/Scp.h"
#include "game/Stage.h"
#include "game/Trial.h"
#include "player/EntityClient.h"
#include "player/VirtrialPart.h"
#include "ui/ItemCell.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
struct Widgets {
    NodePtr root, row, drop;
    std::shared_ptr<ListView> difficulties, drops;
    HeroFigures hero;
};
ScreenLayer<Widgets> layer;

NodePtr VirtrialMain_Load() {
    return layer.load("Virtrial/VirtrialMain", [](Widgets& ui, const NodePtr& root) {
        ui.root = root;
        MoneyShare_Create("VirtrialMain", root);
        ui.difficulties = find<ListView>(root, "ListView_1");
        ui.drops = find<ListView>(root, "ListView_2");
        ui.drops->onEvent([](ScrollView&, ViewEvent) { UIManager_Hide("BarrierItemTips"); });
        ui.row = ui.difficulties->item(0);
        ui.drop = ui.drops->item(0);
        ui.difficulties->clear();
        ui.drops->clear();
        ui.hero.bind(root, "node_hero", 1);
        onClick(root, "btn_close", [] { UIManager_Hide("VirtrialMain"); });
    });
}

void VirtrialMain_EnterBarrierClicked(int id, int kind) {
    if (getHero()->getVirtrialPart()->getTrialLeftTimes(kind) <= 0) return StringEffecf_FloatWord(1054);
    Barrier_SetData({.barrierid = id, .type = kind});
    UIManager_Show("Barrier");
}

void addDifficulty(const Player& player, int kind, int id) {
    const CfgRow* trial = GetEntry(cfg_virtrialbarrier, id);
    if (!trial) return;
    const NodePtr row = cloneTree(*layer->row);
    const int limit = trial->getInt("LimitLevel");
    const bool open = limit <= player.getInt(Player_God_Level);
    find<Label>(row, "lab_name")->setText(trial->getText("HardName"));
    const auto tip = find<Label>(row, "lab_limit");
    tip->setText(std::to_string(limit) + "级开放");
    tip->setVisible(!open);
    const int stars = player.getVirtrialPart()->getTrialFlag(kind, trialDifficulty(id));
    for (int i = 1; i <= 3; ++i) {
        const auto star = find<Image>(row, "img_star" + std::to_string(i));
        star->setVisible(open);
        star->setPicture(i <= stars ? "Image/common/star_list_on" : "Image/common/star_list_off");
    }
    const auto button = find<Button>(row, "btn_battle");
    button->setBright(open);
    button->setTouch(open);
    onClick(button, [id, kind] { VirtrialMain_EnterBarrierClicked(id, kind); });
    layer->difficulties->append(row);
}

void VirtrialMain_Show() {
    MoneyShare_SetData("VirtrialMain");
    const auto player = getHero();
    const VirtrialKind* shown = Virtrial_Find(Virtrial->curBarrier);
    if (!shown) return Log_PrintEmphasis("error Barrier!");
    const int kind = shown->kind, first = firstTrial(kind), last = first + difficultiesPerTrial() - 1;
    Virtrial_ShowRules(layer->root, *shown);
    Virtrial_ShowHeroes(layer->root, layer->hero, {shown, 1});
    find<Image>(layer->root, "img_name")->setPicture(std::string(shown->title) + "_on");
    const BarrierRow* easiest = findStage(kind, first);
    find<Label>(layer->root, "lab_times")
        ->setText(std::to_string(player->getVirtrialPart()->getTrialLeftTimes(kind)) + "/" +
                  std::to_string(easiest ? easiest->BarrierDayNum : 0));
    layer->difficulties->clear();
    for (int id = first; id <= last; ++id) addDifficulty(*player, kind, id);
    layer->drops->clear();
    const BarrierRow* hardest = findStage(kind, last);
    if (!hardest) return;
    for (const int item : hardest->DropShow) {
        if (item == 0) continue;
        const NodePtr cell = cloneTree(*layer->drop);
        ItemCell_Set(cell, {item, 0});
        BarrierItemTips_OpenOnTouch(cell, item);
        layer->drops->append(cell);
    }
}
} // namespace

void VirtrialMain_SetData(int kind) { Virtrial->curBarrier = kind; }

extern const ScreenCode Screen_VirtrialMain{.load = VirtrialMain_Load, .show = VirtrialMain_Show};
