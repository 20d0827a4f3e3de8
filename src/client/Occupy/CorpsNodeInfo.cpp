#include "client/Occupy/CorpsNodeInfo.h"
#include "client/Occupy/OccupyReward.h"
#include "client/Occupy/Place.h"
#include "core/Clock.h"
#include "engine/Theme.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include "ui/Countdown.h"
#include "ui/Global.h"
#include "ui/HeroFigures.h"
#include "ui/HeroHead.h"
#include "ui/LabelText.h"
#include "ui/MsgBox.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include "ui/WrapText.h"
#include <algorithm>

namespace {
struct CorpsNodeInfoState {
    std::int64_t owner = 0; // the guild member whose places are shown (actor id); 0: the player
    int position = 1;
};
AccountState<CorpsNodeInfoState> CorpsNodeInfo;

struct Widgets {
    NodePtr root, line;
    std::shared_ptr<ListView> log;
    HeroFigures figures;
    std::optional<OccupyRecord> shown;
};
ScreenLayer<Widgets> layer;

bool isOwn() { return CorpsNodeInfo->owner == 0; }

const OccupyPart::Records& recordsOfOwner(const OccupyPart& part) {
    return isOwn() ? part.getOwnOccupyInfo() : part.getMemberOccupyInfo(CorpsNodeInfo->owner);
}

// Finds the record that the screen shows, by its place and start time: its position in the list changes when
// records are added or removed. Returns null if it has been removed.
const OccupyRecord* current(const OccupyPart& part) {
    if (!layer->shown) return nullptr;
    const auto& records = recordsOfOwner(part);
    const auto found = std::ranges::find_if(records, [](const OccupyRecord& record) {
        return record.matches(layer->shown->NodeId, layer->shown->startTime);
    });
    if (found == records.end()) return nullptr;
    CorpsNodeInfo->position = static_cast<int>(found - records.begin()) + 1;
    return &*found;
}

void hide() { UIManager_Hide("CorpsNodeInfo"); }

void show(const char* widget, bool visible) { find(layer->root, widget)->setVisible(visible); }

void showGains(const OccupyPart& part, const OccupyRecord& record, std::int64_t end) {
    const OccupyGains gains = CorpsNodeInfo_GetReward(part, record.NodeId, record.startTime, end);
    writeText(find(layer->root, "Text_Diamond"), std::to_string(gains.diamonds));
    writeText(find(layer->root, "Text_Gold"), std::to_string(gains.gold));
    writeText(find(layer->root, "Text_Exp"), std::to_string(gains.experience));
}

void CorpsNodeInfo_TimeAndStateShow(const OccupyPart& part, const OccupyRecord& record) {
    const std::int64_t now = Global.nowTime();
    const int state = record.stateAt(now);
    const bool done = state == HoldState_Done;
    const std::int64_t length = Occupation::duration(record.type);
    const std::int64_t since = state == HoldState_Invaded ? record.InvadeTime : record.startTime;
    Place_SetState(find<Label>(layer->root, "Text_State"), state);
    writeText(find(layer->root, "Text_Time"),
              timeConvert(done ? length : std::max<std::int64_t>(0, now - since)));
    const auto help = find<Button>(layer->root, "Button_Help");
    help->setBright(state == HoldState_Invaded);
    help->setTouch(state == HoldState_Invaded);
    show("Button_Leave", isOwn() && !done);
    show("Button_GetReward", isOwn() && done);
    if (isOwn()) showGains(part, record, done ? record.startTime + length : now);
}

void refresh() {
    if (!layer->shown) return;
    const OccupyPart& part = *getHero()->getOccupyPart();
    if (const OccupyRecord* record = current(part)) return CorpsNodeInfo_TimeAndStateShow(part, *record);
    hide();
}

std::string textOf(const OccupyPart& part, const OccupyLogEvent& event) {
    constexpr int firstText = 4145, kindCount = 7;
    if (event.EventType < 1 || event.EventType > kindCount) return "";
    Value::List values;
    if (event.EventType == HoldEvent_Helped) {
        const OccupyMemberInfo* member = part.getMemberInfo(event.params[0]);
        values = {member ? member->ActorName : std::to_string(event.params[0])};
    }
    if (event.EventType == HoldEvent_Plunder) values.assign(event.params.begin(), event.params.end());
    return StringEffect_GetText(firstText + event.EventType - 1, values);
}

Color colorOf(const OccupyLogEvent& event) {
    switch (event.EventType) {
    case HoldEvent_Invaded:
    case HoldEvent_Plunder:
        return Theme_Color("bad");
    case HoldEvent_Helped:
    case HoldEvent_Held:
        return Theme_Color("good");
    default:
        return Theme_Color("parchment");
    }
}

void CorpsNodeInfo_ShowLogList(const OccupyPart& part, const OccupyRecord& record) {
    layer->log->clear();
    if (!isOwn()) return;
    for (const OccupyLogEvent& event : part.getCertainLog(record.startTime)) {
        constexpr int charactersPerLine = 13;
        const NodePtr line = cloneTree(*layer->line);
        const auto text = find<Label>(line, "Text_Line");
        text->setText(
            wrapText("[" + timeText("%X", event.HappenTime) + "]" + textOf(part, event), charactersPerLine));
        text->setTextColor(colorOf(event));
        line->setSize({line->size().width, text->size().height});
        text->setY(text->size().height);
        layer->log->append(line);
    }
}

void showMember(const OccupyPart& part) {
    const OccupyMemberInfo* member = isOwn() ? nullptr : part.getMemberInfo(CorpsNodeInfo->owner);
    if (!member) return;
    HeroHead_SetPicture(find(layer->root, "Image_Face"), member->PortraitId);
    writeToFit(find(layer->root, "Text_Member"), member->ActorName);
}

void CorpsNodeInfo_Show() {
    layer->shown.reset();
    const OccupyPart& part = *getHero()->getOccupyPart();
    const auto& records = recordsOfOwner(part);
    const int count = static_cast<int>(records.size()), position = CorpsNodeInfo->position;
    if (position < 1 || position > count) return;
    const OccupyRecord& record = records[position - 1];
    layer->shown = record;
    Place_Set(layer->root, record.NodeId);
    Place_ShowGround(layer->root, record.NodeId);
    layer->figures.show({record.Guid.begin(), record.Guid.end()});
    show("Panel_Member", !isOwn());
    show("Button_Help", !isOwn());
    show("Panel_Reward", isOwn());
    show("Panel_Log", isOwn());
    show("Button_Prev", position > 1);
    show("Button_Next", position < count);
    showMember(part);
    CorpsNodeInfo_ShowLogList(part, record);
    CorpsNodeInfo_TimeAndStateShow(part, record);
}

void CorpsNodeInfo_Hide() {
    if (layer) layer->figures.clear();
}

// --- Buttons

template <class Act>
void withCurrent(const Act& act) {
    OccupyPart& part = *getHero()->getOccupyPart();
    if (const OccupyRecord* record = current(part)) act(part, *record, Global.nowTime());
}

void turn(int by) {
    withCurrent([by](const OccupyPart& part, const OccupyRecord&, std::int64_t) {
        const int last = static_cast<int>(recordsOfOwner(part).size());
        CorpsNodeInfo->position = std::clamp(CorpsNodeInfo->position + by, 1, last);
        CorpsNodeInfo_Show();
    });
}

void help(OccupyPart& part, const OccupyRecord& record, std::int64_t) {
    part.requestHelpCorpsMember(CorpsNodeInfo->owner, record.NodeId, record.startTime);
}

void leave(OccupyPart&, const OccupyRecord& record, std::int64_t now) {
    if (now - record.startTime < GetConfig("LeaveNodeMinTime", 15) * 60) return StringEffecf_FloatWord(4135);
    if (record.stateAt(now) != HoldState_Holding) return StringEffecf_FloatWord(4136);
    MsgBox_SetData({.tabMsgInfo = {{4137}}, .funOk = [node = record.NodeId, start = record.startTime] {
                        getHero()->getOccupyPart()->requesstLeaveNode(node, start);
                    }});
    UIManager_Show("MsgBox");
}

void collect(OccupyPart& part, const OccupyRecord& record, std::int64_t now) {
    if (record.stateAt(now) != HoldState_Done) return StringEffecf_FloatWord(4144);
    part.requesstGetReward(record.NodeId, record.startTime);
}

NodePtr CorpsNodeInfo_Load() {
    return layer.load("Occupy/CorpsNodeInfo", [](Widgets& ui, const NodePtr& root) {
        ui.root = root;
        ui.log = find<ListView>(root, "ListView_Log");
        ui.line = ui.log->item(0);
        ui.log->clear();
        Countdown_EachSecond(root, refresh);
        ui.figures.bind(root, "Node_", OccupyRecord::GuardCount);
        onClick(root, "Button_Help", [] { withCurrent(help); });
        onClick(root, "Button_Leave", [] { withCurrent(leave); });
        onClick(root, "Button_GetReward", [] { withCurrent(collect); });
        onClick(root, "Button_Prev", [] { turn(-1); });
        onClick(root, "Button_Next", [] { turn(1); });
        onClick(root, "Button_Return", hide);
    });
}
} // namespace

