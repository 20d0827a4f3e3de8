#include "client/Occupy/Guardians.h"
#include "client/Lineup/Lineup.h"
#include "client/StageData/BarrierChoice.h"
#include "game/Scp/Rows.h"
#include "game/Scp/Scp.h"
#include "game/Stage.h"
#include "ui/ItemCell.h"
#include "ui/PicturesAndColors.h"
#include "ui/Screen.h"
#include "ui/WrapText.h"

void Guardians::bind(const NodePtr& screen, std::function<void()> fight, std::function<void()> close) {
    root = screen;
    drops = find<ListView>(root, "ListView_Reward");
    drop = drops->item(0);
    drops->clear();
    figures.bind(root, "Node_", 6);
    onClick(root, "Image_War", std::move(fight));
    onClick(root, "Button_Return", std::move(close));
}

void Guardians::show(int node, int letters) {
    const CfgRow* row = GetEntry(cfg_occupy, node);
    const BarrierRow* stage = row ? findStage(BATTLE_TYPE::Occupy, row->getInt("Barrier")) : nullptr;
    if (!stage) return;
    find<Image>(root, "Image_Title")->setPicture("Treasure/title_nodename" + std::to_string(node));
    find<Label>(root, "Text_Info")->setText(wrapText(row->getText("Desc"), letters));
    find<Label>(root, "Text_Stamina")->setText(std::to_string(stage->Stamina));

    std::vector<int> heroes;
    for (const int hero : heroIdsOfMonsters(stage->MonsterInfo))
        if (hero != 0) heroes.push_back(hero);
    figures.show(heroes, 1.12);
    constexpr double pitch = 168; // distance between the figures in the front row, which has space for four
    const auto line = find(root, "Panel_Figures");
    const auto frontRowCount = static_cast<double>(std::min<std::size_t>(heroes.size(), 4));
    line->setPosition(line->parent()->size().width / 2 + pitch * (4 - frontRowCount) / 2, line->position().y);

    drops->clear();
    for (const int item : stage->DropShow) {
        if (item == 0) continue;
        const NodePtr cell = cloneTree(*drop);
        auto info = ItemCell_GetInfo(item, ItemLook::Bag);
        const auto* itemRow = findRow<LeechdomRow>(item);
        if (!info || !itemRow) continue;
        // Unless the item is a fragment, its background has the colour of its quality.
        if (info->imgDebris.empty()) info->imgBg = images("headback", itemRow->Quality);
        ItemCell_SetInfo(cell, *info);
        drops->append(cell);
    }
}

void Guardians_Fight(int node, int lineup, int resultsOf) {
    const CfgRow* row = GetEntry(cfg_occupy, node);
    if (!row) return;
    const int stage = row->getInt("Barrier");
    Barrier_SetData({.barrierid = stage, .type = resultsOf});
    Lineup_SetData({.type = lineup, .barrierId = stage, .barriertype = BATTLE_TYPE::Occupy});
    UIManager_Show("Lineup");
}
