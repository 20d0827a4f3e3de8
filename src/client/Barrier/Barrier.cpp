#include "client/Barrier/Barrier.h"
#include "client/HeroUI/GetSoul.h"
#include "client/HeroUI/HeroUI.h"
#include "client/HeroUI/SoulList.h"
#include "client/Home/MoneyShare.h"
#include "client/Home/StaminaOffer.h"
#include "client/Lineup/Lineup.h"
#include "client/Skep/ItemCompose.h"
#include "client/StageData/BarrierChoice.h"
#include "client/StageData/StageRecord.h"
#include "client/Tips/BarrierItemTips.h"
#include "client/Tips/BarrierMonsterTips.h"
#include "core/Log.h"
#include "engine/Action.h"
#include "engine/Director.h"
#include "game/Scp/Scp.h"
#include "game/Stage.h"
#include "game/Trial.h"
#include "player/BarrierPart.h"
#include "player/EntityClient.h"
#include "ui/AudioManager.h"
#include "ui/HeroHead.h"
#include "ui/ItemCell.h"
#include "ui/MsgBox.h"
#include "ui/Screen.h"
#include "ui/ScreenMoment.h"
#include "ui/StringEffect.h"
#include "ui/VectorAnimManager.h"
#include <array>
#include <utility>

namespace {
constexpr int ThreeStars = 3, CellCount = 5;

struct Widgets {
    std::shared_ptr<Label> title, cost, attempts, diamonds, sweepCount;
    std::array<std::shared_ptr<Image>, ThreeStars> stars;
    std::array<NodePtr, CellCount> monsters, drops;
    NodePtr boss, firstClear, sweeps, noSweeps, times, side, sideLine;
    std::shared_ptr<Button> fight, sweepOnce, sweepMore, buyTimes;
    NodePtr glow;        // light around the fight button, while it can be tapped
    int sweepRounds = 0; // how many times a tap on sweepMore repeats the stage without fighting
    bool isCountPressed = false;
};
ScreenLayer<Widgets> layer;

const BarrierRow* stageRow() { return findStage(Barrier->curtype, Barrier->curBarrierid); }
StageRecord stageRecord() { return findStageRecord(Barrier->curtype, Barrier->curBarrierid); }
int stamina() { return getHero()->getInt(Player_God_Stamina); }

// --- Showing the stage

std::string titleOf(const BarrierRow& stage) {
    const int type = Barrier->curtype;
    if (isTrial(type)) {
        const CfgRow* trial = GetEntry(cfg_virtrialbarrier, Barrier->curBarrierid);
        return "虚拟试炼-" + (trial ? trial->getText("Name") : "");
    }
    if (type == BATTLE_TYPE::FORTFIELD) {
        const auto mode = StringEffect_GetWords(3161);
        return (mode ? mode->text + "-" : "") + stage.Name;
    }
    const CfgRow* chapter = findChapter({type == BATTLE_TYPE::Elite}, stage.BeChapter);
    return (chapter ? chapter->getText("Name") + "-" : "") + stage.Name;
}

// Shows the monsters side by side. The fifth is their leader, whose cell is larger.
void showMonsters(const std::vector<int>& monsters) {
    double x = 0;
    for (std::size_t i = 0; i < CellCount; ++i) {
        const int id = i < monsters.size() ? monsters[i] : 0;
        const NodePtr& cell = layer->monsters[i];
        cell->setVisible(id != 0);
        if (id == 0) continue;
        HeroHead_SetMonster(cell, id, MonsterFrame::AdvanceLevel);
        BarrierMonsterTips_OpenOnTouch(cell, id);
        const double width = cell->size().width * cell->scaleX(), gap = 12;
        cell->setX(x + width / 2);
        x += width + gap;
    }
    layer->boss->setVisible(layer->monsters.back()->visible());
    constexpr double besideLevel = 10; // so that the "boss" sign doesn't cover the monster's level
    layer->boss->setX(layer->monsters.back()->position().x + besideLevel);
}

void showDrops(const std::vector<int>& drops) {
    for (std::size_t i = 0; i < CellCount; ++i) {
        const int id = i < drops.size() ? drops[i] : 0;
        layer->drops[i]->setVisible(id != 0);
        if (id == 0) continue;
        ItemCell_Set(layer->drops[i], {id, 0});
        BarrierItemTips_OpenOnTouch(layer->drops[i], id);
    }
}

// Returns how many times a tap on the button sweepMore repeats the stage without fighting: 0 if the player
// lacks stamina, no value if no attempts are left. For a raid boss, stamina is only checked after the tap.
std::optional<int> sweepCount(const BarrierRow& stage, int left) {
    const int affordable = stage.Stamina > 0 ? stamina() / stage.Stamina : maxSweeps;
    if (Barrier->curtype == BATTLE_TYPE::FORTFIELD) return left > 0 ? std::optional(left) : std::nullopt;
    if (left > 0) return std::min(left, affordable);
    const bool isUnlimited = Barrier->curtype == BATTLE_TYPE::Normal && stage.BarrierDayNum == 0;
    return isUnlimited ? std::optional(std::min(maxSweeps, affordable)) : std::nullopt;
}

void showSweeps(const BarrierRow& stage, const StageRecord& record) {
    const bool allowed = !isTrial(Barrier->curtype) || GetConfig("VirtrailRaidOnOff", 1) == 1;
    layer->sweeps->setVisible(record.stars == ThreeStars && allowed && !isSmallStage(stage));
    const auto count = sweepCount(stage, record.left);
    layer->sweepRounds = count.value_or(0);
    layer->sweepCount->setText("扫荡" + std::to_string(layer->sweepRounds) + "次");
    layer->sweepOnce->setVisible(count.has_value());
    layer->sweepMore->setVisible(count.has_value());
    layer->noSweeps->setVisible(!count);
}

void setStarFlag(int stars) {
    for (int i = 0; i < ThreeStars; ++i)
        layer->stars[i]->setPicture(i < stars ? "Barrier/level_details_text_s"
                                              : "Barrier/level_details_text_s_gray");
}

// Sets the height of the side panel. A small stage can be won only once, so its panel is lower and has no
// dividing line: the buttons for repeating the stage are missing.
void resizeSidePanel(bool small) {
    constexpr double fullHeight = 392, lowHeight = 160;
    layer->side->setSize({layer->side->size().width, small ? lowHeight : fullHeight});
    layer->sideLine->setVisible(!small);
}

// --- Fighting, sweeping (repeating a stage without fighting), buying attempts

void Barrier_Fight() {
    const BarrierRow* stage = stageRow();
    const int type = Barrier->curtype;
    if (!stage) return;
    const StageRecord record = stageRecord();
    const bool isLimited =
        type == BATTLE_TYPE::Normal ? stage->BarrierDayNum > 0 : type != BATTLE_TYPE::FORTFIELD;
    if (isLimited && record.left <= 0) return StringEffecf_FloatWord(1022);
    if (stamina() < stage->Stamina) return StaminaOffer_FromStage();
    if (type == BATTLE_TYPE::Normal && isSmallStage(*stage) && record.stars != 0)
        return StringEffecf_FloatWord(1024);
    Lineup_SetData({.type = LineupType::LEVEL, .barrierId = Barrier->curBarrierid, .barriertype = type});
    UIManager_Show("Lineup");
}

void Barrier_OnButtonRaids(int times) {
    const BarrierRow* stage = stageRow();
    if (!stage) return;
    const int type = Barrier->curtype, id = Barrier->curBarrierid;
    const bool isLimited = type == BATTLE_TYPE::Normal ? stage->BarrierDayNum > 0 : true;
    if (times == 0) return StaminaOffer_FromStage();
    if (isLimited && stageRecord().left <= 0) return StringEffecf_FloatWord(isTrial(type) ? 1054 : 1022);
    if (stamina() < stage->Stamina * times) return StaminaOffer_FromStage();
    Barrier->swept = {.stage = Barrier_GetData(), .left = stageRecord().left - times};
    getHero()->getBarrierPart()->requestRaids(id, times, type);
}

// Handles touches on the button that repeats the stage several times without fighting. Its label isn't a
// child of the button, so this function moves the label while the button is pressed.
void sweepMore(Widget&, TouchPhase phase) {
    const bool down = phase == TouchPhase::Began;
    if (std::exchange(layer->isCountPressed, down) != down)
        layer->sweepCount->run(act::moveBy(0.005, down ? Vec2{3, -3} : Vec2{-3, 3}));
    if (phase != TouchPhase::Ended) return;
    AudioManager.playButtonEffect();
    Barrier_OnButtonRaids(layer->sweepRounds);
}

// Buys another attempt at `stage`, after the player has agreed to the price. The stage is a parameter,
// because Barrier->curBarrierid may have changed while the message box was open: the reply to an earlier
// request for a fight sets it.
void Barrier_OnButtonBuy(int stage) { getHero()->getBarrierPart()->requestBuyEliteTimes(stage); }

void Barrier_OnButtonBuyTimes() {
    const auto player = getHero();
    BarrierPart& stages = *player->getBarrierPart();
    const int id = Barrier->curBarrierid;
    const int bought = isEliteStage(id) ? stages.getEliteBarrierBuyNums(id) : stages.getBarrierBuyNums(id);
    const auto price = attemptsPrice(player->getInt(Player_God_VipLevel), bought);
    if (!price) return StringEffecf_FloatWord(1020);
    if (!player->isMoneyEnough(*price)) return StringEffecf_FloatWord(1027);
    MsgBox_SetData({.tabMsgInfo = {{1026, {*price, bought}}}, .funOk = [id] { Barrier_OnButtonBuy(id); }});
    UIManager_Show("MsgBox");
}

// --- The screen

void Barrier_OnButtonClose() { UIManager_Hide("Barrier"); }

void showFightButton() {
    const bool ready = stageRow() && (Barrier->curtype != BATTLE_TYPE::FORTFIELD || stageRecord().left > 0);
    layer->fight->setEnabled(ready);
    layer->fight->setBright(ready);
    if (!ready) return removeNode(layer->glow);
    if (!layer->glow)
        layer->glow = VectorAnimManager_Create({.path = "level_go_fight/level_go_fight",
                                                .src = layer->fight,
                                                .pos = layer->fight->box().middle()});
}

void Barrier_OnAnimationEvent(const std::string& event) {
    if (event != "btnEnd") return;
    showFightButton();
    ScreenMoment_Report(ScreenMoment::ContentReady);
}

NodePtr Barrier_Load() {
    return layer.load("Barrier/Barrier", [](Widgets& ui, const NodePtr& root) {
        ui.title = find<Label>(root, "lab_zj");
        ui.cost = find<Label>(root, "lab_cost");
        ui.attempts = find<Label>(root, "lab_lefttimes");
        ui.diamonds = find<Label>(root, "lab_pmoney");
        ui.sweepCount = find<Label>(root, "lab_raidsnum");
        ui.boss = find(root, "img_boss");
        ui.firstClear = find(root, "Panel_wz");
        ui.sweeps = find(root, "Panel_sd");
        ui.noSweeps = find(root, "lab_done");
        ui.times = find(root, "Panel_times");
        ui.side = find(root, "Panel_side");
        ui.sideLine = find(root, "Panel_sideline");
        for (std::size_t i = 0; i < CellCount; ++i) {
            ui.monsters[i] = find(root, "Panel_small" + std::to_string(i + 1));
            ui.drops[i] = find(root, "Panel_item" + std::to_string(i + 1));
        }
        for (std::size_t i = 0; i < ThreeStars; ++i)
            ui.stars[i] = find<Image>(root, "img" + std::to_string(i + 1));
        onClick(root, "btn_battal", Barrier_Fight);
        onClick(root, "btn_raids", [] { Barrier_OnButtonRaids(1); });
        onClick(root, "btn_buytimes", Barrier_OnButtonBuyTimes);
        ui.fight = find<Button>(root, "btn_battal");
        ui.sweepOnce = find<Button>(root, "btn_raids");
        ui.sweepMore = find<Button>(root, "btn_raidsnum");
        ui.sweepMore->onTouch(sweepMore);
        ui.buyTimes = find<Button>(root, "btn_buytimes");
        find<Widget>(root, "Panel_34")->onTap(Barrier_OnButtonClose);
        layer.player()->onEvent(Barrier_OnAnimationEvent);
        layer.tabControl() = {ui.fight};
        MoneyShare_Create("Barrier", find(root, "Node_money"));
    });
}

void Barrier_Show() {
    layer->fight->setEnabled(false);
    layer->fight->setBright(true); // the button may still be dark from a stage without attempts left
    playOpening(*layer.player());
    // The second tap of a double tap must not hit a button that spends stamina.
    Director::get().touches().ignoreQuickTapsThatCost();
    Barrier_Update();
}

void Barrier_Hide() {
    // Updates the screens from which the player may have opened this one: he may have won something here.
    SoulList_Refresh();
    GetSoul_Refresh();
    HeroUI_Refresh();
    ItemCompose_UpdateItemCount();
    if (layer) removeNode(layer->glow);
}

bool Barrier_OnTouchBegan(const Touch&) {
    Log_PrintEmphasis("Barrier:onTouchBegan");
    return true;
}
} // namespace
extern const ScreenCode Screen_Barrier{
    .load = Barrier_Load, .show = Barrier_Show, .hide = Barrier_Hide, .touchBegan = Barrier_OnTouchBegan};

