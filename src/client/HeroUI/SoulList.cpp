#include "client/HeroUI/SoulList.h"
#include "client/HeroUI/HeroFilter.h"
#include "client/HeroUI/SoulGoal.h"
#include "client/StageData/StageSource.h"
#include "client/Tips/BarrierItemTips.h"
#include "engine/Action.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "ui/AnimeGridView.h"
#include "ui/HeroHead.h"
#include "ui/PicturesAndColors.h"
#include "ui/Screen.h"
#include <algorithm>
#include <utility>

namespace {
struct SoulListState {
    int selected = 0; // guid of the selected hero
};
AccountState<SoulListState> SoulList;

constexpr int Columns = 4;
// Frames of the layout's timeline.
constexpr int slideInFrames[] = {37, 48}, slideOutFrames[] = {50, 65}, restFrame = 40, closeFrame = 50;

struct Widgets {
    AnimeGridView grid;
    HeroFilter filter;
    std::vector<CardPtr> cards;
    NodePtr heroPanel, none;
    std::shared_ptr<Label> souls;
    std::shared_ptr<ProgressBar> bar;
    AnimeGridView stages;
    int stagesHeroGuid = 0; // the hero whose souls the listed stages drop; another may be selected already
    bool isClosing = false;
};
ScreenLayer<Widgets> layer;

void showSelection() {
    const auto& cells = layer->grid.cells();
    for (std::size_t i = 0; i < cells.size() && i < layer->cards.size(); ++i)
        find(cells[i].csbNode, "img_selected")->setVisible(layer->cards[i]->getGuid() == SoulList->selected);
}

const HeroRow* heroOf(int guid) {
    const CardPtr card = getHeroCard(guid);
    return card ? card->getHeroEntry() : nullptr;
}

void SoulList_SetBarrierList(const AnimeCell& cell, int index) {
    const int guid = layer->stagesHeroGuid;
    const HeroRow* hero = heroOf(guid);
    // The hero may be missing: since he was selected, the server may have sent a new list of heroes.
    if (!hero) return cell.csbNode->setVisible(false);
    StageSource_FillRow(
        cell.csbNode, cell.touchPanel, hero->GetWay[index], [guid] { return SoulGoal_ForStage(guid); },
        StageHint::Souls);
}

// Closes the list rows with the previous hero's stages one after another, then opens those of the selected
// hero.
void SoulList_SetListView(const HeroRow& hero) {
    constexpr int closing[] = {30, 45}; // frames of the row's timeline in which it closes
    layer->none->setVisible(hero.GetWay.empty());
    if (hero.GetWay.empty()) return layer->stages.removeAllChild();
    layer->stages.runCloseOrderAnime(closing[0], closing[1], [guid = SoulList->selected] {
        const HeroRow* chosen = layer && guid == SoulList->selected ? heroOf(guid) : nullptr;
        if (!chosen) return; // another hero has been selected meanwhile
        layer->stagesHeroGuid = guid;
        layer->stages.reloadList(1, static_cast<int>(chosen->GetWay.size()));
    });
}

void SoulList_SetInfo() {
    const CardPtr card = getHeroCard(SoulList->selected);
    const HeroRow* hero = heroOf(SoulList->selected);
    if (!hero) return;
    const SoulGoal goal = SoulGoal_Of(*card);
    HeroHead_Set(layer->heroPanel, *card);
    // The background's colour shows the hero's advance level (rank). Sets the colour here, because
    // HeroHead_Set() does so only for heroes whom the player owns.
    find<Image>(layer->heroPanel, "image_bg")
        ->setPicture(images("headback", card->getInt(Card_AdvanceLevel)), ResType::Sheet);
    BarrierItemTips_OpenOnTouch(find(layer->heroPanel, "image_icon"), hero->HeroSoulId);
    layer->souls->setText(std::to_string(goal.souls) + "/" + std::to_string(goal.need));
    layer->bar->setPercent(goal.percent());
    SoulList_SetListView(*hero);
}

void showSelected() {
    SoulList_SetInfo();
    showSelection();
}

constexpr int slideInTag = 1, changeTag = 2;

void slideInSoon() {
    layer.player()->onLastFrame({}); // selectHero() has set it for the end of the slide-out
    layer.root()->run(act::sequence({act::delay(0.1), act::call([] {
                                         layer.player()->play(slideInFrames[0], slideInFrames[1]);
                                     })}),
                      slideInTag);
}

// Selects a hero. The panel slides out with the previous hero, then slides back in with the new one.
// `seconds` is the time from now until the panel changes to the new hero.
void selectHero(int guid, double seconds) {
    SoulList->selected = guid;
    layer.player()->onLastFrame(slideInSoon);
    layer.player()->play(slideOutFrames[0], slideOutFrames[1]);
    layer.root()->run(act::sequence({act::delay(seconds), act::call(showSelected)}), changeTag);
}

void SoulList_SetHeroInfo(const AnimeCell& cell, int index) {
    const Card& card = *layer->cards[index];
    const int guid = card.getGuid();
    HeroHead_Set(find(cell.csbNode, "panel_hero"), card);
    find(cell.csbNode, "img_selected")->setVisible(guid == SoulList->selected);
    cell.touchPanel->setTouch(true);
    onClick(cell.touchPanel, [guid] {
        if (layer->isClosing) return;
        UIManager_Hide("HeroListTips");
        selectHero(guid, 0.2);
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

// Reloads the list and shows the selected hero.
void SoulList_ReLoad() {
    layer.root()->stopActions(changeTag);
    SoulList_LoadInfo();
    if (!getHeroCard(SoulList->selected) && !layer->cards.empty())
        SoulList->selected = layer->cards[0]->getGuid();
    showSelected();
    slideInSoon();
}

void SoulList_OnButtonClick() {
    if (layer->isClosing) return;
    if (layer->filter.chosen() == HeroFilter::All) return SoulList_ReLoad();
    SoulList_LoadInfo();
    if (layer->cards.empty()) return;
    selectHero(layer->cards[0]->getGuid(), 0.35); // the hero panel changes after 0.35 s, while out of view
    showSelection();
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
        ui.heroPanel = find(root, "Panel_who");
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
            if (std::exchange(layer->isClosing, true)) return;
            layer.root()->stopActions(slideInTag);
            layer.player()->onLastFrame({});
            layer.player()->play(closeFrame);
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
    layer->isClosing = false;
    layer->filter.choose(HeroFilter::All);
    layer.player()->showFrame(restFrame);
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
