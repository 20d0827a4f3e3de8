#include "client/Corps/CorpsHall.h"
#include "client/Corps/CorpsCard.h"
#include "client/Corps/MemberDetail.h"
#include "game/Corps.h"
#include "player/EntityClient.h"
#include "ui/Countdown.h"
#include "ui/LabelText.h"
#include "ui/MsgBox.h"
#include "ui/RowPattern.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include "ui/WrapText.h"
#include <algorithm>

namespace {
struct Widgets {
    NodePtr root;
    std::shared_ptr<RowList> members;
};
ScreenLayer<Widgets> layer;

std::string onlineState(std::int64_t away) {
    static constexpr struct {
        int seconds, strId;
    } units[] = {{86400, 4067}, {3600, 4068}, {60, 4069}, {1, 4070}};
    for (const auto& [seconds, strId] : units)
        if (away >= seconds) return std::to_string(away / seconds) + StringEffect_GetText(strId);
    return StringEffect_GetText(4066);
}

void fillRow(const WidgetPtr& row, int index) {
    const auto& members = getHero()->getCorpsPart()->getCorpsMembers();
    if (index >= static_cast<int>(members.size())) return;
    const CorpsMemberInfo& member = members[index];
    find<Image>(row, "image_bg")
        ->setPicture(index % 2 == 0 ? "Corps/bg_legionroom_2" : "Corps/bg_legionroom_1");
    CorpsCard_SetMember(row, member, onlineState(getHero()->getCorpsPart()->getSecondsOffline(member)));
    onClick(row, "button_act", [id = member.ActorId] {
        UIManager_LoadLayer("MemberDetail");
        MemberDetail_SetShowActorId(id);
        UIManager_Show("MemberDetail");
    });
}

void CorpsHall_OnLeaveCorps() {
    const auto player = getHero();
    CorpsPart& part = *player->getCorpsPart();
    if (part.getOwnCorpsInfo().LeaderId == player->getActorId()) return StringEffecf_FloatWord(4064);
    part.requestKickOut(player->getActorId(), CorpsPart::Leaves);
}

void manage() {
    if (getHero()->getCorpsPart()->getOwnPosition() == CorpsPosition_Leader)
        return UIManager_Show("CorpsManage");
    MsgBox_SetData({.tabMsgInfo = {{4049}}, .funOk = CorpsHall_OnLeaveCorps});
    UIManager_Show("MsgBox");
}

NodePtr CorpsHall_Load() {
    return layer.load(
        "Corps/CorpsHall",
        [](Widgets& ui, const NodePtr& root) {
            ui.root = root;
            ui.members = RowPattern_Create(root, "panel_members", "panel_member", fillRow);
            // Updates how long the members have been away.
            Countdown_EachSecond(root, [] { layer->members->refill(); });
            onClick(root, "button_back", [] { UIManager_Hide("CorpsHall"); });
            onClick(root, "button_manage", manage);
            onClick(root, "button_activity", [] { UIManager_Show("ActiveIllustration"); });
            onClick(root, "button_log", [] {
                UIManager_LoadLayer("CorpsLog");
                getHero()->getCorpsPart()->requestCorpsLogs();
            });
        },
        DuskBackdrop);
}
} // namespace

void CorpsHall_ShowDeclaration() {
    if (!layer) return;
    CorpsPart& part = *getHero()->getCorpsPart();
    if (part.getOwnCorpsInfo().CorpsId != 0 && part.getDeclaration().empty())
        // Stores the default text, so that entering the same text counts as no change.
        part.setDeclaration(CorpsCard_GetNoDeclaration());

    constexpr int charactersPerLine = 14;
    writeToFit(find(layer->root, "text_declaration"),
               wrapText("    " + part.getDeclaration(), charactersPerLine));
}

void CorpsHall_Show() {
    if (!layer) return;
    const CorpsPart& part = *getHero()->getCorpsPart();
    const OwnCorpsInfo& guild = part.getOwnCorpsInfo();
    const NodePtr& root = layer->root;
    writeToFit(find(root, "text_name"), guild.Name);
    writeText(find(root, "text_id"), std::to_string(guild.CorpsId));
    writeText(find(root, "text_members"),
              std::to_string(guild.Members) + "/" + std::to_string(Corps_MaxMembers()));
    CorpsCard_SetIcon(find(root, "image_icon"), guild.Icoin);
    CorpsHall_ShowDeclaration();
    find<Button>(root, "button_manage")
        ->setText(part.getOwnPosition() == CorpsPosition_Leader ? "管理军团" : "离开军团");
    writeText(find(root, "text_power"), std::to_string(guild.TotalPower));
    writeText(find(root, "text_activity_sum"), std::to_string(part.getTotalActivity()));
    RowList& rows = *layer->members;
    const auto hiddenHeight = [&rows] { return rows.innerSize().height - rows.size().height; };
    const double scrolledBy = hiddenHeight() + rows.innerOffset().y; // restored below
    rows.setCount(std::min(guild.Members, static_cast<int>(part.getCorpsMembers().size())));
    if (hiddenHeight() > 0) rows.jumpToPercent(100 * scrolledBy / hiddenHeight());
}

bool CorpsHall_IsOpen() { return layer && layer.root()->running(); }

void CorpsHall_CloseAll() {
    for (const char* screen : {"MemberDetail", "CorpsMail", "CorpsTransfer", "ChangeDeclaration", "CorpsLog",
                               "ActiveIllustration", "CorpsManage", "CorpsHall", "ChatGang"})
        UIManager_Hide(screen);
    UIManager_UnLoad("Corps2"); // UIManager_Hide() ignores a full screen that another one covers
    StringEffecf_FloatWord(5080);
}

static void CorpsHall_Hide() {
    if (layer) layer->members->jumpToTop();
}

extern const ScreenCode Screen_CorpsHall{
    .load = CorpsHall_Load, .show = CorpsHall_Show, .hide = CorpsHall_Hide};
