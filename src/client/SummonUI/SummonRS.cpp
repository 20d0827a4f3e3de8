// The screen that shows which random heroes and items the player has drawn from a summon box. It reveals them
// one by one; a hero fills the screen until the player confirms.
#include "client/SummonUI/SummonRS.h"
#include "client/SummonUI/Summon.h"
#include "core/Scheduler.h"
#include "engine/Action.h"
#include "engine/Director.h"
#include "game/Goods.h"
#include "game/Scp/Rows.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "ui/Arrival.h"
#include "ui/Global.h"
#include "ui/GlobalItems.h"
#include "ui/HeroHead.h"
#include "ui/ItemCell.h"
#include "ui/PicturesAndColors.h"
#include "ui/Screen.h"
#include "ui/SkeletonManager.h"
#include "ui/StringEffect.h"
#include <algorithm>
#include <array>
#include <span>

namespace {
AccountState<SummonResult> Result;

constexpr int ActionTag = 1; // a new action with this tag replaces the node's previous one

struct Widgets {
    struct Panel {
        NodePtr root;
        std::vector<NodePtr> cells;
    };
    std::array<Panel, 3> panels; // for 1, 5 and 10 items; other numbers use the next larger panel
    NodePtr title, hero, heroLight, stage, stand;
    std::shared_ptr<Label> heroName;
    std::array<NodePtr, 6> stars;
    WidgetPtr confirm, again, back;
    NodePtr priceArea, freeHint, gold, diamond;
    std::shared_ptr<Label> price;
    FigurePtr figure;
    std::size_t revealedCount = 0;
    int timer = 0;
};
ScreenLayer<Widgets> layer;

bool isHero(const ItemCount& item) { return findRow<HeroRow>(item.id) != nullptr; }

// Returns true if the item is a hero whom the player already had. Then the player receives item.count souls
// of this hero instead.
bool isKnownHero(const ItemCount& item) {
    return isHero(item) && item.count != 0 && getHero()->getCardPart()->findGodForGuid(item.id);
}

Widgets::Panel& panelFor(std::size_t count) {
    const auto fits = [=](const Widgets::Panel& panel) { return panel.cells.size() >= count; };
    const auto found = std::ranges::find_if(layer->panels, fits);
    return found == layer->panels.end() ? layer->panels.back() : *found;
}
std::size_t shownCount() { return std::min(Result->items.size(), layer->panels.back().cells.size()); }

void showOnly(const NodePtr& panel) {
    for (Widgets::Panel& each : layer->panels) each.root->setVisible(each.root == panel);
    layer->hero->setVisible(layer->hero == panel);
    layer->title->setVisible(layer->hero != panel); // the hero's name takes the title's place
}

void allowTaps(bool allowed) {
    for (const WidgetPtr& button : {layer->again, layer->back}) {
        button->setEnabled(allowed);
        button->setBright(allowed);
    }
    // Ignores quick taps: a second tap could hit the button for the next draw, which costs gold or diamonds.
    if (allowed) Director::get().touches().ignoreQuickTapsThatCost();
}

void showButtons(bool showsHero) {
    layer->confirm->setVisible(showsHero);
    for (const NodePtr& node : {NodePtr(layer->again), NodePtr(layer->back), layer->priceArea})
        node->setVisible(!showsHero);
}

void showPrice() {
    const bool single = !Result->ten && Result->type != SummonType_Senior;
    const bool free = single && Summon_IsFree(Result->type) == true, gold = Result->type == SummonType_Common;
    layer->freeHint->setVisible(free);
    layer->price->setVisible(!free);
    layer->gold->setVisible(!free && gold);
    layer->diamond->setVisible(!free && !gold);
    layer->price->setText(std::to_string(Summon_Price(Result->type, Result->ten)));
}

// --- Cells

// Returns the picture of the light behind an item. Empty for items of low quality, which have no light.
std::string lightOf(const ItemCount& item, bool last) {
    if (isHero(item)) return isKnownHero(item) ? "bg_light_blue" : "bg_light_purple";
    if (Global_GetItemType(item.id) == GoodsType_CardChip)
        return last && Result->type == SummonType_Senior ? "bg_light_purple" : "bg_light_blue";
    constexpr const char* summon_light[] = {"blue", "purple", "orange", "yellow", "red"};
    constexpr int commonQuality = 2, maxSteps = std::size(summon_light);
    const auto* row = findRow<LeechdomRow>(item.id);
    const int qualitySteps = row ? std::min(row->Quality - commonQuality, maxSteps) : 0;
    return qualitySteps > 0 ? std::string("bg_light_") + summon_light[qualitySteps - 1] : "";
}

void showCell(std::size_t index) {
    const ItemCount& item = Result->items[index];
    const NodePtr& cell = panelFor(Result->items.size()).cells[index];
    const NodePtr content = find(cell, "panel_item");
    if (isKnownHero(item)) {
        ItemCell_Set(content, {findRow<HeroRow>(item.id)->HeroSoulId, item.count}, ItemLook::Bag);
    } else if (isHero(item)) {
        // A new hero starts at the lowest advance level (rank), so his cell gets the colours of that level.
        ItemInfo hero = ItemCell_GetInfo(item.id).value();
        hero.imgBg = images("headback", 0);
        hero.imgFrame = images("headborder", 0);
        hero.color = colors(0);
        hero.num = 1;
        ItemCell_SetInfo(content, hero);
    } else {
        ItemCell_Set(content, item, ItemLook::Bag);
    }
    const auto light = find<Image>(cell, "img_light");
    const std::string picture = lightOf(item, index + 1 == Result->items.size());
    light->setVisible(!picture.empty());
    if (!picture.empty()) Summon_Shine(light, picture);
    if (cell->visible()) return;
    cell->setVisible(true);
    cell->setScale(0.4);
    cell->run(act::ease(Ease::BackOut, act::scaleTo(0.25, 1)), ActionTag);
}

// --- A hero

// Shows the hero's stars. They jump into their row, all at the same time.
void showStars(int count) {
    constexpr double summon_oddstar_positionX[] = {26, 55, 84, 113, 142},
                     summon_evenstar_positionX[] = {17, 43, 71, 99, 127, 155}, summon_star_positionY = 61;
    const std::span<const double> all =
        count % 2 == 1 ? std::span<const double>(summon_oddstar_positionX) : summon_evenstar_positionX;
    const std::size_t starCount = std::min(static_cast<std::size_t>(std::max(count, 0)), all.size());
    // Centres the stars in their row.
    const auto places = all.subspan((all.size() - starCount) / 2, starCount);
    for (std::size_t i = 0; i < layer->stars.size(); ++i) {
        const NodePtr& star = layer->stars[i];
        star->setVisible(i < starCount);
        if (i >= starCount) continue;
        star->setPosition(-500, 0);
        star->run(act::ease(Ease::ElasticOut, act::jumpTo(1, {places[i], summon_star_positionY}, 50, 2)),
                  ActionTag);
    }
}

// Tells the player how many souls he gets in place of a hero whom he already had.
void showSouls(int count) {
    StringEffecf_FloatWord(4003, {count},
                           {.pos = Vec2{Global.winSize.width / 2, Global.winSize.height / 4}, .speed = 0.5});
}

// Scales the hero with the height of the screen.
void fitHero() {
    const auto [across, down] = screenScale();
    layer->hero->setScale(down / std::min(across, down));
}

void SummonRS_ShowCerternHero(const ItemCount& item) {
    const HeroRow& hero = *findRow<HeroRow>(item.id);
    showOnly(layer->hero);
    showButtons(true);
    layer->heroLight->run(act::forever(act::rotateBy(3, 360)), ActionTag);
    // Colours of the light, by the hero's number of stars. White keeps the picture's own gold.
    constexpr Color starColors[] = {{150, 190, 255}, {205, 150, 255}, {255, 255, 255}};
    layer->heroLight->setColor(starColors[std::clamp(hero.StarLevel, 1, 3) - 1]);
    if (layer->figure) layer->figure->remove();
    // At `outlineScale` the hero's outline is as thick as that of the island on which he stands. If he would
    // then reach up to his row of stars (`starsY`), he becomes smaller. A hero whom the player already had
    // stands higher and smaller, above the text that says what the player gets instead.
    constexpr double outlineScale = 2.15, groundY = 172, raisedY = 272, raisedScale = 0.86, starsY = 560;
    const bool known = isKnownHero(item);
    const double feet = known ? raisedY : groundY, stageScale = known ? raisedScale : 1,
                 availableHeight = (starsY - feet) / stageScale;
    layer->stage->setY(feet);
    layer->stage->setScale(stageScale);
    layer->figure = SkeletonManager_New({.name = hero.BoneRes, .src = layer->stand, .scale = outlineScale});
    const Rect box = SkeletonManager_LoopArea(*layer->figure);
    layer->figure->setScale(outlineScale *
                            std::min(1.0, availableHeight / std::max(box.y + box.height, 1.0)));
    constexpr double middle = 170; // height above the hero's feet where the light of his arrival appears
    Arrival_Play(layer->figure, {0, middle}, 2);
    // His name, his stars and the text wait until he steps out of the light: they would tell who comes.
    layer->heroName->setText("");
    for (const NodePtr& star : layer->stars) star->setVisible(false);
    layer->figure->run(
        act::sequence({act::delay(Arrival_Gathers), act::call([&hero, known, souls = item.count] {
                           layer->heroName->setText(hero.Name);
                           showStars(hero.StarLevel);
                           if (known) showSouls(souls);
                       })}),
        ActionTag);
}

// --- Revealing the items

void stopTimer() {
    KillTimer(layer->timer);
    layer->timer = 0;
}

void SummonRS_ShowItemTimerCallback();
void startTimer() {
    constexpr double intervalMs = 300;
    stopTimer();
    layer->timer = SetTimerEx(
        {}, [](const Value&) { SummonRS_ShowItemTimerCallback(); }, intervalMs);
}

void SummonRS_ShowItemTimerCallback() {
    if (layer->revealedCount >= shownCount()) {
        stopTimer();
        return allowTaps(true);
    }
    const std::size_t index = layer->revealedCount++;
    if (!isHero(Result->items[index])) return showCell(index);
    stopTimer();
    SummonRS_ShowCerternHero(Result->items[index]);
}

void SummonRS_ConfirmButtonReturn() {
    if (layer->revealedCount == 0) return;
    // The text about this hero's souls would otherwise still be visible below the next hero.
    if (isKnownHero(Result->items[layer->revealedCount - 1])) StringEffect_RemoveFloat();
    removeNode(layer->figure);
    showOnly(panelFor(Result->items.size()).root);
    showButtons(false);
    showPrice();
    showCell(layer->revealedCount - 1);
    if (Result->items.size() == 1) return allowTaps(true);
    startTimer();
}

void SummonRS_ShowResult() {
    stopTimer();
    layer->revealedCount = 0;
    const std::size_t count = shownCount();
    const Widgets::Panel& panel = panelFor(count);
    for (const NodePtr& cell : panel.cells) cell->setVisible(false);
    showOnly(count > 0 ? panel.root : nullptr);
    showButtons(false);
    allowTaps(count <= 1);
    showPrice();
    if (count == 0) return;
    if (count > 1) startTimer();
    SummonRS_ShowItemTimerCallback();
}

NodePtr SummonRS_Load() {
    return layer.load("Summon/SummonRS", [](Widgets& ui, const NodePtr& root) {
        constexpr int sizes[] = {1, 5, 10};
        for (std::size_t i = 0; i < ui.panels.size(); ++i) {
            ui.panels[i].root = find(root, "Panel_result" + std::to_string(sizes[i]));
            for (int cell = 1; cell <= sizes[i]; ++cell)
                ui.panels[i].cells.push_back(find(ui.panels[i].root, "Panel_cell" + std::to_string(cell)));
        }
        ui.title = find(root, "Panel_title");
        ui.hero = find(root, "Panel_hero");
        fitToScreen(*root, fitHero);
        ui.heroLight = find(root, "img_herolight");
        ui.stage = find(root, "Node_stage");
        ui.stand = find(root, "Node_stand");
        ui.heroName = find<Label>(root, "lab_heroname");
        for (std::size_t i = 0; i < ui.stars.size(); ++i)
            ui.stars[i] = find(root, "img_star" + std::to_string(i + 1));
        ui.priceArea = find(root, "Panel_price");
        ui.freeHint = find(root, "lab_free");
        ui.gold = find(root, "img_gold");
        ui.diamond = find(root, "img_diamond");
        ui.price = find<Label>(root, "lab_price");
        ui.confirm = onClick(root, "btn_confirm", SummonRS_ConfirmButtonReturn);
        ui.again = onClick(root, "btn_again", [] { SummonUI_DrawRequest(Result->type, Result->ten); });
        ui.back = onClick(root, "btn_return", [] {
            *Result = {};
            UIManager_Hide("SummonRS");
        });
        layer.tabControl() = {ui.confirm, ui.back};
    });
}

void SummonRS_Hide() {
    if (!layer) return;
    stopTimer();
    removeNode(layer->figure);
}
} // namespace
extern const ScreenCode Screen_SummonRS{
    .load = SummonRS_Load, .show = SummonRS_ShowResult, .hide = SummonRS_Hide};

void SummonRS_ShowPrice() {
    if (layer && !Result->items.empty()) showPrice();
}

void SummonRS_SetSummonResult(SummonResult result) {
    *Result = std::move(result);
    if (layer && layer.root()->running())
        SummonRS_ShowResult();
    else
        UIManager_Show("SummonRS");
}
