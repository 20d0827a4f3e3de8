#include "client/Guide/NewbieGuide.h"
#include "client/Battle/BattleScene.h"
#include "client/Guide/GuideConfig.h"
#include "client/Guide/Prompt.h"
#include "core/Log.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include "ui/Global.h"
#include <algorithm>

namespace {
constexpr std::string_view nextLayer = "NextLayer"; // wherever the next step belongs

struct GuideState {
    const CfgRow* step = nullptr; // on screen; no other one comes meanwhile
    std::string where;            // it was offered there
    int seen = 0;                 // the last one since the login
};
AccountState<GuideState> NewbieGuide;
PromptLayer layer;

// Never loads a screen: a step waits for it, as it does for a button of the battle.
WidgetPtr findControl(const std::string& where, int index) {
    if (where == NewbieGuide_Battle) {
        const WidgetPtr control = BattleScene_Control(index);
        return control && control->takesTouch() ? control : nullptr;
    }
    const NodePtr screen = UIManager_IsLoaded(where) ? UIManager_LoadLayer(where) : nullptr;
    return screen && screen->parent() ? screenControl(screen, index) : nullptr;
}

// What the steps of a page have chosen or laid open there is gone when the game was left meanwhile: they begin again.
const CfgRow* withWhatPrepares(std::span<const int> steps, std::size_t next) {
    const CfgRow* begin = GetEntry(cfg_guideBranch, steps[next]);
    while (begin && next > 0) {
        const CfgRow* before = GetEntry(cfg_guideBranch, steps[--next]);
        const bool points = before && before->getInt("ControlId") != 0;
        if (!before || before->getText("LayerName") != begin->getText("LayerName") ||
            (points && before->getInt("IsAutoTouch") == 0))
            break;
        if (points) begin = before;
    }
    return begin;
}

// A higher level begins with its own first step; what was left of the lower one is dropped.
const CfgRow* nextStep(int level) {
    const CfgRow* row = GetEntry(cfg_guideMain, level);
    if (!row) {
        Log_PrintInfo("GuideMain == nil");
        return nullptr;
    }
    const auto steps = row->getList("BranchOrder");
    const auto seen = GuideConfig_Read();
    if (!seen || level < seen->Level) return nullptr; // or this level's guide was skipped
    std::size_t next = 0;
    if (level == seen->Level && seen->SubId != 0)
        next = static_cast<std::size_t>(std::ranges::find(steps, seen->SubId) - steps.begin()) + 1;
    if (next >= steps.size()) return nullptr;
    return seen->SubId == NewbieGuide->seen ? GetEntry(cfg_guideBranch, steps[next])
                                            : withWhatPrepares(steps, next);
}

void tapControl() {
    const CfgRow* step = NewbieGuide->step;
    const std::string where = NewbieGuide->where;
    if (!step) return;
    const WidgetPtr control = findControl(where, step->getInt("ControlId"));
    UIManager_UnLoad("NewbieGuide"); // forgets the step; what the control opens may bring the next one
    const bool acts = !step->getText("NexLayerFun").empty();
    if (acts && control) {
        control->callHandler(TouchPhase::Began);
        control->callHandler(TouchPhase::Ended);
    }
    if (!acts || (where != NewbieGuide_Battle && step->getInt("IsAutoTouch") == 1))
        NewbieGuide_ShowNewbieGuide(nextLayer, 0);
}

void build(const CfgRow& step, const std::string& where) {
    const std::string text = Prompt_Text(step.getText("GirlTxt"));
    const int index = step.getInt("ControlId"), speaker = step.getInt("HeroId");
    if (speaker != 0) return layer->say({.heroId = speaker, .side = step.getInt("Direction"), .text = text});
    layer->point({.control = [where, index] { return findControl(where, index); },
                  .frameSize = step.getInt("ScaleSize") * 1.0,
                  .text = text,
                  .tapped = tapControl});
}

// The battle goes on below; a step that nobody follows does not cover it for long.
void showOverBattle() {
    constexpr double patience = 8;
    UIManager_ShowLayerOnRunningScene("NewbieGuide");
    layer.root()->delay(patience, [] { UIManager_UnLoad("NewbieGuide"); });
}

void skipThisLevel() {
    const auto seen = GuideConfig_Read();
    if (seen && seen->Level != 0) GuideConfig_Write({getHero()->getInt(Player_God_Level) + 1, 0});
}

// --- the screen

NodePtr load() {
    return layer.load("NewbieGuide/Prompt", [](Prompt& ui, const NodePtr& root) { ui.bind(root); });
}

// A page that covered it for a while brings it back without its step.
void show() {
    if (!NewbieGuide->step) UIManager_UnLoad("NewbieGuide");
}

void hide() {
    NewbieGuide->step = nullptr;
    if (layer) layer->clear();
}

bool touchBegan(const Touch&) { return layer->takesTouches(); }

void touchEnded(const Touch& touch) {
    const CfgRow* step = NewbieGuide->step;
    const bool skips = layer->isSkip(touch.now);
    if (!skips && step && (step->getInt("ControlId") != 0 || step->getInt("HeroId") == 0)) return;
    if (skips) skipThisLevel();
    UIManager_UnLoad("NewbieGuide");
    if (!skips) NewbieGuide_ShowNewbieGuide(nextLayer, 0);
}
} // namespace

void NewbieGuide_ShowNewbieGuide(std::string_view offered, int animationEnded) {
    if (Global.CloseGuide || NewbieGuide->step) return;
    if (offered.empty() || offered == "NewbieGuide") return Log_PrintError("error param UIName = ", offered);
    const int level = getHero()->getInt(Player_God_Level);
    const CfgRow* step = nextStep(level);
    if (!step || (animationEnded == 0 && step->getInt("UIAnimation") == 1)) return;
    const std::string& belongs = step->getText("LayerName");
    const std::string where = offered == nextLayer ? belongs : std::string(offered);
    if (!belongs.empty() && where != belongs) return;
    const int index = step->getInt("ControlId");
    if (index != 0 && !findControl(where, index))
        return Log_PrintInfo("NewbieGuide_GetControl return false", where, index);

    if (!UIManager_LoadLayer("NewbieGuide")) return;
    NewbieGuide->step = step;
    NewbieGuide->where = where;
    build(*step, where);
    NewbieGuide->seen = step->getInt("SubId");
    GuideConfig_Write({level, NewbieGuide->seen}); // even if the game ends before the tap
    if (where == NewbieGuide_Battle)
        showOverBattle();
    else
        UIManager_Show("NewbieGuide");
}

void NewbieGuide_AnimationEnd() {
    const auto screen = UIManager_GetCurrentShowLayer();
    if (!Global.CloseGuide && screen) NewbieGuide_ShowNewbieGuide(*screen, 1);
}

void NewbieGuide_SetTouchEnabled(bool on) {
    if (layer) layer->setTouch(on);
}

extern const ScreenCode Screen_NewbieGuide{
    .load = load, .show = show, .hide = hide, .touchBegan = touchBegan, .touchEnded = touchEnded};