void Barrier_Update() {
    if (!layer || !layer.root()->parent()) return;
    MoneyShare_SetData("Barrier");
    static const BarrierRow none{};
    const BarrierRow* found = stageRow();
    const BarrierRow& stage = found ? *found : none;
    const int type = Barrier->curtype;
    const StageRecord record = stageRecord();
    layer->title->setText(found ? titleOf(stage) : "");
    layer->cost->setText(std::to_string(stage.Stamina));
    setStarFlag(record.stars);
    resizeSidePanel(found && isSmallStage(stage));
    showMonsters(stage.MonsterInfo);
    showDrops(stage.DropShow);
    showSweeps(stage, record);
    const bool isCampaign = type == BATTLE_TYPE::Normal || type == BATTLE_TYPE::Elite;
    layer->firstClear->setVisible(!isTrial(type) && !isSmallStage(stage) && record.stars < ThreeStars &&
                                  stage.Diamond > 0);
    layer->diamonds->setText(std::to_string(stage.Diamond));
    const bool isLimited = stage.BarrierDayNum > 1 || type == BATTLE_TYPE::FORTFIELD;
    layer->times->setVisible(found && isLimited);
    layer->attempts->setText(std::to_string(record.left) + "/" + std::to_string(stage.BarrierDayNum));
    const bool canBuyMore = isCampaign && isLimited && record.left == 0 && record.stars == ThreeStars;
    layer->buyTimes->setVisible(canBuyMore);
    constexpr double beforeButton = 164, atEdge = 206;
    layer->attempts->setX(canBuyMore ? beforeButton : atEdge);
    // A raid boss can be fought only while attempts are left, and their number may have changed. During the
    // opening animation the fight button stays disabled; the animation's end updates it.
    if (!layer.player()->playing()) showFightButton();
}
