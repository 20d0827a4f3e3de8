// The screen where the player picks the six heroes who will occupy a place on the map of the territory.
#include "client/Lineup/Formation.h"
#include "client/Occupy/SingleNode.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "ui/AnimeFunction.h"
#include "ui/GridView.h"
#include "ui/HeroFigures.h"
#include "ui/HeroHead.h"
#include "ui/LabelText.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include <algorithm>

namespace {
using Picks = std::array<int, OccupyRecord::GuardCount>; // guids of the heroes; 0: no hero picked
constexpr int Tabs = 4;

struct Widgets {
    NodePtr root;
    Picks picks{};
    HeroFigures figures;
    GridView list;
    std::vector<CardPtr> heroes; // shown in the list
    std::array<std::shared_ptr<Button>, Tabs> tabs;
};
ScreenLayer<Widgets> layer;

int OccupyLineup_PowerToProduction(int power) {
    static constexpr struct {
        int powerAbove, percent;
    } steps[] = {{55000, 100}, {45000, 90}, {35000, 80}, {30000, 60},
                 {25000, 50},  {20000, 40}, {15000, 35}, {8000, 30}};
    for (const auto& step : steps)
        if (power > step.powerAbove) return step.percent;
    return 0;
}

bool isPicked(int guid) { return std::ranges::find(layer->picks, guid) != layer->picks.end(); }

void showPicks() {
    layer->figures.show({layer->picks.begin(), layer->picks.end()}, 0.5);
    for (std::size_t i = 0; i < layer->picks.size(); ++i)
        find(layer->root, "Image_Place" + std::to_string(i + 1))->setVisible(layer->picks[i] == 0);
    int power = 0;
    for (const int guid : layer->picks)
        if (const CardPtr card = guid != 0 ? getHeroCard(guid) : nullptr) power += card->getPower();
    AnimeFunction_ShowPower(find(layer->root, "text_power_value"), power);
    writeText(find(layer->root, "text_production"),
              std::to_string(OccupyLineup_PowerToProduction(power)) + "%");
}

void pick(const WidgetPtr& cell, int guid) {
    const bool wasPicked = isPicked(guid);
    const auto slot = std::ranges::find(layer->picks, wasPicked ? guid : 0);
    if (slot == layer->picks.end()) return StringEffecf_FloatWord(2012);
    *slot = wasPicked ? 0 : guid;
    find(cell, "image_battle")->setVisible(!wasPicked);
    showPicks();
}

void fillHero(const WidgetPtr& cell, int index) {
    const Card& hero = *layer->heroes[index];
    const int guid = hero.getGuid();
    const bool used = getHero()->getOccupyPart()->isCardHasBeenUsed(guid);
    HeroHead_Set(find(cell, "panel_hero"), hero);
    find(cell, "image_battle")->setVisible(isPicked(guid));
    find(cell, "Image_Used")->setVisible(used);
    cell->setTouch(!used);
    onClick(cell, [weak = std::weak_ptr(cell), guid] { pick(weak.lock(), guid); });
}

void selectTab(int tab) {
    const auto player = getHero();
    for (int i = 0; i < Tabs; ++i) {
        const auto& button = layer->tabs[i];
        button->setTouch(i != tab);
        button->setBright(i != tab); // the selected tab uses the button's disabled look
        button->setZ(i == tab);      // the other tabs lie behind the frame
    }
    layer->heroes.clear();
    std::ranges::copy_if(player->getCardPart()->getIsCallCard(), std::back_inserter(layer->heroes),
                         [tab](const CardPtr& card) { return isInRow(card->getGuid(), tab); });
    constexpr int perLine = 4;
    layer->list.reloadList(perLine, static_cast<int>(layer->heroes.size()));
}

void close() {
    layer->picks = {};
    UIManager_Hide("OccupyLineup");
}

void confirm() {
    if (isPicked(0)) return StringEffecf_FloatWord(4138);
    SingleNode_SetHeroList(layer->picks);
    close();
}

NodePtr OccupyLineup_Load() {
    return layer.load("Occupy/OccupyLineup", [](Widgets& ui, const NodePtr& root) {
        ui.root = root;
        ui.figures.bind(root, "Node_", OccupyRecord::GuardCount);
        ui.list.create(find<ScrollView>(root, "ScrollView_Hero"), find<Widget>(root, "Panel_Cell"), fillHero);
        for (int i = 0; i < Tabs; ++i) {
            const std::string name = "button_select" + std::to_string(i + 1);
            ui.tabs[i] = find<Button>(root, name);
            onClick(root, name, [i] { selectTab(i); });
        }
        onClick(root, "button_battle", confirm);
        onClick(root, "button_return", close);
    });
}

void OccupyLineup_Show() {
    selectTab(0);
    showPicks();
}

void OccupyLineup_Hide() {
    if (layer) layer->figures.clear();
}
} // namespace
extern const ScreenCode Screen_OccupyLineup{
    .load = OccupyLineup_Load, .show = OccupyLineup_Show, .hide = OccupyLineup_Hide};
