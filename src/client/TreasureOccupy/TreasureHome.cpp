#include "client/TreasureOccupy/TreasureHome.h"
#include "client/Occupy/OccupyReward.h"
#include "client/TreasureOccupy/TreasureMonster.h"
#include "client/TreasureOccupy/TreasureOccupy.h"
#include "core/Clock.h"
#include "game/Goods.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include "player/TreasureOccupyPart.h"
#include "ui/Countdown.h"
#include "ui/Global.h"
#include "ui/Idle.h"
#include "ui/LabelText.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include <algorithm>

namespace {
struct Widgets {
    std::shared_ptr<Label> army;
    std::array<WidgetPtr, treasureIslands> nodes;
};
ScreenLayer<Widgets> layer;

bool hasArmy(const TreasureOccupyPart& part) { return part.getCurArmyCount() < part.getArmyLimit(); }

void TreasureHome_OnTouchPanelNode(int node) {
    TreasureOccupyPart& part = *getHero()->getTreasureOccupyPart();
    const CfgRow* row = GetEntry(cfg_occupy, node);
    switch (part.getOccupyInfoByNodeId(node).state) {
    case OccupyState_Lock:
        return StringEffecf_FloatWord(4179, {row ? row->getInt("NeedLevel") : 0});
    case OccupyState_Challenge:
        TreasureMonster_SetCurIndex(node);
        return UIManager_Show("TreasureMonster");
    case OccupyState_CanOccupy:
        if (!hasArmy(part)) return StringEffecf_FloatWord(4180);
        TreasureOccupy_SetCurNodeIndex(node);
        return UIManager_Show("TreasureOccupy");
    case OccupyState_Reward:
        return part.requestOccupyReward(node);
    default:
        return;
    }
}

void showGains(const NodePtr& panel, const std::vector<ItemCount>& gains) {
    const auto write = [&](const char* label, int id) {
        const auto gain = std::ranges::find(gains, id, &ItemCount::id);
        writeText(find(panel, label), std::to_string(gain == gains.end() ? 0 : gain->count));
    };
    write("Text_Gold", GoodsId_Gold);
    write("Text_Diamond", GoodsId_Diamond);
    centerInRow(find(panel, "Panel_Gains")->size().width / 2,
                {find(panel, "Image_Gold"), find(panel, "Text_Gold"), find(panel, "Image_Diamond"),
                 find(panel, "Text_Diamond")});
}

void showIsland(const WidgetPtr& panel, int node, const TreasureOccupyPart& part, std::int64_t now) {
    const TreasureNode info = part.getOccupyInfoByNodeId(node);
    const bool locked = info.state == OccupyState_Lock,
               free = info.state == OccupyState_CanOccupy && hasArmy(part),
               held = info.state == OccupyState_Occupying, ready = info.state == OccupyState_Reward;
    find(panel, "Image_Lock")->setVisible(locked);
    find(panel, "Image_Battle")->setVisible(info.state == OccupyState_Challenge);
    find(panel, "Image_Add")->setVisible(free);
    find(panel, "Image_Reward")->setVisible(ready);
    find(panel, "Image_Light")->setVisible(free || ready);
    find(panel, "Panel_Timer")->setVisible(held);
    if (held) {
        writeText(find(panel, "Text_Timer"), timeConvert(info.secondsLeft(now)));
        showGains(panel, info.rewards(node));
    }
    const CfgRow* row = GetEntry(cfg_occupy, node);
    const auto name = find<Label>(panel, "Text_Name");
    name->setText(row ? row->getText("Name") : "");
    name->setTextColor(locked ? Color{167, 159, 123} : Color{255, 216, 36});
    find<Image>(panel, "Image_Node")
        ->setPicture("Treasure/icon_earth_" + std::to_string(node) + (locked ? "_1" : ""));
    find<Image>(panel, "Image_NameBG")
        ->setPicture(locked ? "Treasure/bg_huangsekuang_2" : "Treasure/bg_huangsekuang");
}

void TreasureHome_Show() {
    const TreasureOccupyPart& part = *getHero()->getTreasureOccupyPart();
    const std::int64_t now = Global.nowTime();
    layer->army->setText(std::to_string(part.getCurArmyCount()) + "/" + std::to_string(part.getArmyLimit()));
    for (int node = 1; node <= treasureIslands; ++node) showIsland(layer->nodes[node - 1], node, part, now);
}

NodePtr TreasureHome_Load() {
    return layer.load("Treasure/TreasureHome", [](Widgets& ui, const NodePtr& root) {
        ui.army = find<Label>(root, "Text_Army");
        Countdown_EachSecond(root, TreasureHome_Show); // updates the time left on occupied islands
        onClick(root, "Button_Return", [] { UIManager_Hide("TreasureHome"); });
        for (int node = 1; node <= treasureIslands; ++node) {
            const auto panel = find<Widget>(root, "Panel_Node" + std::to_string(node));
            panel->onTap([node] { TreasureHome_OnTouchPanelNode(node); });
            ui.nodes[node - 1] = panel;
            Idle_Float(*panel, node * 2.2);
            Idle_Hop(*find(panel, "Image_Reward"), node * 1.3);
        }
    });
}

std::optional<bool> TreasureHome_HasRedDot() {
    return getHero()->getTreasureOccupyPart()->getCanRewardNodeCount() > 0;
}
} // namespace

void TreasureHome_Refresh() {
    if (layer && layer.root()->running()) TreasureHome_Show();
}

void TreasureHome_GetReward(std::int64_t diamonds, std::int64_t gold, std::int64_t experience) {
    OccupyReward_Show(MsgBoxTitle_Reward, diamonds, gold, experience, TreasureHome_Refresh);
}

extern const ScreenCode Screen_TreasureHome{
    .load = TreasureHome_Load, .show = TreasureHome_Show, .hasRedDot = TreasureHome_HasRedDot};
