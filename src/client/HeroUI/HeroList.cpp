#include "client/HeroUI/HeroList.h"
#include "client/HeroUI/HeroFilter.h"
#include "client/HeroUI/HeroHints.h"
#include "client/HeroUI/HeroUI.h"
#include "client/HeroUI/SoulList.h"
#include "engine/Action.h"
#include "engine/Director.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "ui/AnimeFunction.h"
#include "ui/AnimeGridView.h"
#include "ui/Arrival.h"
#include "ui/HeroHead.h"
#include "ui/PicturesAndColors.h"
#include "ui/Screen.h"
#include "ui/VectorAnimManager.h"
#include <algorithm>

namespace {
struct HeroListState {
    bool isFromHome = false;     // opened from the home screen: the next show plays the entrance animation
    std::vector<int> ownedGuids; // the player's heroes, in the order of the list
    int summonedHero = 0;        // guid of a hero just summoned with souls, until the list shows him
};
AccountState<HeroListState> HeroList;

constexpr int Columns = 2;
// Frames of the layout's timeline. entranceFrames: the first and the last one of the entrance animation.
// restFrame: shown if the list opens without this animation. closeFrame: the first one of the closing
// animation.
constexpr int entranceFrames[] = {0, 25}, restFrame = 20, closeFrame = 45;

struct Widgets {
    AnimeGridView grid;
    std::shared_ptr<ScrollView> view;
    NodePtr divider;
    double rowHeight = 0; // including the gap
    HeroFilter filter;
    std::vector<CardPtr> cards; // those in the list, in order
    int countAboveDivider = 0;  // cards for heroes whom the player has or can summon
};
ScreenLayer<Widgets> layer;

void HeroList_InfoClicked(int guid, HeroUIPanel panel) {
    const auto place = std::ranges::find(HeroList->ownedGuids, guid);
    HeroUI_SetHeroGuidAndIndex(guid, static_cast<int>(place - HeroList->ownedGuids.begin()) + 1, panel);
    UIManager_Show("HeroUI");
}

void summonHero(int guid) {
    HeroList->summonedHero = guid;
    getHero()->getCardPart()->requestSummonHeroBySoul(guid);
}

void HeroList_ToSoulList() { UIManager_Show("SoulList"); } // shows the hero who was selected there last

void HeroList_ToSoulClicked(int guid) {
    SoulList_Select(guid);
    HeroList_ToSoulList();
}

// --- A cell

void showHint(const NodePtr& cell, const std::string& name, bool lit) {
    const auto sign = find<Image>(cell, "img_" + name);
    sign->setPicture("HeroList/icon_" + name + (lit ? "_on" : "_off"));
    if (!lit) return;
    constexpr double beside = 54, below = 6; // puts the arrow beside the sign, not over it
    VectorAnimManager_Create(
        {.path = "arrow", .src = sign, .pos = {beside, sign->size().height / 2 - below}, .scale = 0.6});
}

void fillOwned(const AnimeCell& cell, const Card& card) {
    const int guid = card.getGuid();
    const HeroHints hints = HeroHints_Of(card);
    showHint(cell.csbNode, "star", hints.star);
    showHint(cell.csbNode, "skill", hints.skill);
    showHint(cell.csbNode, "evolve", hints.seal);
    find(cell.csbNode, "img_dot")->setVisible(hints.any());
    const HeroUIPanel panelToOpen = hints.skill ? HeroUIPanel_Skills : HeroUIPanel_Hero;
    onClick(cell.csbNode, "img_skill", [=] { HeroList_InfoClicked(guid, panelToOpen); });
    onClick(cell.touchPanel, [=] { HeroList_InfoClicked(guid, HeroUIPanel_Hero); });
}

void fillOther(const AnimeCell& cell, const Card& card) {
    const int guid = card.getGuid(), souls = card.getInt(Card_SoulCount);
    const HeroRow* hero = card.getHeroEntry();
    const int need = hero ? hero->HeroSoulCount : 0;
    const bool ready = HeroHints_CanBeSummoned(card);
    find(cell.csbNode, "img_dot")->setVisible(ready);
    find(cell.csbNode, "img_call")->setVisible(ready);
    find<ProgressBar>(cell.csbNode, "bar_souls")->setPercent(need > 0 ? 100.0 * souls / need : 100);
    const auto count = find<Label>(cell.csbNode, "lab_souls");
    count->setText(std::to_string(souls) + "/" + std::to_string(need));
    count->setVisible(!ready);
    onClick(cell.touchPanel, [=] { ready ? summonHero(guid) : HeroList_ToSoulClicked(guid); });
    if (!ready) return;
    const NodePtr back = find(cell.csbNode, "img_back");
    back->setVisible(false);
    const auto light = AnimeFunction_CreateAnim({.fileName = "herolist_jihuo",
                                                 .parentNode = cell.csbNode,
                                                 .playTime = 0.05,
                                                 .isLoop = true,
                                                 .pos = back->position(),
                                                 .zoder = -1});
    light->setScale(back->size().width / light->size().width, back->size().height / light->size().height);
}

// Places the line that divides the heroes whom the player has or can summon from the others. If it is visible
// without scrolling, it fades in after the cells above it.
void placeDivider() {
    constexpr int cellsInView = 7;
    constexpr double delayPerCell = 0.1, fadeTime = 0.5;
    layer->grid.setDefCell(layer->divider);
    layer->divider->stopActions();
    layer->divider->setOpacity(layer->countAboveDivider < cellsInView ? 0 : 255);
    if (layer->countAboveDivider < cellsInView)
        layer->divider->run(
            act::sequence({act::delay(delayPerCell * layer->countAboveDivider), act::fadeTo(fadeTime, 255)}));
}

// Plays the arrival effect (ui/Arrival.h) on the portrait of a newly summoned hero.
void playArrival(const AnimeCell& cell) {
    HeroList->summonedHero = 0;
    constexpr double openingTime = 0.3, size = 0.45;
    const NodePtr face = find(cell.csbNode, "image_icon");
    face->setVisible(false);
    face->delay(openingTime, [face] { Arrival_Play(face, face->position(), size); });
}

void HeroList_SetHeroInfo(const AnimeCell& cell, int index) {
    const Card& card = *layer->cards[index];
    const bool owned = card.isOwned();
    HeroHead_Set(cell.csbNode, card);
    find<Panel>(cell.csbNode, "img_back")
        ->setBackground(owned ? images("heroback", card.getInt(Card_AdvanceLevel)) : images("herobackoff"));
    find(cell.csbNode, "Panel_hints")->setVisible(owned);
    find(cell.csbNode, "Panel_souls")->setVisible(!owned);
    cell.touchPanel->setTouch(true);
    owned ? fillOwned(cell, card) : fillOther(cell, card);
    if (owned && card.getGuid() == HeroList->summonedHero) playArrival(cell);
    cell.touchPanel->tag = card.getGuid(); // the newcomer's guide finds the hero's cell by this tag
    layer.tabControl().push_back(cell.touchPanel);
    if (index + 1 == layer->countAboveDivider && index + 1 < static_cast<int>(layer->cards.size()))
        placeDivider();
}

// --- The list

void HeroList_LoadInfo() {
    if (!layer) return;
    CardPart& part = *getHero()->getCardPart();
    if (layer->filter.chosen() == HeroFilter::All) part.sortkindCardList();
    layer->cards.clear();
    HeroList->ownedGuids.clear();
    for (const CardPtr& card : part.getCards()) {
        const bool owned = card->isOwned();
        const bool listed = owned || card->getInt(Card_SoulCount) > 0 || card->getInt(Card_IsShow) != 0;
        if (!listed || !layer->filter.allows(*card)) continue;
        layer->cards.push_back(card);
        if (owned) HeroList->ownedGuids.push_back(card->getGuid());
    }
    const int count = static_cast<int>(layer->cards.size());
    const auto isAboveDivider = [](const CardPtr& card) {
        return card->isOwned() || HeroHints_CanBeSummoned(*card);
    };
    layer->countAboveDivider = static_cast<int>(std::ranges::count_if(layer->cards, isAboveDivider));
    const int countBelowDivider = count - layer->countAboveDivider;
    // The divider needs a row of its own. With odd numbers of heroes above and below it, both parts end with
    // a half-empty row (there are two heroes per row), so the list needs one more.
    const int extraRows = layer->countAboveDivider == 0 || countBelowDivider == 0           ? 0
                          : layer->countAboveDivider % 2 == 1 && countBelowDivider % 2 == 1 ? 2
                                                                                            : 1;
    layer.tabControl().resize(1);
    layer->view->setVisible(true);
    const auto summoned = std::ranges::find(HeroList->ownedGuids, HeroList->summonedHero);
    layer->grid.reloadList(Columns, count, extraRows * layer->rowHeight / 2);
    if (summoned == HeroList->ownedGuids.end()) return;
    Director::get().touches().ignoreQuickTaps(); // another hero may be under the finger now
    // Scrolls only as far as needed to show the summoned hero and half of the next row: the arrival effect is
    // higher than his cell.
    const auto rowsAbove = (summoned - HeroList->ownedGuids.begin()) / Columns;
    const double bottom = (static_cast<double>(rowsAbove) + 1.5) * layer->rowHeight;
    const double height = layer->view->size().height, top = height - layer->view->innerSize().height;
    layer->view->scrollTo({0, std::min(0.0, top + std::max(0.0, bottom - height))}, 0.3);
}

// Fills the list soon, and only once if this is called several times in a frame, for example because several
// dialogs over the list have closed.
void scheduleFill() {
    constexpr int fillTag = 1;
    layer.root()->run(act::sequence({act::delay(0), act::call(HeroList_LoadInfo)}), fillTag);
}

NodePtr HeroList_Load() {
    return layer.load("HeroList/HeroList", [](Widgets& ui, const NodePtr& root) {
        constexpr Size gap{8, 4};
        ui.view = find<ScrollView>(root, "scv_heroes");
        ui.divider = find(root, "Panel_divider");
        ui.divider->remove();
        const auto cell = find<Widget>(root, "panel_cell");
        ui.rowHeight = cell->size().height + gap.height;
        ui.grid.setGap(gap);
        ui.grid.create({.uiScrollView = ui.view,
                        .touchPanel = cell,
                        .csbName = "HeroList/HeroCell",
                        .setDataCallback = HeroList_SetHeroInfo,
                        .delay = 0.05,
                        .isOrder = true,
                        .isSingle = true});
        ui.filter.bind(root, HeroList_LoadInfo);
        layer.tabControl() = {onClick(root, "btn_close", [] {
            if (layer.player()->frame() < closeFrame) layer.player()->play(closeFrame);
        })};
        onClick(root, "btn_souls", HeroList_ToSoulList);
        layer.player()->onEvent([](const std::string& event) {
            if (event == "Middle") scheduleFill();
            if (event == "End") UIManager_Hide("HeroList");
        });
    });
}

void HeroList_Show() {
    layer->filter.choose(HeroFilter::All);
    if (!std::exchange(HeroList->isFromHome, false)) {
        layer.player()->showFrame(restFrame);
        return scheduleFill();
    }
    layer->view->setVisible(false);
    layer.player()->play(entranceFrames[0], entranceFrames[1]);
}

void HeroList_Hide() {
    if (layer) layer->grid.removeAllChild();
}

void enter() {
    HeroList->isFromHome = true;
    UIManager_Show("HeroList");
}

std::optional<bool> hasRedDot() {
    const auto& cards = getHero()->getCardPart()->getCards();
    return std::ranges::any_of(cards, [](const CardPtr& card) {
        return card->isOwned() ? HeroHints_Of(*card).any() : HeroHints_CanBeSummoned(*card);
    });
}
} // namespace
extern const ScreenCode Screen_HeroList{.load = HeroList_Load,
                                        .show = HeroList_Show,
                                        .hide = HeroList_Hide,
                                        .enter = enter,
                                        .hasRedDot = hasRedDot};

void HeroList_Refresh() {
    if (!layer || !layer.root()->running()) return;
    layer->filter.choose(HeroFilter::All);
    scheduleFill();
}

int HeroList_GetGainHeroCount() { return static_cast<int>(HeroList->ownedGuids.size()); }

int HeroList_GetGuidByIndex(int index) {
    return index >= 1 && index <= HeroList_GetGainHeroCount() ? HeroList->ownedGuids[index - 1] : 0;
}
