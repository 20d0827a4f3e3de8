#include "client/ProtectXian/ProtectXianMain.h"
#include "client/Shop/Shop.h"
#include "core/Log.h"
#include "game/ArenaDummy.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include "player/ProtectXianPart.h"
#include "ui/HeroFigures.h"
#include "ui/MsgBox.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include "ui/VectorAnimManager.h"

namespace {
constexpr int fighterCount = 6;

struct Widgets {
    NodePtr root, prize;
    std::shared_ptr<Image> chest;
    std::array<std::shared_ptr<Image>, ProtectXian_StageCount> lamps;
    std::shared_ptr<Label> stage, replays;
    std::shared_ptr<Button> fight;
    HeroFigures opponent;
};
ScreenLayer<Widgets> layer;

ProtectXianPart* part() { return getHero()->getProtectXianPart(); }

void ProtectXianMain_Fight() {
    if (ProtectXianMain->barrierid > ProtectXian_StageCount) return StringEffecf_FloatWord(1079);
    UIManager_Show("ProtectXianFight");
}

void ProtectXianMain_RePlay() {
    if (ProtectXianMain->replaytimes <= 0) return StringEffecf_FloatWord(1076);
    MsgBox_SetData({.tabMsgInfo = {{1077}}, .funOk = [] { part()->RequestReplayBarrier(); }});
    UIManager_Show("MsgBox");
}

void showChest(int state) { // 2 closed, 4 open
    const int stage = std::min(ProtectXianMain->barrierid, ProtectXian_StageCount);
    layer->chest->setPicture((stage % 3 == 0 ? "ProtectXian/baoxiang_r_" : "ProtectXian/baoxiang_l_") +
                             std::to_string(state));
    find(layer->prize, "text_open")->setVisible(state == 2);
}

void ProtectXianMain_GetPrize() { part()->RequestGetPrize(ProtectXianMain->barrierid); }

void ProtectXianMain_Shop() {
    UIManager_LoadLayer("Shop");
    Shop_SetCurrentShop(ShopType_Xian);
    UIManager_Show("Shop");
}

void ProtectXianMain_Rule() { UIManager_Show("ProtectXianRule"); }
void ProtectXianMain_OnButtonClose() { UIManager_Hide("ProtectXianMain"); }

NodePtr ProtectXianMain_Load() {
    return layer.load("ProtectXian/ProtectXianMain", [](Widgets& ui, const NodePtr& root) {
        ui.root = root;
        ui.prize = find(root, "Panel_Prize");
        ui.prize->setVisible(false);
        ui.chest = find<Image>(root, "img_bx");
        for (int i = 0; i < ProtectXian_StageCount; ++i)
            ui.lamps[i] = find<Image>(root, "btn" + std::to_string(i + 1));
        ui.stage = find<Label>(root, "lab_name");
        ui.replays = find<Label>(root, "lab_times");
        ui.fight = find<Button>(root, "btn_fight");
        ui.opponent.bind(root, "Node", fighterCount, 7);
        onClick(ui.fight, ProtectXianMain_Fight);
        onClick(root, "btn_replay", ProtectXianMain_RePlay);
        onClick(root, "btn_shop", ProtectXianMain_Shop);
        onClick(root, "btn_rule", ProtectXianMain_Rule);
        onClick(root, "btn_close", ProtectXianMain_OnButtonClose);
        for (const char* chest : {"Panel_Prize", "img_bx"}) onClick(root, chest, ProtectXianMain_GetPrize);
    });
}

void showLamps(int stage) {
    for (int i = 0; i < ProtectXian_StageCount; ++i)
        layer->lamps[i]->setPicture(i < stage ? "ProtectXian/lamp_on" : "ProtectXian/lamp_off");
}

void showOpponent() {
    std::vector<int> heroes;
    if (ProtectXianMain->barrierid <= ProtectXian_StageCount)
        for (const HeroFace& face : ProtectXianMain_GetOpponent()) heroes.push_back(face.heroId);
    layer->opponent.show(heroes, 0.8);
}

void ProtectXianMain_Show() {
    ProtectXianMainState& state = *ProtectXianMain;
    if (std::exchange(state.isOutdated, false)) part()->RequestState();
    layer->prize->setVisible(state.hasPrize);
    if (state.barrierid == 0) return;
    const int stage = std::min(state.barrierid, ProtectXian_StageCount);
    const bool hasNextStage = state.barrierid <= ProtectXian_StageCount;
    showLamps(stage);
    layer->stage->setText("第" + std::to_string(stage) + "关");
    layer->replays->setText(std::to_string(state.replaytimes) + "次");
    // Shows nothing about the next opponent yet: he is requested only when the player has opened the chest.
    if (state.hasPrize) return showChest(2);
    layer->fight->setBright(hasNextStage);
    layer->fight->setTouch(hasNextStage);
    find(layer->root, "Panel_Done")->setVisible(!hasNextStage);
    showOpponent();
}

void ProtectXianMain_Hide() {
    if (layer) layer->opponent.clear();
}

void ProtectXianMain_Enter() { part()->RequestState(); }
} // namespace

