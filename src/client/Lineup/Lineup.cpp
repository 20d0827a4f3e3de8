#include "client/Lineup/Lineup.h"
#include "client/Barrier/Barrier.h"
#include "client/Battle/BattleScene.h"
#include "client/Home/StaminaOffer.h"
#include "client/Lineup/Formation.h"
#include "client/Lineup/LeaderSkills.h"
#include "client/ProtectXian/ProtectXianFight.h"
#include "client/ProtectXian/ProtectXianMain.h"
#include "core/Log.h"
#include "engine/Action.h"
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
struct AskedFight {
    LineupEntryInfo entry;
    BarrierEntryInfo stage;
    bool awaited = false;
};
AccountState<AskedFight> asked; // the last one

constexpr int cellsOnScreen[] = {2, 3, 5, 6, 8, 9};                  // the others are never used
enum LineupHeroFilter { ALLHERO, FRONT, MIDDLE, BACK, FilterCount }; // as isInRow counts

struct Widgets {
    struct Cell {
        NodePtr floor; // its mark, while nobody stands there
        WidgetPtr touch;
        NodePtr below{}, above{}; // effects, while somebody does
    };
    struct Figure {
        NodePtr stand; // moves from cell to cell
        int cell = 0;
    };
    Formation formation;
    std::map<int, Cell> cells;
    std::map<int, Figure> figures; // by guid
    NodePtr ground;                // on which they stand
    std::shared_ptr<Label> power;
    std::shared_ptr<Image> battleTitle;
    NodePtr gauntletTitle;
    WidgetPtr back, battle;
    NodePtr battleGlow, skillsGlow;

    std::vector<CardPtr> heroes; // in the list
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

// --- On the ground

void fillCellEffects(int number, Widgets::Cell& cell) {
    const bool stands = layer->formation.at(number) != 0;
    cell.floor->setVisible(!stands);
    if (stands && !cell.below) {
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
    }
    if (stands || !cell.below) return;
    cell.below->remove();
    cell.above->remove();
    cell.below = cell.above = nullptr;
}

// Whoever stood there already walks to his new cell; only who is new is made.
void Lineup_SetHeroSkeleton(int guid, int cell) {
    constexpr int walking = 1;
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
    } else if (figure.cell != cell) {
        figure.stand->run(act::moveTo(0.18, at), walking);
    }
    figure.cell = cell;
    const bool lower = cell % 3 == 0;
    figure.stand->setZ(lower ? 12 : 10);
}

