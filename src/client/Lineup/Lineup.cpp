#include "client/Lineup/Lineup.h"
#include "client/Home/StaminaOffer.h"
#include "client/Lineup/Formation.h"
#include "client/Lineup/LeaderSkills.h"
#include "client/StageData/BarrierChoice.h"
#include "core/Log.h"
#include "engine/Action.h"
#include "game/Entity/Growth.h"
#include "game/ProtectXian.h"
#include "game/Scp/Scp.h"
#include "game/Stage.h"
#include "player/ArenaPart.h"
#include "player/BarrierPart.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "player/ProtectXianPart.h"
#include "ui/AnimeFunction.h"
#include "ui/AnimeGridView.h"
#include "ui/AudioManager.h"
#include "ui/HeroHead.h"
#include "ui/MsgBox.h"
#include "ui/QuietTap.h"
#include "ui/Screen.h"
#include "ui/SkeletonManager.h"
#include "ui/StringEffect.h"
#include "ui/VectorAnimManager.h"
#include <algorithm>
#include <numeric>

namespace {
AccountState<LineupEntryInfo> Lineup;
struct RequestedFight {
    LineupEntryInfo entry;
    BarrierEntryInfo stage;
    bool isAwaitingReply = false;
};
AccountState<RequestedFight> lastRequestedFight;

constexpr int cellsOnScreen[] = {2, 3, 5, 6, 8, 9};                  // three of the nine are never used
enum LineupHeroFilter { ALLHERO, FRONT, MIDDLE, BACK, FilterCount }; // tabs of the hero list, see isInRow()

struct Widgets {
    struct Cell {
        NodePtr floor; // picture of an empty cell
        WidgetPtr touch;
        std::shared_ptr<VectorAnimation> below{}, above{}; // light around the hero; null in an empty cell
    };
    struct Figure {
        NodePtr stand; // parent of the hero's figure; moves from cell to cell
        int cell = 0;
    };
    Formation formation;
    std::map<int, Cell> cells;
    std::map<int, Figure> figures; // the heroes in the line-up, by their guid
    NodePtr ground;                // parent of the figures and effects
    std::shared_ptr<Label> power;
    std::shared_ptr<Image> battleTitle;
    NodePtr gauntletTitle;
    WidgetPtr back, battle;
    NodePtr battleGlow, skillsGlow;

