#include "client/Battle/BattleWin.h"
#include "client/Battle/BattlePauseBox.h"
#include "client/Battle/BattleResults.h"
#include "client/Home/LevelUp.h"
#include "client/Lineup/Lineup.h"
#include "client/Shop/Shop.h"
#include "client/Tips/BarrierItemTips.h"
#include "core/Log.h"
#include "engine/Action.h"
#include "engine/Director.h"
#include "game/Entity/Growth.h"
#include "game/Scp/Rows.h"
#include "game/Scp/Scp.h"
#include "player/Analytics.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "player/LineupPart.h"
#include "player/ProtectXianPart.h"
#include "ui/AnimeFunction.h"
#include "ui/AudioManager.h"
#include "ui/HeroHead.h"
#include "ui/ItemCell.h"
#include "ui/LabelText.h"
#include "ui/Screen.h"
#include "ui/VectorAnimManager.h"

namespace {
struct Widgets {
    BattleReward tabReward;
    WidgetPtr close, data;
    NodePtr stars, cell;
    std::array<NodePtr, 6> Hero;
    std::shared_ptr<ListView> items;
    double itemsWidth = 0; // maximum width of the list
    std::shared_ptr<Label> gold;
    std::vector<ItemCount> drops;
    std::vector<NodePtr> levelledUpPanels;
    std::size_t revealedCount = 0; // drops revealed so far
    // haveStarsLanded: all stars for the victory have appeared. isWaitingForStars: the screen's opening
    // animation is paused until they have.
    bool haveStarsLanded = false, isWaitingForStars = false;
};
ScreenLayer<Widgets> layer;

// The rewards: from the stage's table row, or from the server's reply for a battle without a stage.
struct Gains {
    int actorExp = 0, diamonds = 0, gold = 0, cardExp = 0;
};
Gains gains() {
    const BattleReward& reward = layer->tabReward;
    const BarrierRow* stage = BattleResults_Stage(reward.barriertype);
    if (!stage) return {reward.actorExp, reward.money, reward.gold, 0};
    constexpr int small = 1;
    const bool perfect = reward.fristflag && reward.starflag == 3 && stage->BarrierType != small;
    return {stage->ActorExp, perfect ? stage->Diamond : 0, stage->Money, stage->CardExp};
}

void playStars(int stars) {
    layer->stars->removeAllChildren();
    const auto play = [](const std::string& path, bool loops, std::function<void()> then = {}) {
        const bool hasNext = then != nullptr;
        VectorAnimManager_Create({.path = path,
                                  .src = layer->stars,
                                  .pos = {0, 0},
                                  .isLoop = loops,
                                  .isRemove = hasNext,
                                  .onComplete = std::move(then)});
    };
    if (stars == 3)
        play("combat_3S_1/combat_3S_1", false, [play] { play("combat_3S_2/combat_3S_2", true); });
    else if (stars == 1 || stars == 2)
        play(stars == 2 ? "combat_2S/combat_2S" : "combat_1S/combat_1S", false);
    else
        Log_PrintEmphasis("error starflag!", stars);
}

// The screen's opening animation waits for the stars of the victory to appear, because other screens may open
// at its end (showFollowUps()).
void waitForStars() {
    if (layer->haveStarsLanded) return;
    layer->isWaitingForStars = true;
    layer.player()->pause();
}
void onStarsLanded() {
    layer->haveStarsLanded = true;
    if (std::exchange(layer->isWaitingForStars, false)) layer.player()->resume();
}

// --- the drops, one after another

void reveal(std::size_t item) {
    const NodePtr cell = layer->items->item(static_cast<int>(item));
    // Adds the flash to the list's parent, because the list would cut off its edges. If the cell is still
    // being scrolled into view, the flash appears at the list's end.
    const Rect list = layer->items->worldRect(), place = find(cell, "Panel_11")->worldRect();
    const NodePtr listParent = layer->items->parent()->self();
    const Vec2 middle{std::min(place.x, list.x + list.width - place.width) + place.width / 2,
                      place.y + place.height / 2};
    VectorAnimManager_Create({.path = "combat_get/combat_get_sth",
                              .src = listParent,
                              .pos = listParent->fromWorld(middle),
                              .fps = 60,
                              .isLoop = false,
                              .isRemove = true});
    cell->delay(0.23, [cell, item] {
        const NodePtr face = find(cell, "Panel_12");
        const ItemCount drop = layer->drops[item];
        ItemCell_Set(face, {drop.id, drop.count > 1 ? drop.count : 0});
        face->setVisible(true);
    });
}

// Reveals the won items one after another. The screen's opening animation is paused until seven items are
// revealed, or all if there are fewer.
void BattleWin_PlayAnimation() {
    constexpr std::size_t enough = 7;
    if (layer->revealedCount == layer->drops.size()) {
        if (layer->drops.size() < enough) layer.player()->resume();
        return;
    }
    reveal(layer->revealedCount++);
    constexpr std::size_t cellsInView = 8; // cells side by side; for more, the list scrolls
    if (layer->revealedCount > cellsInView)
        layer->items->scrollToPercent(100.0 * static_cast<double>(layer->revealedCount - cellsInView) /
                                          static_cast<double>(layer->drops.size() - cellsInView),
                                      0.1);
    if (layer->revealedCount == enough) layer.player()->resume();
    layer->items->delay(0.1, BattleWin_PlayAnimation);
}

void BattleWin_setItem() {
    if (layer->drops.empty()) return;
    layer.player()->pause();
    layer->items->delay(0.1, BattleWin_PlayAnimation);
}

void layOutItems() {
    auto& ui = *layer;
    ui.drops.clear();
    ui.revealedCount = 0;
    for (const int id : ui.tabReward.item) {
        const auto same = std::ranges::find(ui.drops, id, &ItemCount::id);
        if (same != ui.drops.end())
            ++same->count;
        else if (id != 0)
            ui.drops.push_back({id, 1});
    }
    ui.items->clear();
    // The prize of the gauntlet, a series of fights, is in a chest and not in this list.
    const bool isGauntlet = ui.tabReward.barriertype == BATTLE_TYPE::ProtectXian;
    const NodePtr emptyText = find(layer.root(), "lab_nothing");
    emptyText->setVisible(ui.drops.empty());
    writeText(emptyText, isGauntlet ? "奖励在灯塔的宝箱里等着你" : "这次什么也没有掉落");
    emptyText->setX(isGauntlet ? 496 : 450); // beside the picture of the chest, or centred
    find(layer.root(), "img_chest")->setVisible(isGauntlet && ui.drops.empty());
    for (std::size_t i = 0; i < ui.drops.size(); ++i) {
        const NodePtr cell = cloneTree(*ui.cell);
        cell->setVisible(true);
        find(cell, "Panel_12")->setVisible(false);
        ui.items->append(cell);
    }
    // Makes the list as wide as its cells, up to itemsWidth; it stays centred.
    const double width = static_cast<double>(ui.drops.size()) * 108 - 8;
    ui.items->setSize({std::clamp(width, 1.0, ui.itemsWidth), ui.items->size().height});
    const NodePtr tray = find(layer.root(), "Panel_tray");
    constexpr double padding = 52, emptyTextWidth = 460;
    tray->setSize({std::max(ui.items->size().width + padding, emptyTextWidth), tray->size().height});
}

// --- the heroes

struct Fighter {
    CardPtr card;
    // The screen shows the hero as fallen. Only set in the gauntlet, where he misses the next fights.
    bool dead = false;
};

// Returns the heroes who have fought, the leading hero first.
std::vector<Fighter> fighters() {
    std::vector<Fighter> team;
    const auto player = getHero();
    const auto add = [&](int guid, int cell, bool dead) {
        constexpr int leaderCell = 5;
        if (const CardPtr card = guid ? getHeroCard(guid) : nullptr)
            team.insert(cell == leaderCell ? team.begin() : team.end(), {card, dead && cell != leaderCell});
    };
    if (layer->tabReward.barriertype == BATTLE_TYPE::ProtectXian)
        for (const auto& hero : ProtectXianFight->tabRetMy) add(hero.guid, hero.pos, hero.hasHp == 0);
    else
        for (const LineupSlot& cell : player->getLineupPart()->getLineupMap(Lineup_GetType()))
            add(cell.guid, cell.pos, false);
    return team;
}

// Centres the heroes on the screen. Only a full team of six stands further left, to leave room for the
// buttons. On a wide screen the heroes are further apart.
void placeHeroes() {
    const auto [across, down] = screenScale();
    const double pitch = 147 * std::clamp(across / down, 1.0, 1.2);
    const auto count = static_cast<double>(std::ranges::count_if(layer->Hero, &Node::visible));
    double x = (count < 6 ? 540 : 456) - pitch * (count - 1) / 2;
    for (const NodePtr& panel : layer->Hero) {
        panel->setX(x);
        x += pitch;
    }
}

void BattleWin_setHero() {
    const std::vector<Fighter> team = fighters();
    const int gainedExp = gains().cardExp, maxLevel = Growth_LastLevel();
    layer->levelledUpPanels.clear();
    for (std::size_t i = 0; i < layer->Hero.size(); ++i) {
        const NodePtr& panel = layer->Hero[i];
        panel->setVisible(i < team.size());
        if (i >= team.size()) continue;
        const Card& card = *team[i].card;
        const int level = card.getInt(Card_Level), exp = card.getInt(Card_Exp);
        const auto* row = findRow<HeroBasePropRow>(level);
        const bool isAtMaxLevel = level >= maxLevel;
        HeroHead_Set(find(panel, "Panel_head"), card);
        find(panel, "img_death")->setVisible(team[i].dead);
        find<Label>(panel, "lab_exp")->setText(std::to_string(gainedExp));
        find(panel, "lab_exp")->setX(isAtMaxLevel ? 34 : 70); // beside the mark img_max, or centred
        find(panel, "img_max")->setVisible(isAtMaxLevel);
        find<ProgressBar>(panel, "LoadingBar_3")
            ->setPercent(row && row->UpgradeExp > 0 ? 100.0 * exp / row->UpgradeExp : 0);
        if (!isAtMaxLevel && exp < gainedExp) layer->levelledUpPanels.push_back(panel);
    }
    placeHeroes();
}

void BattleWin_Levelup() {
    for (const NodePtr& panel : layer->levelledUpPanels) {
        AudioManager.playEffect("ui_hero_lvup.mp3");
        const NodePtr arrow = find(panel, "img_risen");
        arrow->setVisible(true);
        arrow->setScale(0.2);
        arrow->run(act::ease(Ease::BackOut, act::scaleTo(0.3, 1)));
        const NodePtr head = find(panel, "Panel_head");
        VectorAnimManager_Create({.path = "combat_upgrade/combat_upgrade",
                                  .src = head,
                                  .pos = head->box().middle(),
                                  .isLoop = false,
                                  .isRemove = true});
    }
}

// --- leaving the screen

void BattleWin_OnButtonClose() {
    const int type = layer->tabReward.barriertype;
    BattlePauseBox_ReturnMusicState();
    UIManager_UnLoad("BattleWin");
    BattleResults_GoBack(type, true);
}

void BattleWin_OnButtonData() { BattleResults_ShowData(layer->tabReward.barriertype); }

// Returns to the screen where the battle was started. After some victories the server opens a special shop
// for a while: then first asks the player whether to visit it, and opens it over that screen.
void offerShopAndLeave() {
    Shop_OfferFound(layer->tabReward.shopType, BattleWin_OnButtonClose, BattleWin_OnButtonClose);
}

void showFollowUps() {
    LevelUp_ShowAfterBattle();
    if (layer->tabReward.isBestRank) UIManager_Show("ArenaUpgrade");
    layer->close->setTouch(true);
    layer->data->setTouch(true);
    for (std::size_t i = 0; i < layer->drops.size(); ++i)
        BarrierItemTips_OpenOnTouch(find(layer->items->item(static_cast<int>(i)), "Panel_12"),
                                    layer->drops[i].id);
}

void BattleWin_OnAnimationEvent(const std::string& event) {
    if (event == "goldEnded") AnimeFunction_ScrollNumbers(*layer->gold, gains().gold, 20);
    if (event == "itemEnd") BattleWin_setItem();
    if (event == "heroEnd") BattleWin_setHero();
    if (event == "heroLevelup") {
        BattleWin_Levelup();
        waitForStars();
    }
    if (event == "frameEnd") showFollowUps();
}

NodePtr BattleWin_Load() {
    return layer.load("Battle/BattleWin", [](Widgets& ui, const NodePtr& root) {
        ui.close = onClick(root, "btn_close", offerShopAndLeave);
        ui.data = onClick(root, "btn_data", BattleWin_OnButtonData);
        ui.stars = find(root, "Node_1");
        ui.items = find<ListView>(root, "ListView_2");
        ui.itemsWidth = ui.items->size().width;
        ui.items->onEvent([](ScrollView&, ViewEvent) { UIManager_Hide("BarrierItemTips"); });
        for (std::size_t i = 0; i < ui.Hero.size(); ++i)
            ui.Hero[i] = find(find(root, "Panel_Hero"), "Panel_" + std::to_string(i + 1));
        fitToScreen(*root, placeHeroes);
        ui.cell = find(find(root, "Panel_drops"), "Panel_3");
        ui.cell->setVisible(false);
        ui.gold = find<Label>(root, "lab_gold");
    });
}

// Fills the victory screen. It is still hidden by the battle's scene, which closes soon after. All animations
// run on nodes of this screen, which stand still while it is hidden, so the player sees their beginning.
void BattleWin_Show() {
    const NodePtr root = layer.root();
    const auto player = getHero();
    const BattleReward& reward = layer->tabReward;
    const Gains won = gains();
    layer->close->setTouch(false);
    layer->data->setTouch(false);
    layOutItems();
    for (const NodePtr& panel : layer->Hero) panel->setVisible(false);
    const bool highest = player->hasMaxLevel();
    find(root, "lab_exp_won")->setVisible(!highest);
    find(root, "img_max_won")->setVisible(highest);
    find<Label>(root, "lab_exp_won")->setText("+" + std::to_string(won.actorExp));
    layer->gold->setText("0");
    const bool first = reward.fristflag && reward.starflag == 3 && won.diamonds > 0;
    find(root, "Panel_First")->setVisible(first);
    find<Label>(root, "lab_money")->setText(std::to_string(won.diamonds));
    find(root, "Panel_Prize")->setX(first ? 568 : 683); // centres the rewards that are shown
    Analytics_Reward(won.diamonds, "关卡奖励");
    BattleResults_ShowGround(root, reward.barriertype);
    layer->stars->delay(0.1, [] { AudioManager.playEffect("fight_winner.mp3"); });
    playStars(reward.starflag);
    constexpr double landingTime = 1.4;
    layer->stars->delay(landingTime, onStarsLanded);
    layer.player()->onEvent(BattleWin_OnAnimationEvent);
    layer.player()->setSpeed(2);
    layer.player()->play(0);
}

void BattleWin_Hide() { layer->stars->removeAllChildren(); }
} // namespace

void BattleWin_SetData(BattleReward reward) {
    if (layer) layer->tabReward = std::move(reward);
}
extern const ScreenCode Screen_BattleWin{
    .load = BattleWin_Load, .show = BattleWin_Show, .hide = BattleWin_Hide, .touchBegan = [](const Touch&) {
        Log_PrintEmphasis("BattleWin:onTouchBegan");
        return true;
    }};