void CorpsNodeInfo_SetCurInfoOwnerAndIndex(std::int64_t owner, int position) {
    *CorpsNodeInfo = {.owner = owner, .position = position};
}

void CorpsNodeInfo_ShowReward(std::int64_t diamonds, std::int64_t gold, std::int64_t experience) {
    // The record of this occupation has been removed, so refresh() would close the screen at once. Resets
    // `shown` to prevent that: the screen is to close together with the reward box.
    if (layer) layer->shown.reset();
    OccupyReward_Show(MsgBoxTitle_Notice, diamonds, gold, experience, hide);
}

OccupyGains CorpsNodeInfo_GetReward(const OccupyPart& part, int node, std::int64_t start, std::int64_t end) {
    const CfgRow* row = GetEntry(cfg_occupy, node);
    const int interval = 60 * std::max(1, GetConfig("SettlementInterval", 10));
    const int keptPercent = 100 - std::clamp(GetConfig("MonsterPlunderResource", 20), 0, 100);
    const auto gather = [&](int perInterval) {
        double sum = 0;
        std::int64_t from = start;
        const auto add = [&](std::int64_t until) {
            if (until <= from) return;
            sum += static_cast<double>(until - from) * perInterval / interval;
            from = until;
        };
        for (const OccupyLogEvent& event : part.getCertainLog(start))
            if (event.EventType == HoldEvent_Plunder && event.HappenTime < end) {
                add(event.HappenTime);
                sum = sum * keptPercent / 100;
            }
        add(end);
        return static_cast<std::int64_t>(sum);
    };
    return row ? OccupyGains{gather(row->getInt("GainDiamonde")), gather(row->getInt("GainGold")),
                             gather(row->getInt("HeroExp"))}
               : OccupyGains{gather(1), gather(100), gather(100)};
}

extern const ScreenCode Screen_CorpsNodeInfo{
    .load = CorpsNodeInfo_Load, .show = CorpsNodeInfo_Show, .hide = CorpsNodeInfo_Hide};