    std::vector<CardPtr> heroes; // shown in the hero list
    AnimeGridView list, gauntletList;
    std::array<std::shared_ptr<Button>, FilterCount> tabs;
    int filter = ALLHERO;
    LeaderSkills skills;
};
ScreenLayer<Widgets> layer;

bool isGauntlet() { return Lineup->type == LineupType::PROTECTXIAN; }
bool hasTarget() { return Lineup->barrierId != 0 || Lineup->otherActorId || isGauntlet(); }
AnimeGridView& heroList() { return isGauntlet() ? layer->gauntletList : layer->list; }

CardPtr cardOf(int guid) { return getHero()->getCardPart()->findCardByGuidFromIsCall(guid); }

// --- The formation

void fillCellEffects(int number, Widgets::Cell& cell) {
    const bool isOccupied = layer->formation.at(number) != 0;
    cell.floor->setVisible(!isOccupied);
    if (isOccupied && !cell.below) {
        const Vec2 at = cell.touch->position();
        constexpr double scale = 0.9;
        cell.below = VectorAnimManager_Create(
            {.path = "herowait_under", .src = layer->ground, .pos = at, .scale = scale, .fps = 15});
        cell.below->setZ(0);
        cell.above = VectorAnimManager_Create(
            {.path = "herowait_light",
             .src = layer->ground,
             .pos = at,
             .scale = scale,
             .isLoop = false,
             .onSequence = [](VectorAnimation& light, const std::string&) { light.play("step2", true); }});
        cell.above->setZ(20);
        cell.above->play("step2", true); // "step1" is a beam of light, only for new heroes
    }
    if (isOccupied) return;
    removeNode(cell.below);
    removeNode(cell.above);
}

// A hero who is already in the line-up walks to his new cell; for a new hero, a figure is created.
void Lineup_SetHeroSkeleton(int guid, int cell) {
    constexpr int walkTag = 1;
    const Vec2 at = layer->cells[cell].touch->position();
    Widgets::Figure& figure = layer->figures[guid];
    if (!figure.stand) {
        const HeroRow& hero = *cardOf(guid)->getHeroEntry();
        figure.stand = std::make_shared<Node>();
        figure.stand->squeeze = Node::Squeeze::Evenly;
        figure.stand->setScale(0.65 * hero.scale / 100);
        figure.stand->setPosition(at);
        layer->ground->add(figure.stand);
        SkeletonManager_New({.name = hero.BoneRes, .src = figure.stand});
        layer->cells[cell].above->play("step1", false);
    } else if (figure.cell != cell) {
        figure.stand->run(act::moveTo(0.18, at), walkTag);
    }
    figure.cell = cell;
    const bool lower = cell % 3 == 0;
    figure.stand->setZ(lower ? 12 : 10);
}

void showFormation() {
    const Formation& formation = layer->formation;
    std::erase_if(layer->figures, [&](const auto& each) {
        const bool hasLeft = formation.cellOf(each.first) == 0;
        if (hasLeft) each.second.stand->remove();
        return hasLeft;
    });
    int power = 0;
    for (auto& [number, cell] : layer->cells) {
        fillCellEffects(number, cell);
        const int guid = formation.at(number);
        if (guid == 0) continue;
        Lineup_SetHeroSkeleton(guid, number);
        power += cardOf(guid)->getPower();
    }
    AnimeFunction_ShowPower(layer->power, power, Lineup->type);
}

// --- The hero list

void highlight(const NodePtr& cell, const Card& hero) { // highlights a hero who is in the line-up
    for (const char* part : {"image_selected", "image_light"})
        find(cell, part)->setVisible(layer->formation.cellOf(hero.getGuid()) != 0);
}

void highlightHeroes() {
    const auto& cells = heroList().cells();
    for (std::size_t i = 0; i < cells.size() && i < layer->heroes.size(); ++i)
        highlight(cells[i].csbNode, *layer->heroes[i]);
}

// Adds the hero to the line-up or, if he is already in it, removes him. Called when the player taps the hero
// in the list or on his cell.
void Lineup_OnHeroBattleArray(int guid) {
    Formation& formation = layer->formation;
    const auto change = formation.cellOf(guid) != 0 ? formation.takeOff(guid) : formation.add(guid);
    if (change == Formation::Change::Full) StringEffecf_FloatWord(2012);
    if (change == Formation::Change::LeaderStays) StringEffecf_FloatWord(2008);
    if (change != Formation::Change::Done) return;
    showFormation();
    highlightHeroes();
}

void fillHero(const AnimeCell& cell, int index) {
    const Card& hero = *layer->heroes[index];
    HeroHead_Set(find(cell.csbNode, "panel_hero"), hero);
    highlight(cell.csbNode, hero);
    cell.touchPanel->setTouch(true);
    onClick(cell.touchPanel, [guid = hero.getGuid()] { Lineup_OnHeroBattleArray(guid); });
}

void Lineup_SetNormalHeroInfo(const AnimeCell& cell, int index) {
    fillHero(cell, index);
    cell.touchPanel->tag = layer->heroes[index]->getGuid();
    // The newcomer's guide (a tutorial) points at the cells by their position in this list.
    layer.tabControl().push_back(cell.touchPanel);
}

// Fills a cell of the hero list before a fight of the gauntlet: with the hp and mp that the hero has left
// after the earlier fights.
void Lineup_SetXiAnHeroHeroInfo(const AnimeCell& cell, int index) {
    fillHero(cell, index);
    const auto& remaining = ProtectXianFight->tabCanLineup; // hp and mp after earlier fights
    const auto found = remaining.find(layer->heroes[index]->getGuid());
    const auto left = found == remaining.end() ? ProtectXianFightState::Hero{1, 1} : found->second;
    const bool dead = left.hasHp <= 0;
    find<ProgressBar>(cell.csbNode, "LoadingBar_hp")
        ->setPercent(100.0 * left.hasHp / std::max(1, left.maxHp));
    find<ProgressBar>(cell.csbNode, "LoadingBar_mp")
        ->setPercent(100.0 * left.hasMp / std::max(1, left.maxMp));
    find(cell.csbNode, "image_dead")->setVisible(dead);
    cell.touchPanel->setTouch(!dead);
    if (dead) find(cell.csbNode, "panel_hero")->visit([](Node& part) { part.setProgram(ProgramType::Gray); });
}

// Fills the hero list with the heroes who belong to one row of the formation (front, middle or back), or with
// all heroes. The leading hero comes first.
void Lineup_ReloadHeroData(int filter) {
    constexpr int perLine = 4, fixedControls = 3;
    layer->filter = filter;
    for (int i = 0; i < FilterCount; ++i) {
        const auto& tab = layer->tabs[i];
        tab->setEnabled(i != filter);
        tab->setBright(i != filter); // the selected tab uses the button's disabled look
        tab->setZ(i == filter);      // the other tabs lie behind the frame
    }
    const auto player = getHero();
    layer->heroes.clear();
    for (const CardPtr& card : player->getCardPart()->getIsCallCard()) {
        if (isInRow(card->getGuid(), filter) &&
            (!isGauntlet() || card->getInt(Card_Level) >= ProtectXian_HeroLevel))
            layer->heroes.push_back(card);
    }
    const int leader = Growth_LeadingHero();
    std::stable_partition(layer->heroes.begin(), layer->heroes.end(),
                          [=](const CardPtr& card) { return card->getId() == leader; });
    auto& controls = layer.tabControl();
    controls.resize(std::min<std::size_t>(controls.size(), fixedControls));
    heroList().reloadList(perLine, static_cast<int>(layer->heroes.size()));
    find(layer.root(), "lab_none")->setVisible(layer->heroes.empty());
}

// --- The checks before a fight. Each calls the next one, some only after the player has confirmed.

void confirm(int question, std::function<void()> then) {
    MsgBox_SetData({.tabMsgInfo = {{question, {}}}, .funOk = std::move(then)});
    UIManager_Show("MsgBox");
}

void Lineup_RequestBattle() {
    const auto player = getHero();
    // The player may have been asked to confirm. Meanwhile Lineup_CheckOpponent() may have closed this
    // screen, which empties the line-up: then there is nothing to save or to request.
    if (!UIManager_IsOpen("Lineup")) return;
    std::array<LineupSlot, LineupCells> slots;
    for (int cell = 1; cell <= LineupCells; ++cell) slots[cell - 1] = {cell, layer->formation.at(cell)};
    LineupPart& lineups = *player->getLineupPart();
    lineups.updateLineupInfo(Lineup->type, slots, layer->skills.chosen());
    lineups.saveLineupToServer(Lineup->type);
    // Stores the heroes' levels, so that the result screen can show who has reached a new level in the fight.
    lineups.setLineupCardLevel(Lineup->type);
    if (!hasTarget()) return UIManager_Hide("Lineup");
    *lastRequestedFight = {*Lineup, Barrier_GetData(), true};
    // Blocks touches until the reply comes. This overlay can't be shown any earlier, because the message
    // boxes of the checks before this would close it.
    UIManager_Show("Loading");
    if (isGauntlet())
        player->getProtectXianPart()->RequestFight(ProtectXianMain->otherActorId, ProtectXianMain->otherFlag);
    else if (Lineup->otherActorId)
        player->getArenaPart()->Challenge(*Lineup->otherActorId, Lineup->dummyFlag);
    else
        player->getBarrierPart()->requestFight(Lineup->barrierId, Lineup->barriertype, Lineup->type);
}

void Lineup_CheckSkill() {
    if (!layer) return;
    const int learnedCount = layer->skills.learnedCount(), chosenCount = layer->skills.chosenCount();
    Log_PrintInfo("Lineup_CheckSkill isCheckOk = ", chosenCount >= std::min(learnedCount, 2));
    if (learnedCount > 0 && chosenCount == 0) return confirm(2010, Lineup_RequestBattle);
    if (learnedCount >= 2 && chosenCount < 2) return confirm(2053, Lineup_RequestBattle);
    Lineup_RequestBattle();
}

void Lineup_CheckHeroCount() {
    const int owned = getHero()->getCardPart()->getGainCardCount(), placed = layer->formation.count();
    if (placed == 0)
        return StringEffecf_FloatWord4String("至少要有一名英雄上阵"); // a fight without heroes can't start
    if (placed < std::min(owned, Formation::MaxHeroes))
        return confirm(owned < Formation::MaxHeroes ? 2052 : 2009, Lineup_CheckSkill);
    Lineup_CheckSkill();
}

void Lineup_CheckStamina() {
    if (Lineup->barrierId != 0) {
        const BarrierRow* stage = findStage(Lineup->barriertype, Lineup->barrierId);
        if (!stage) return Log_PrintError("There is no stage", Lineup->barrierId);
        if (getHero()->getInt(Player_God_Stamina) < stage->Stamina)
            return StringEffecf_FloatWord(1023, {}, {.callbackfun = StaminaOffer_FromMoneyBar});
    }
    Lineup_CheckHeroCount();
}

// --- The screen

NodePtr Lineup_Load() {
    return layer.load("Lineup/Lineup", [](Widgets& ui, const NodePtr& root) {
        ui.ground = find(root, "Panel_ground");
        for (const int cell : cellsOnScreen) {
            const std::string at = std::to_string(cell);
            const auto touch = find<Widget>(root, "Panel_cell" + at);
            ui.cells[cell] = {.floor = find(root, "image_floor" + at), .touch = touch};
            onQuietTap(touch, [cell] {
                const int guid = layer->formation.at(cell);
                if (guid == 0) return;
                AudioManager.playButtonEffect();
                Lineup_OnHeroBattleArray(guid);
            });
        }
        ui.power = find<Label>(root, "labPower");
        ui.battleTitle = find<Image>(root, "image_battle");
        ui.gauntletTitle = find(root, "Panel_gauntlet");
        for (int i = 0; i < FilterCount; ++i) {
            const std::string name = "Button_filter" + std::to_string(i + 1);
            ui.tabs[i] = find<Button>(root, name);
            onClick(root, name, [i] { Lineup_ReloadHeroData(i); });
        }
        const AnimeGridOptions options{.uiScrollView = find<ScrollView>(root, "scv_heroes"),
                                       .touchPanel = find<Widget>(root, "panel_touch"),
                                       .csbName = "Lineup/NormalHero",
                                       .setDataCallback = Lineup_SetNormalHeroInfo,
                                       .speed = 2,
                                       .isOrder = true,
                                       .isSingle = true};
        AnimeGridOptions gauntletOptions = options;
        gauntletOptions.uiScrollView = find<ScrollView>(root, "scv_gauntlet");
        gauntletOptions.touchPanel = find<Widget>(root, "panel_gauntletTouch");
        gauntletOptions.csbName = "Lineup/XiAnHero";
        gauntletOptions.setDataCallback = Lineup_SetXiAnHeroHeroInfo;
        ui.list.create(options);
        ui.gauntletList.create(gauntletOptions);
        ui.skills.bind(root);
        ui.back = onClick(root, "btn_back", [] { UIManager_Hide("Lineup"); });
        ui.battle = onClick(root, "btn_battle", Lineup_CheckStamina);
        layer.tabControl() = {ui.back, ui.battle, ui.skills.first()};
    });
}

void Lineup_SetBattleButtonType() {
    layer->battleTitle->setPicture(hasTarget() ? "Lineup/button_battle_1" : "Lineup/button_battle_2");
    layer->gauntletTitle->setVisible(isGauntlet());
    find(layer.root(), "scv_heroes")->setVisible(!isGauntlet());
    find(layer.root(), "scv_gauntlet")->setVisible(isGauntlet());
}

void Lineup_Show() {
    const auto player = getHero();
    const int type = Lineup->type;
    Lineup_SetBattleButtonType();
    const Vec2 middle = layer->battle->box().middle();
    if (!layer->battleGlow)
        layer->battleGlow = VectorAnimManager_Create(
            {.path = "arry_gofight", .src = layer->battle, .pos = middle, .fps = 20});
    if (!layer->skillsGlow)
        layer->skillsGlow = AnimeFunction_CreateAnim({.fileName = "lesder",
                                                      .parentNode = find(layer.root(), "Panel_skillTitle"),
                                                      .playTime = 0.03,
                                                      .isLoop = true,
                                                      .pos = {48, 22},
                                                      .scale = 0.66});
    std::vector<LineupSlot> saved;
    for (const LineupSlot& slot : player->getLineupPart()->getLineupMap(type))
        if (const CardPtr card = cardOf(slot.guid); card && card->getHeroEntry()) saved.push_back(slot);
    layer->formation.load(saved);
    layer->skills.show(player->getCardPart()->findLeadingCard(),
                       player->getLineupPart()->getSkillIdTab(type));
    showFormation();
    if (!isGauntlet()) player->getCardPart()->putLeadingCardFirst();
    Lineup_ReloadHeroData(ALLHERO);
}

void Lineup_Hide() {
    if (!layer) return;
    layer->formation.load({});
    showFormation();
    layer->skills.hide();
    layer->heroes.clear();
    layer->list.removeAllChild();
    layer->gauntletList.removeAllChild();
    removeNode(layer->battleGlow);
    removeNode(layer->skillsGlow);
}
} // namespace
extern const ScreenCode Screen_Lineup{.load = Lineup_Load, .show = Lineup_Show, .hide = Lineup_Hide};

void Lineup_SetData(const LineupEntryInfo& entry) {
    if (entry.type < LineupType::LEVEL || entry.type >= LineupType::LINEUPMAX)
        return Log_PrintEmphasis("error param = ", entry.type);
    *Lineup = entry;
}

void Lineup_CheckOpponent() {
    const auto& opponent = Lineup->otherActorId;
    if (opponent && !getHero()->getArenaPart()->findActor(*opponent)) UIManager_Hide("Lineup");
}

bool Lineup_TakeAnswer(int stage, int battleType) {
    if (!lastRequestedFight->isAwaitingReply)
        return true; // a repeated or unrequested reply: keeps the current stage
    if (lastRequestedFight->entry.barrierId != stage || lastRequestedFight->entry.barriertype != battleType)
        return false;
    lastRequestedFight->isAwaitingReply = false;
    Barrier_SetData(lastRequestedFight->stage);
    return true;
}

int Lineup_GetType() { return lastRequestedFight->entry.type; }
