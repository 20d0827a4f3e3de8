#include "client/Corps/MemberDetail.h"
#include "client/Corps/CorpsCard.h"
#include "core/Log.h"
#include "engine/Director.h"
#include "game/Corps.h"
#include "player/EntityClient.h"
#include "ui/HeroHead.h"
#include "ui/LabelText.h"
#include "ui/MsgBox.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
struct MemberDetailState {
    std::int64_t actorId = 0; // the member shown; 0: none
};
AccountState<MemberDetailState> MemberDetail;

struct Widgets {
    NodePtr root;
};
ScreenLayer<Widgets> layer;

void changePosition() {
    Director::get().touches().ignoreQuickTapsThatCost(); // the second tap would undo what the first has done
    CorpsPart& part = *getHero()->getCorpsPart();
    const CorpsMemberInfo* member = part.getMemberDetailInfo(MemberDetail->actorId);
    if (!member) {
        Log_PrintError("MemberDetail_OnTouchMemberManageButton,info is nil");
        return StringEffecf_FloatWord(4079);
    }
    if (part.getOwnPosition() != CorpsPosition_Leader) return StringEffecf_FloatWord(4077);
    if (member->Position == CorpsPosition_ViceLeader)
        return part.requestSetMemberPosition(member->ActorId, CorpsPosition_Member);
    if (member->Position != CorpsPosition_Member) return;
    if (static_cast<int>(part.getAssistantLeaderInfo().size()) >= Corps_MaxViceLeaders())
        return StringEffecf_FloatWord(4081);
    part.requestSetMemberPosition(member->ActorId, CorpsPosition_ViceLeader);
}

void MemberDetail_OnKickMemberOut() {
    getHero()->getCorpsPart()->requestKickOut(MemberDetail->actorId, CorpsPart::IsKicked);
}

void kick() {
    MsgBox_SetData({.tabMsgInfo = {{4050}}, .funOk = MemberDetail_OnKickMemberOut});
    UIManager_Show("MsgBox");
}

NodePtr MemberDetail_Load() {
    return layer.load(
        "Corps/MemberDetail",
        [](Widgets& ui, const NodePtr& root) {
            ui.root = root;
            onClick(root, "button_position", changePosition);
            onClick(root, "button_kick", kick);
            onClick(root, "button_chat", [] { StringEffecf_FloatWord(4051); });
        },
        DuskBackdrop);
}
} // namespace

void MemberDetail_SetShowActorId(std::int64_t actorId) { MemberDetail->actorId = actorId; }

void MemberDetail_Show() {
    const auto player = getHero();
    if (!layer || MemberDetail->actorId == 0) return;
    const CorpsPart& part = *player->getCorpsPart();
    const CorpsMemberInfo* member = part.getMemberDetailInfo(MemberDetail->actorId);
    if (!member) return Log_PrintError("MemberDetail_Show,info is nil");
    const NodePtr& root = layer->root;
    HeroHead_SetPicture(find(root, "image_face"), member->PortraitId);
    writeText(find(root, "text_level"), "Lv." + std::to_string(member->Level));
    writeToFit(find(root, "text_name"), member->Name);
    writeText(find(root, "text_total"), std::to_string(member->TotalActivity));
    writeText(find(root, "text_seven"), std::to_string(member->SevenActivity));
    writeText(find(root, "text_position"), CorpsCard_GetPosition(member->Position));
    const int own = part.getOwnPosition().value_or(CorpsPosition_Member);
    const bool self = member->ActorId == player->getActorId();
    find<Button>(root, "button_position")
        ->setText(member->Position == CorpsPosition_ViceLeader ? "卸任副团长" : "升为副团长");
    find(root, "button_position")->setVisible(!self && own == CorpsPosition_Leader);
    find(root, "button_kick")->setVisible(!self && own != CorpsPosition_Member);
    find(root, "button_chat")->setVisible(!self);
}

void MemberDetail_Refresh() {
    const bool isMember = getHero()->getCorpsPart()->getMemberDetailInfo(MemberDetail->actorId);
    isMember ? UIManager_Refresh("MemberDetail") : UIManager_Hide("MemberDetail");
}

extern const ScreenCode Screen_MemberDetail{
    .load = MemberDetail_Load, .show = MemberDetail_Show, .closesOnOutsideTap = true};
