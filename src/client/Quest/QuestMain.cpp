#include "client/Quest/QuestMain.h"
#include "client/Home/MoneyShare.h"
#include "client/Home/Places.h"
#include "client/Quest/QuestMainData.h"
#include "core/Log.h"
#include "core/Text.h"
#include "game/Scp/Scp.h"
#include "player/Net.h"
#include "ui/AnimeGridView.h"
#include "ui/Global.h"
#include "ui/ItemCell.h"
#include "ui/Screen.h"
#include "ui/VectorAnimManager.h"
#include <algorithm>

namespace {
struct QuestTabState {
    QuestTab current = QuestTab::Daily;
};
RunState<QuestTabState> selectedTab;

struct Widgets {
    QuestList shown; // the quests on the current tab
    AnimeGridView grid;
    NodePtr emptyHint;
    bool onDisplay = false; // the screen is shown; only then does `grid` have cells
};
ScreenLayer<Widgets> layer;

// --- The place to which a quest's "go" button leads

struct Destination {
    int type;
    std::optional<Place> place;
};
// clang-format off
constexpr Destination dailyDestinations[] = {
    {QuestDeed_Fight, Place::Map}, {QuestDeed_EliteFight, Place::EliteMap}, {QuestDeed_Arena, Place::Arena},
    {5, Place::Heroes}, {QuestDeed_Skill, Place::Heroes}, {QuestDeed_Summon, Place::Summon},
    {QuestDeed_Trial, Place::Trials}, {QuestDeed_Boss, Place::Boss}, {QuestDeed_MonthCard, Place::Recharge},
    {1, {}}, {8, {}}, {9, {}}, {QuestDeed_Noon, {}}, {QuestDeed_Evening, {}}, {12, {}},
};
constexpr Destination effortDestinations[] = {
    {2, Place::FirstCharge}, {3, Place::Heroes}, {4, Place::Map}, {5, Place::Map}, {10, Place::Recharge},
    {12, Place::Heroes}, {13, Place::Heroes}, {14, Place::Heroes}, {15, Place::EliteMap},
    {1, {}}, {6, {}}, {7, {}}, {8, {}}, {9, {}}, {11, {}},
};
// clang-format on

void goToQuest(int questId) {
    const CfgRow* quest = findQuest(questId);
    if (!quest) return;
    const std::span<const Destination> destinations =
        isEffort(questId) ? std::span<const Destination>(effortDestinations) : dailyDestinations;
    const auto destination = std::ranges::find(destinations, quest->getInt("QuestType"), &Destination::type);
    if (destination == destinations.end()) return Log_PrintEmphasis("Error Type!", questId);
    if (destination->place) Places_Go(*destination->place);
}

void QuestMain_OnButtonGetPrize(int questId) {
    Net_Ask(LgcOBuff_New(MsgId_Lgc_Quest_Submit).outputInt(questId));
}

// --- A row

// Shows the quest's first and last reward, because a row has no space for more. The rewards are in this
// order: experience, diamonds, gold, stamina, one item.
void showRewards(const NodePtr& cell, const CfgRow& quest) {
    const std::vector<ItemCount> rewards = questRewards(quest, 1);
    for (const std::size_t slot : {1, 2}) {
        const auto icon = find<Image>(cell, "img" + std::to_string(slot));
        const auto label = find<Label>(cell, "lab" + std::to_string(slot));
        const bool filled = rewards.size() >= slot;
        icon->setVisible(filled);
        label->setVisible(filled);
        if (!filled) continue;
        const ItemCount& item = slot == 1 ? rewards.front() : rewards.back();
        if (const auto info = ItemCell_GetInfo(item.id)) icon->setPicture(info->imgIcon, info->resType);
        label->setText("x" + std::to_string(item.count));
    }
}

std::string shortNumber(int number) {
    constexpr int tenThousand = 10'000;
    return number < tenThousand ? std::to_string(number)
                                : formatText("%.1f", static_cast<double>(number) / tenThousand) + "万";
}

std::string progress(const QuestRecord& record, const CfgRow& quest) {
    if (isDaily(record.Id) && quest.getInt("QuestType") == QuestDeed_MonthCard) return "未购买";
    return "进度:" + (record.Value ? shortNumber(*record.Value) : "") + "/" +
           shortNumber(quest.getInt("QuestMaxNum"));
}

// Some quests complete by themselves, at a certain time or player level. Returns the picture that replaces
// their "go" button and says what they wait for. Null for other quests.
const char* waitPictureOf(const QuestRecord& record, const CfgRow& quest) {
    constexpr int teamLevelQuest = 1; // of cfg_effortquest
    const int type = quest.getInt("QuestType");
    if (isDaily(record.Id) && (type == QuestDeed_Noon || type == QuestDeed_Evening))
        return "Quest/text_weidaoshijian.png";
    return isEffort(record.Id) && type == teamLevelQuest ? "Quest/text_weidacheng.png" : nullptr;
}

void showClaimable(const AnimeCell& cell, int questId) {
    find<Image>(cell.csbNode, "img_bg")->setPicture("Quest/bg_daily_canget.png");
    onClick(cell.touchPanel, [questId] { QuestMain_OnButtonGetPrize(questId); });
    const NodePtr row = find(cell.csbNode, "img_bg");
    // A light runs along the outline of the row. Its effect was drawn for a row of the size `effectSize`, so
    // it is scaled to this one.
    constexpr double outlineWidth = 6;
    constexpr Size effectSize{1000, 88};
    VectorAnimManager_Create(
        {.path = "task_cantake/task_cantake", .src = cell.csbNode, .pos = row->position()})
        ->setScale((row->size().width - outlineWidth) / effectSize.width,
                   (row->size().height - outlineWidth) / effectSize.height);
}

void showUnfinished(const NodePtr& cell, const QuestRecord& record, const CfgRow& quest) {
    const char* const waitPicture = waitPictureOf(record, quest);
    const bool waitsForTime = waitPicture && isDaily(record.Id);
    find(cell, "btn_go")->setVisible(!waitPicture);
    onClick(cell, "btn_go", [id = record.Id] { goToQuest(id); });
    find(cell, "lab_jd")->setVisible(!waitsForTime);
    find<Label>(cell, "lab_jd")->setText(progress(record, quest));
    find(cell, "img_time")->setVisible(waitPicture);
    if (waitPicture) find<Image>(cell, "img_time")->setPicture(waitPicture);
}

void QuestMain_SetQuestData(const AnimeCell& cell, int index) {
    const QuestRecord& record = layer->shown[index];
    const CfgRow* quest = findQuest(record.Id);
    if (!quest) return;
    const NodePtr& node = cell.csbNode;
    if (const std::string& icon = quest->getText("Icon"); !icon.empty())
        find<Image>(node, "img_ico")->setPicture(std::string(Dir::Image) + "Skill/" + icon);
    find<Label>(node, "lab_name")->setText(quest->getText("Name"));
    find<Label>(node, "lab_mb")->setText(quest->getText("Desc"));
    showRewards(node, *quest);
    const bool claimable = record.Status == QuestStatus_Claimable;
    find(node, "img_get")->setVisible(claimable);
    for (const char* name : {"btn_go", "lab_jd", "img_time"}) find(node, name)->setVisible(!claimable);
    if (claimable)
        showClaimable(cell, record.Id);
    else
        showUnfinished(node, record, *quest);
}

// --- The page

void QuestMain_UpdateRemind() {
    find(layer.root(), "img_dayremind")->setVisible(QuestMain_HasTabRedDot(QuestTab::Daily));
    find(layer.root(), "img_efforremind")->setVisible(QuestMain_HasTabRedDot(QuestTab::Effort));
}

void showTab() {
    const bool daily = selectedTab->current == QuestTab::Daily;
    const auto tabPicture = [](const char* name, bool on) {
        return std::string("Quest/button_label_") + name + (on ? "_on.png" : "_off.png");
    };
    const NodePtr root = layer.root();
    find<Image>(root, "img_day")->setPicture(tabPicture("dailywork", daily));
    find<Image>(root, "img_effort")->setPicture(tabPicture("achieve", !daily));
    find<Image>(root, "img_title")
        ->setPicture(daily ? "Quest/title_richangrenwu.png" : "Quest/title_chengjiurenwu.png");
    find(root, "btn_day")->setVisible(!daily);
    find(root, "btn_day_f")->setVisible(daily);
    find(root, "btn_effort")->setVisible(daily);
    find(root, "btn_effort_f")->setVisible(!daily);
    QuestMain_UpdateRemind();
    layer->shown = QuestMain_GetShown(selectedTab->current);
    layer->emptyHint->setVisible(layer->shown.empty());
    find<Label>(root, "text_empty")->setText(daily ? "歇一歇，明早再来看看" : "群岛上的灯，都亮过了");
    layer->grid.reloadList(1, static_cast<int>(layer->shown.size()));
}

void choose(QuestTab tab) {
    selectedTab->current = tab;
    showTab();
}

void QuestMain_OnButtonToDay() { choose(QuestTab::Daily); }
void QuestMain_OnButtonToEffort() { choose(QuestTab::Effort); }

NodePtr QuestMain_Load() {
    return layer.load("Quest/QuestMain", [](Widgets& ui, const NodePtr& root) {
        ui.emptyHint = find(root, "panel_empty");
        ui.grid.create({.uiScrollView = find<ScrollView>(root, "ScrollView"),
                        .touchPanel = find<Widget>(root, "Panel_1"),
                        .csbName = "Quest/QuestItem",
                        .setDataCallback = QuestMain_SetQuestData,
                        .speed = 1.5,
                        .delay = 0.1,
                        .isOrder = true,
                        .isSingle = true});
        onClick(root, "btn_close", [] { UIManager_Hide("QuestMain"); });
        onClick(root, "btn_day", QuestMain_OnButtonToDay);
        onClick(root, "btn_effort", QuestMain_OnButtonToEffort);
        MoneyShare_Create("QuestMain", root);
    });
}

void QuestMain_Show() {
    layer->onDisplay = true;
    MoneyShare_SetData("QuestMain");
    showTab();
}

void QuestMain_Hide() {
    if (!layer) return;
    layer->onDisplay = false;
    layer->grid.removeAllChild();
}
} // namespace

void QuestMain_Refresh() {
    if (layer && layer->onDisplay) QuestMain_Show();
}

extern const ScreenCode Screen_QuestMain{
    .load = QuestMain_Load,
    .show = QuestMain_Show,
    .hide = QuestMain_Hide,
    .hasRedDot = []() -> std::optional<bool> { return QuestMain_HasRedDot(); }};