void showFormation() {
    const Formation& formation = layer->formation;
    std::erase_if(layer->figures, [&](const auto& each) {
        const bool gone = formation.cellOf(each.first) == 0;
        if (gone) each.second.stand->remove();
        return gone;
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

// --- The list beside it

void mark(const NodePtr& cell, const Card& hero) { // who stands on the ground
    for (const char* part : {"image_selected", "image_light"})
        find(cell, part)->setVisible(layer->formation.cellOf(hero.getGuid()) != 0);
}

void markHeroes() {
    const auto& cells = heroList().cells();
    for (std::size_t i = 0; i < cells.size() && i < layer->heroes.size(); ++i)
        mark(cells[i].csbNode, *layer->heroes[i]);
}

void Lineup_OnHeroBattleArray(int guid) { // on a tap on him, here or there
    Formation& formation = layer->formation;
    const auto done = formation.cellOf(guid) != 0 ? formation.takeOff(guid) : formation.add(guid);
    if (done == Formation::Change::Full) StringEffecf_FloatWord(2012);
    if (done == Formation::Change::LeaderStays) StringEffecf_FloatWord(2008);
    if (done != Formation::Change::Done) return;
    showFormation();
    markHeroes();
}

void fillHero(const AnimeCell& cell, int index) {
    const Card& hero = *layer->heroes[index];
    HeroHead_Set(find(cell.csbNode, "panel_hero"), hero);
    mark(cell.csbNode, hero);
    cell.touchPanel->setTouch(true);
    onClick(cell.touchPanel, [guid = hero.getGuid()] { Lineup_OnHeroBattleArray(guid); });
}

void Lineup_SetNormalHeroInfo(const AnimeCell& cell, int index) {
    fillHero(cell, index);
    cell.touchPanel->tag = layer->heroes[index]->getGuid();
    layer.tabControl().push_back(cell.touchPanel); // the guide counts them as they are made
}

void Lineup_SetXiAnHeroHeroInfo(const AnimeCell& cell, int index) { // with his wounds
    fillHero(cell, index);
    const auto& carried = ProtectXianFight->tabCanLineup; // from his last fight there
    const auto found = carried.find(layer->heroes[index]->getGuid());
    const auto left = found == carried.end() ? ProtectXianFightState::Hero{1, 1} : found->second;
    const bool dead = left.hasHp <= 0;
    find<ProgressBar>(cell.csbNode, "LoadingBar_hp")
        ->setPercent(100.0 * left.hasHp / std::max(1, left.maxHp));
    find<ProgressBar>(cell.csbNode, "LoadingBar_mp")
        ->setPercent(100.0 * left.hasMp / std::max(1, left.maxMp));
    find(cell.csbNode, "image_dead")->setVisible(dead);
    cell.touchPanel->setTouch(!dead);
    if (dead) find(cell.csbNode, "panel_hero")->visit([](Node& part) { part.setProgram(ProgramType::Gray); });
}

// The leading hero comes first.
void Lineup_ReloadHeroData(int filter) {
    constexpr int perLine = 4, beforeHeroes = 3, gauntletLevel = 20;
    layer->filter = filter;
    for (int i = 0; i < FilterCount; ++i) {
        const auto& tab = layer->tabs[i];
        tab->setEnabled(i != filter);
        tab->setBright(i != filter); // which is how a tab looks that is on
        tab->setZ(i == filter);      // the others stand behind the frame
    }
    const auto player = getHero();
    layer->heroes.clear();
    for (const CardPtr& card : player->getCardPart()->getIsCallCard()) {
        if (isInRow(card->getGuid(), filter) && (!isGauntlet() || card->getInt(Card_Level) >= gauntletLevel))
            layer->heroes.push_back(card);
    }
    const int leader = GetConfig("Leading_Card_Id", 1);
    std::stable_partition(layer->heroes.begin(), layer->heroes.end(),
                          [=](const CardPtr& card) { return card->getId() == leader; });
    auto& controls = layer.tabControl();
    controls.resize(std::min<std::size_t>(controls.size(), beforeHeroes));
    heroList().reloadList(perLine, static_cast<int>(layer->heroes.size()));
    find(layer.root(), "lab_none")->setVisible(layer->heroes.empty());
}

// --- The way into the fight: each check leads to the next one, some by a question.

void ask(int question, std::function<void()> then) {
    MsgBox_SetData({.tabMsgInfo = {{question, {}}}, .funOk = std::move(then)});
    UIManager_Show("MsgBox");
}

void Lineup_RequestBattle() {
    const auto player = getHero();
    if (!UIManager_IsOpen("Lineup"))
        return; // it has closed below its question, and nobody stands there any more
    std::array<LineupSlot, LineupCells> slots;
    for (int cell = 1; cell <= LineupCells; ++cell) slots[cell - 1] = {cell, layer->formation.at(cell)};
    LineupPart& lineups = *player->getLineupPart();
    lineups.updateLineupInfo(Lineup->type, slots, layer->skills.chosen());
    lineups.saveLineupToServer(Lineup->type);
    lineups.setLineupCardLevel(Lineup->type); // the results show who has risen since
    if (!hasTarget()) {
        UIManager_UnLoad("Loading");
        return UIManager_Hide("Lineup");
    }
    *asked = {*Lineup, Barrier_GetData(), true};
    UIManager_Show("Loading"); // until the answer comes; a question on the way took it off
    if (isGauntlet())
        player->getProtectXianPart()->RequestFight(ProtectXianMain->otherActorId, ProtectXianMain->otherFlag);
    else if (Lineup->otherActorId)
        player->getArenaPart()->Challenge(*Lineup->otherActorId, Lineup->dummyFlag);
    else
        player->getBarrierPart()->requestFight(Lineup->barrierId, Lineup->barriertype, Lineup->type);
}

void Lineup_CheckSkill() {
    if (!layer) return;
    const int learned = layer->skills.learnedCount(), chosen = layer->skills.chosenCount();
    Log_PrintInfo("Lineup_CheckSkill isCheckOk = ", chosen >= std::min(learned, 2));
    if (learned > 0 && chosen == 0) return ask(2010, Lineup_RequestBattle);
    if (learned >= 2 && chosen < 2) return ask(2053, Lineup_RequestBattle);
    Lineup_RequestBattle();
}

void Lineup_CheckHeroCount() {
    const int owned = getHero()->getCardPart()->getGainCardCount(), placed = layer->formation.count();
    if (placed == 0)
        return StringEffecf_FloatWord4String("至少要有一名英雄上阵"); // such a fight never begins
    if (placed < std::min(owned, Formation::Most))
        return ask(owned < Formation::Most ? 2052 : 2009, Lineup_CheckSkill);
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
        AnimeGridOptions wounded = options;
        wounded.uiScrollView = find<ScrollView>(root, "scv_gauntlet");
        wounded.touchPanel = find<Widget>(root, "panel_gauntletTouch");
        wounded.csbName = "Lineup/XiAnHero";
        wounded.setDataCallback = Lineup_SetXiAnHeroHeroInfo;
        ui.list.create(options);
        ui.gauntletList.create(wounded);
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
    for (NodePtr* glow : {&layer->battleGlow, &layer->skillsGlow}) {
        if (*glow) (*glow)->remove();
        *glow = nullptr;
    }
}
} // namespace
extern const ScreenCode Screen_Lineup{.load = Lineup_Load, .show = Lineup_Show, .hide = Lineup_Hide};

void Lineup_SetData(const LineupEntryInfo& entry) {
    if (entry.type < LineupType::LEVEL || entry.type >= LineupType::LINEUPMAX)
        return Log_PrintEmphasis("error param = ", entry.type);
    *Lineup = entry;
}

void Lineup_CheckOpponent() {
    if (BattleScene_isStart()) return; // its end closes the line-up
    const auto& opponent = Lineup->otherActorId;
    if (opponent && !getHero()->getArenaPart()->findActor(*opponent)) UIManager_Hide("Lineup");
}

bool Lineup_TakeAnswer(int stage, int battleType) {
    if (!asked->awaited) return true; // a second answer, or one to no question
    if (asked->entry.barrierId != stage || asked->entry.barriertype != battleType) return false;
    asked->awaited = false;
    Barrier_SetData(asked->stage);
    return true;
}

int Lineup_GetType() { return asked->entry.type; }
