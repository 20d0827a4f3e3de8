#include "client/HeroList/SoulList.h"
#include "client/Barrier/BarrierItemTips.h"
#include "client/Barrier/StageSource.h"
#include "client/HeroList/HeroFilter.h"
#include "client/HeroUI/SoulGoal.h"
#include "engine/Action.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "ui/AnimeGridView.h"
#include "ui/HeroHead.h"
#include "ui/Resource.h"
#include "ui/Screen.h"
#include <algorithm>
#include <utility>

namespace {
struct SoulListState {
    int selected = 0; // guid
};
AccountState<SoulListState> SoulList;

constexpr int Columns = 4;
constexpr int coming[] = {37, 48}, going[] = {50, 65}, still = 40, leaving = 50; // the layout's frames

struct Widgets {
    AnimeGridView grid;
    HeroFilter filter;
    std::vector<CardPtr> cards;
    NodePtr who, none;
    std::shared_ptr<Label> souls;
    std::shared_ptr<ProgressBar> bar;
    AnimeGridView stages;
    int stagesOf = 0; // the hero whose they are: another one may already be chosen
    bool closes = false;
};
ScreenLayer<Widgets> layer;

void mark() {
    const auto& cells = layer->grid.cells();
    for (std::size_t i = 0; i < cells.size() && i < layer->cards.size(); ++i)
        find(cells[i].csbNode, "img_selected")->setVisible(layer->cards[i]->getGuid() == SoulList->selected);
}

const HeroRow* heroOf(int guid) {
    const CardPtr card = getHeroCard(guid);
    return card ? card->getHeroEntry() : nullptr;
}

void SoulList_SetBarrierList(const AnimeCell& cell, int index) {
    const int guid = layer->stagesOf;
    const HeroRow* hero = heroOf(guid);
    if (!hero) return cell.csbNode->setVisible(false); // the server has told other heroes meanwhile
    StageSource_FillRow(
        cell.csbNode, cell.touchPanel, hero->GetWay[index], [guid] { return SoulGoal_ForStage(guid); },
        StageHint::Souls);
}

// The stages of the hero before go one after another, then his come.
void SoulList_SetListView(const HeroRow& hero) {
    constexpr int closing[] = {30, 45}; // the frames of a row
    layer->none->setVisible(hero.GetWay.empty());
    if (hero.GetWay.empty()) return layer->stages.removeAllChild();
    layer->stages.runCloseOrderAnime(closing[0], closing[1], [guid = SoulList->selected] {
        const HeroRow* chosen = layer && guid == SoulList->selected ? heroOf(guid) : nullptr;
        if (!chosen) return; // another one has been chosen meanwhile
        layer->stagesOf = guid;
        layer->stages.reloadList(1, static_cast<int>(chosen->GetWay.size()));
    });
}

void SoulList_SetInfo() {
    const CardPtr card = getHeroCard(SoulList->selected);
    const HeroRow* hero = heroOf(SoulList->selected);
    if (!hero) return;
    const SoulGoal goal = SoulGoal_Of(*card);
    HeroHead_Set(layer->who, *card);
    // Here who is not there yet has the ground of his stage, too.
    find<Image>(layer->who, "image_bg")
        ->setPicture(images("headback", card->getInt(Card_AdvanceLevel)), ResType::Sheet);
    BarrierItemTips_OpensOn(find(layer->who, "image_icon"), hero->HeroSoulId);
    layer->souls->setText(std::to_string(goal.souls) + "/" + std::to_string(goal.need));
    layer->bar->setPercent(goal.percent());
    SoulList_SetListView(*hero);
}

void showSelected() {
    SoulList_SetInfo();
    mark();
}

constexpr int comes = 1, changes = 2; // actions of the layer

void comeSoon() {
    layer.root()->run(
        act::sequence({act::delay(0.1), act::call([] { layer.player()->play(coming[0], coming[1]); })}),
        comes);
}

// The pane leaves with one hero and comes back with the other.
void change(int guid, double seconds) {
    SoulList->selected = guid;
    layer.player()->onLastFrame([] {
        layer.player()->onLastFrame({});
        comeSoon();
    });
    layer.player()->play(going[0], going[1]);
    layer.root()->run(act::sequence({act::delay(seconds), act::call(showSelected)}), changes);
}

void SoulList_SetHeroInfo(const AnimeCell& cell, int index) {
    const Card& card = *layer->cards[index];
    const int guid = card.getGuid();
    HeroHead_Set(find(cell.csbNode, "panel_hero"), card);
    find(cell.csbNode, "img_selected")->setVisible(guid == SoulList->selected);
    cell.touchPanel->setTouch(true);
    onClick(cell.touchPanel, [guid] {
        if (layer->closes) return;
        UIManager_Hide("HeroListTips");
        change(guid, 0.2);
    });
}

void SoulList_LoadInfo() {
    CardPart& part = *getHero()->getCardPart();
    const bool all = layer->filter.chosen() == HeroFilter::All;
    all ? part.sortkindCardList() : part.sortkindSoulList();
    layer->cards.clear();
    for (const CardPtr& card : part.getCards())
        if ((card->isOwned() || card->getInt(Card_IsShow) != 0) && layer->filter.allows(*card))
            layer->cards.push_back(card);
    layer->grid.reloadList(Columns, static_cast<int>(layer->cards.size()));
}

void SoulList_ReLoad() { // all of them, and whom he has chosen
    layer.root()->stopActions(changes);
    layer.player()->onLastFrame({});
    SoulList_LoadInfo();
    if (!getHeroCard(SoulList->selected) && !layer->cards.empty())
        SoulList->selected = layer->cards[0]->getGuid();
    showSelected();
    comeSoon();
}

void SoulList_OnButtonClick() {
    if (layer->closes) return;
    if (layer->filter.chosen() == HeroFilter::All) return SoulList_ReLoad();
    SoulList_LoadInfo();
    if (layer->cards.empty()) return;
    change(layer->cards[0]->getGuid(), 0.35); // when it has gone
    mark();
}

NodePtr SoulList_Load() {
    return layer.load("HeroList/SoulList", [](Widgets& ui, const NodePtr& root) {
        ui.grid.create({.uiScrollView = find<ScrollView>(root, "scv_heroes"),
                        .touchPanel = find<Widget>(root, "panel_cell"),
                        .csbName = "HeroList/SoulCell",
                        .setDataCallback = SoulList_SetHeroInfo,
                        .delay = 0,
                        .isOrder = true});
        ui.filter.bind(root, SoulList_OnButtonClick);
        ui.who = find(root, "Panel_who");
        ui.none = find(root, "lab_none");
        ui.souls = find<Label>(root, "lab_souls");
        ui.bar = find<ProgressBar>(root, "bar_souls");
        ui.stages.setGap({0, 4});
        ui.stages.create({.uiScrollView = find<ScrollView>(root, "scv_stages"),
                          .touchPanel = find<Widget>(root, "panel_stageCell"),
                          .csbName = "HeroUI/BarrierCell",
                          .setDataCallback = SoulList_SetBarrierList,
                          .delay = 0,
                          .isOrder = true,
                          .openEndFrame = 16});
        layer.tabControl() = {onClick(root, "btn_close", [] {
            if (std::exchange(layer->closes, true)) return;
            layer.root()->stopActions(comes);
            layer.player()->onLastFrame({});
            layer.player()->play(leaving);
        })};
        onClick(root, "btn_heroes", [] { UIManager_Hide("SoulList"); });
        layer.player()->onEvent([](const std::string& event) {
            if (event != "SoulEnd") return;
            UIManager_Hide("SoulList");
            UIManager_Hide("HeroList");
        });
    });
}

void SoulList_Show() {
    layer->closes = false;
    layer->filter.choose(HeroFilter::All);
    layer.player()->hold(still);
    SoulList_ReLoad();
}

void SoulList_Hide() {
    if (!layer) return;
    layer->grid.removeAllChild();
    layer->stages.removeAllChild();
}
} // namespace
extern const ScreenCode Screen_SoulList{.load = SoulList_Load, .show = SoulList_Show, .hide = SoulList_Hide};

void SoulList_Select(int guid) { SoulList->selected = guid; }

void SoulList_Refresh() {
    if (layer && layer.root()->running()) SoulList_SetInfo();
}