void ProtectXianMain_setData(int stage, int replays, std::int64_t opponent, int flag) {
    ProtectXianMainState& state = *ProtectXianMain;
    const bool isNewOpponent = opponent != state.otherActorId || flag != state.otherFlag;
    // A new opponent starts with full hp.
    if (state.barrierid != 0 && isNewOpponent) ProtectXianFight->tabRetOther.clear();
    ProtectXianMain_setUpdataInfo(stage, replays);
    state.otherActorId = opponent;
    state.otherFlag = flag;
}

void ProtectXianMain_setUpdataInfo(int stage, int replays) {
    ProtectXianMain->barrierid = stage;
    ProtectXianMain->replaytimes = replays;
}

void ProtectXianMain_setPlayerLineup(std::vector<HeroFace> heroes) {
    ProtectXianMain->tabPlayerLineup = std::move(heroes);
}

void ProtectXianMain_Refresh() {
    if (layer && layer.root()->running()) ProtectXianMain_Show();
}

void ProtectXianMain_OpenChest() {
    if (!layer || !layer->prize->visible()) return;
    showChest(4);
    VectorAnimManager_Create({.path = "chest_opens",
                              .src = layer->prize,
                              .pos = layer->chest->position(),
                              .isLoop = false,
                              .isRemove = true});
}

void ProtectXianMain_NewDay() {
    ProtectXianMain->isOutdated = true;
    ProtectXianMain_Refresh();
}

std::vector<HeroFace> ProtectXianMain_GetOpponent() {
    if (ProtectXianMain->otherFlag == 0) return ProtectXianMain->tabPlayerLineup;
    const CfgRow* row = GetEntry(cfg_arenadummy, ArenaDummy_IdFromActorId(ProtectXianMain->otherActorId));
    if (!row) {
        Log_PrintError("ProtectXianMain.otherActorId is 0");
        return {};
    }
    const auto heroes = row->getList("Lineup"), stars = row->getList("LineupHeroStarLevel"),
               stages = row->getList("LineupHeroCrack"); // the heroes' advance levels, from 1
    std::vector<HeroFace> faces;
    for (std::size_t cell = 0; cell < heroes.size(); ++cell)
        if (heroes[cell] != 0)
            faces.push_back({.heroId = heroes[cell],
                             .advance = stages[cell] - 1,
                             .star = stars[cell],
                             .level = row->getInt("Level")});
    return faces;
}

extern const ScreenCode Screen_ProtectXianMain{.load = ProtectXianMain_Load,
                                               .show = ProtectXianMain_Show,
                                               .hide = ProtectXianMain_Hide,
                                               .enter = ProtectXianMain_Enter};
