// The guild leader's settings: player level needed to join, declaration, successor, mail to all, disbanding.
#include "game/Corps.h"
#include "player/CorpsPart.h"
#include "player/EntityClient.h"
#include "ui/LabelText.h"
#include "ui/MsgBox.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
struct Widgets {
    NodePtr level;
    // The player level needed to join the guild, as the leader has set it on this screen. Sent when he taps
    // the save button.
    int demand = 10;
};
ScreenLayer<Widgets> layer;

CorpsPart* guild() { return getHero()->getCorpsPart(); }

void setDemand(int level) {
    layer->demand = level;
    writeText(layer->level, std::to_string(level) + "级");
}

void lowerDemand() {
    if (Corps_OpenLevel() < layer->demand) setDemand(layer->demand - 1);
}

void raiseDemand() {
    if (layer->demand < Corps_MaxMembers()) setDemand(layer->demand + 1);
}

void saveDemand() {
    if (layer->demand == guild()->getOwnCorpsInfo().LevelDemand) return StringEffecf_FloatWord(4123);
    guild()->requestSetLevelDemand(layer->demand);
}

void CorpsManage_OnDisbandCorps() {
    if (guild()->getOwnCorpsInfo().LeaderId != getHero()->getActorId()) return StringEffecf_FloatWord(4074);
    guild()->requestDebandCorps();
}

NodePtr CorpsManage_Load() {
    return layer.load(
        "Corps/CorpsManage",
        [](Widgets& ui, const NodePtr& root) {
            ui.level = find(root, "text_level");
            onClick(root, "button_minus", lowerDemand);
            onClick(root, "button_plus", raiseDemand);
            onClick(root, "button_keep", saveDemand);
            onClick(root, "button_declaration", [] { UIManager_Show("ChangeDeclaration"); });
            onClick(root, "button_transfer", [] { UIManager_Show("CorpsTransfer"); });
            onClick(root, "button_mail", [] { UIManager_Show("CorpsMail"); });
            onClick(root, "button_disband", [] {
                MsgBox_SetData({.tabMsgInfo = {{4043}}, .funOk = CorpsManage_OnDisbandCorps});
                UIManager_Show("MsgBox");
            });
        },
        DuskBackdrop);
}

void CorpsManage_Show() { setDemand(guild()->getOwnCorpsInfo().LevelDemand); }
} // namespace

extern const ScreenCode Screen_CorpsManage{
    .load = CorpsManage_Load, .show = CorpsManage_Show, .closesOnOutsideTap = true};
