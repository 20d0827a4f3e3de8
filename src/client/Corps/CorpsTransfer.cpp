// The dialog in which a guild's leader makes one of his vice-leaders the new leader.
#include "client/Corps/CorpsCard.h"
#include "player/EntityClient.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
struct Widgets {
    NodePtr none, pattern;
    std::shared_ptr<ListView> members;
};
ScreenLayer<Widgets> layer;

void transferLeadership(std::int64_t actorId) {
    CorpsPart& part = *getHero()->getCorpsPart();
    if (part.getOwnPosition() != CorpsPosition_Leader) return StringEffecf_FloatWord(4077);
    const CorpsMemberInfo* member = part.getMemberDetailInfo(actorId);
    if (!member || member->Position != CorpsPosition_ViceLeader) return StringEffecf_FloatWord(4080);
    part.requestTransferCorps(actorId);
}

NodePtr CorpsTransfer_Load() {
    return layer.load(
        "Corps/CorpsTransfer",
        [](Widgets& ui, const NodePtr& root) {
            ui.none = find(root, "panel_none");
            ui.members = find<ListView>(root, "list_members");
            ui.pattern = find(root, "panel_member");
            ui.pattern->remove();
        },
        DuskBackdrop);
}

void CorpsTransfer_Show() {
    const auto helpers = getHero()->getCorpsPart()->getAssistantLeaderInfo();
    layer->none->setVisible(helpers.empty());
    layer->members->setVisible(!helpers.empty());
    layer->members->removeAllChildren();
    for (const CorpsMemberInfo& member : helpers) {
        const NodePtr row = cloneTree(*layer->pattern);
        layer->members->append(row);
        CorpsCard_SetMember(row, member, member.DeltaLogoff == 0 ? "在线" : "不在线");
        find<Button>(row, "button_act")->setText("移交");
        onClick(row, "button_act", [id = member.ActorId] { transferLeadership(id); });
    }
}
} // namespace

extern const ScreenCode Screen_CorpsTransfer{
    .load = CorpsTransfer_Load, .show = CorpsTransfer_Show, .closesOnOutsideTap = true};
