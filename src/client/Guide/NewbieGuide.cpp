#include "client/Guide/NewbieGuide.h"
#include "client/Battle/BattleScene.h"
#include "client/Guide/GuideConfig.h"
#include "client/Guide/Prompt.h"
#include "client/HeroUI/HeroHints.h"
#include "client/Home/Home.h"
#include "client/SummonUI/Summon.h"
#include "core/Log.h"
#include "game/Battle/BattleLogic.h"
#include "game/Battle/HeroController.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include "player/LineupPart.h"
#include "ui/Global.h"
#include <algorithm>

namespace {
constexpr std::string_view nextLayer = "NextLayer"; // wherever the next step belongs

struct GuideState {
    const CfgRow* step = nullptr; // on screen; no other one comes meanwhile
    std::string where;            // it was offered there
    bool leadsBack = false;       // only shows the way to the step that the player left
    int last = 0;                 // the last one that was shown since the login
    int done = 0;                 // that was followed
    int ledBy = 0;                // and that led back
};
AccountState<GuideState> NewbieGuide;
PromptLayer layer;

// What a step asks for, where the player's data show whether that is done, or can't be done now; by its handler.
struct Deed {
    const char* handler;
    bool (*isDone)(int control);
    int hero = 0; // it is done on his cell, wherever that stands in the list
};
constexpr int ownHero = 1, companion = 8;

bool noSealWaits(int) { // it is set, or what it takes went elsewhere
    const CardPtr own = getHeroCard(ownHero);
    return own && HeroHints_Seal(*own, 1) != SealState::Ready;
}
constexpr Deed deeds[] = {
    {"Lineup_OnHeroBattleArray",
     [](int) {
         const auto cells = getHero()->getLineupPart()->getLineupMap(LineupType::LEVEL);
         return std::ranges::count(cells, companion, &LineupSlot::guid) > 0;
     },
     companion},
    {"Lineup_OnButtonSkillClicked",
     [](int) {
         return std::ranges::any_of(getHero()->getLineupPart()->getSkillIdTab(LineupType::LEVEL),
                                    [](int skill) { return skill != 0; });
     }},
    {"HeroList_InfoClicked", nullptr, ownHero},
    {"HeroUI_OnTouchPanelSeal", noSealWaits},
    {"ItemCompose_OnTouchButton", noSealWaits},
    {"SummonUI_SummonClicked", // only what is free is pointed at
     [](int control) {
         constexpr int ofCommonBox = 3;
         return Summon_IsFree(control == ofCommonBox ? SummonType_Common : SummonType_Inter) == false;
     }},
};
const Deed* deedOf(const CfgRow& step) {
    const auto found = std::ranges::find(deeds, step.getText("NexLayerFun"), &Deed::handler);
    return found == std::end(deeds) ? nullptr : found;
}
bool asks(const CfgRow& step) {
    const Deed* deed = deedOf(step);
    return deed && deed->isDone;
}
bool isDone(const CfgRow& step) { return asks(step) && deedOf(step)->isDone(step.getInt("ControlId")); }

// Never loads a screen: a step waits for it, as it does for a button of the battle.
WidgetPtr NewbieGuide_GetControl(const std::string& where, const CfgRow& step) {
    int index = step.getInt("ControlId");
    if (where == NewbieGuide_Battle) {
        const WidgetPtr control = BattleScene_Control(index);
        const bool fights = BattleLogic->mainState == BATTLE_PROGRESS_STATE::Combat;
        if (!control || !control->takesTouch() || !fights) return nullptr;
        constexpr int portraits = 5;
        const BattleHero* hero = index <= portraits ? HeroController_Get(control->tag) : nullptr;
        return index > portraits || (hero && hero->IsMaxAnger()) ? control : nullptr;
    }
    const NodePtr screen = UIManager_IsLoaded(where) ? UIManager_LoadLayer(where) : nullptr;
    if (!screen || !screen->parent()) return nullptr;
    const Deed* deed = deedOf(step);
    if (!deed || deed->hero == 0) return screenControl(screen, index);
    for (;; ++index) {
        WidgetPtr cell = screenControl(screen, index);
        if (!cell || cell->tag == deed->hero) return cell;
    }
}

// --- which step comes next

using Steps = std::vector<const CfgRow*>;
const std::string& pageOf(const CfgRow& step) { return step.getText("LayerName"); }
bool points(const CfgRow& step) { return step.getInt("ControlId") != 0; }
bool inBattle(const CfgRow& step) { return pageOf(step) == NewbieGuide_Battle; }

// What the steps of a page have chosen or laid open there is gone when the game was left meanwhile: they begin again.
// So does a fight.
std::size_t withWhatPrepares(const Steps& steps, std::size_t first, std::size_t next) {
    std::size_t begin = next;
    while (next-- > first) {
        const CfgRow& before = *steps[next];
        if (pageOf(before) != pageOf(*steps[begin]) ||
            (points(before) && before.getInt("IsAutoTouch") == 0 && !inBattle(before)))
            break;
        if (points(before) && !isDone(before)) begin = next;
    }
    return begin;
}

// Who comes back stands in the hub, and the step that he left waits on another page. If nothing but the way here lies
// between them, that is behind him; else the hands that led there lead there again.
struct Next {
    const CfgRow* step = nullptr;
    bool leadsBack = false;
};
Next wayBack(const Steps& steps, std::size_t next, std::string_view here) {
    for (std::size_t i = next; i < steps.size(); ++i) {
        if (pageOf(*steps[i]) == here) return {steps[i]};
        if (!points(*steps[i]) || inBattle(*steps[i]) || (asks(*steps[i]) && !isDone(*steps[i]))) break;
    }
    if (const CfgRow* before = next > 0 ? steps[next - 1] : nullptr;
        before && !points(*before) && !points(*steps[next]) && pageOf(*before) != pageOf(*steps[next]))
        return {}; // words led there, not a hand
    std::string_view wanted = pageOf(*steps[next]);
    for (std::size_t i = next; i-- > 0;) {
        const CfgRow& step = *steps[i];
        if (!points(step) || inBattle(step) || pageOf(step) == wanted || pageOf(*steps[i + 1]) != wanted)
            continue;
        if (pageOf(step) == here)
            return step.getInt("SubId") > NewbieGuide->ledBy ? Next{&step, true} : Next{};
        wanted = pageOf(step);
    }
    return {steps[next]};
}

// A higher level begins with its own first step; what was left of the lower one is dropped. A step that points comes again
// until it was followed, what was said is never said twice.
Next nextStep(int level, std::string_view here) {
    const CfgRow* row = GetEntry(cfg_guideMain, level);
    if (!row) {
        Log_PrintInfo("GuideMain == nil");
        return {};
    }
    const auto order = row->getList("BranchOrder");
    const auto seen = GuideConfig_Read();
    if (!seen || level < seen->Level) return {}; // or this level's guide was skipped
    const bool begun = level == seen->Level && seen->SubId != 0;
    const int last = NewbieGuide->last != 0 ? NewbieGuide->last : seen->SubId;
    const auto left = begun ? std::ranges::find(order, last) : order.begin();
    if (left == order.end() || *left == 0) return {};
    const bool returns = NewbieGuide->done == 0;
    Steps steps; // with those of lower levels, which know ways, too
    for (int lower = 1; lower < level; ++lower)
        if (const CfgRow* other = GetEntry(cfg_guideMain, lower))
            for (const int id : other->getList("BranchOrder"))
                if (const CfgRow* step = GetEntry(cfg_guideBranch, id)) steps.push_back(step);
    const std::size_t first = steps.size();
    for (const int id : order) {
        steps.push_back(GetEntry(cfg_guideBranch, id));
        if (!steps.back()) return {};
    }

    std::size_t next = first + static_cast<std::size_t>(left - order.begin());
    const auto wasSaid = [&](const CfgRow& step) {
        return begun && !points(step) && step.getInt("SubId") <= seen->SubId;
    };
    if (begun && last == NewbieGuide->done) ++next;
    if (returns && next < steps.size()) next = withWhatPrepares(steps, first, next);
    while (next < steps.size() && (isDone(*steps[next]) || wasSaid(*steps[next]))) ++next;
    if (next == steps.size()) return {};
    return returns && here != nextLayer ? wayBack(steps, next, here) : Next{steps[next]};
}

void follow(const CfgRow& step) {
    (NewbieGuide->leadsBack ? NewbieGuide->ledBy : NewbieGuide->done) = step.getInt("SubId");
}

void NewbieGuide_OnSpriteClicked() {
    const CfgRow* step = NewbieGuide->step;
    const std::string where = NewbieGuide->where;
    if (!step) return;
    const WidgetPtr control = NewbieGuide_GetControl(where, *step);
    follow(*step);
    UIManager_UnLoad("NewbieGuide"); // forgets the step; what the control opens may bring the next one
    const bool acts = !step->getText("NexLayerFun").empty();
    if (acts && control) {
        control->callHandler(TouchPhase::Began);
        control->callHandler(TouchPhase::Ended);
    }
    if (!acts || (where != NewbieGuide_Battle && step->getInt("IsAutoTouch") == 1))
        NewbieGuide_ShowNewbieGuide(nextLayer, 0);
}

void NewbieGuide_SetClipArea(const CfgRow& step, const std::string& where) {
    const std::string text = Prompt_Text(step.getText("GirlTxt"));
    const int speaker = step.getInt("HeroId");
    Home_ShowTeam(speaker == 0); // who speaks is not there twice
    if (speaker != 0) return layer->say({.heroId = speaker, .side = step.getInt("Direction"), .text = text});
    const auto offset = step.getList("PosOffset");
    const Vec2 frameAt = offset.size() == 2 ? Vec2{offset[0] * 1.0, offset[1] * 1.0} : Vec2{0, 0};
    layer->point({.control = [where, &step] { return NewbieGuide_GetControl(where, step); },
                  .frameSize = step.getInt("ScaleSize") * 1.0,
                  .frameAt = frameAt,
                  .handAt = frameAt + Vec2{70, -117},
                  .text = text,
                  .tapped = NewbieGuide_OnSpriteClicked});
}

// The battle goes on below; a step that nobody follows does not cover it for long, nor one that nobody can follow any
// more because the last enemy has fallen.
void showOverBattle() {
    constexpr double patience = 8;
    UIManager_ShowLayerOnRunningScene("NewbieGuide");
    layer.root()->delay(patience, [] { UIManager_UnLoad("NewbieGuide"); });
    if (!points(*NewbieGuide->step)) return;
    layer.root()->onFrame([](double) {
        if (!NewbieGuide_GetControl(NewbieGuide_Battle, *NewbieGuide->step)) UIManager_UnLoad("NewbieGuide");
    });
}

void NewbieGuide_SkipThisLevelGuide() {
    const auto seen = GuideConfig_Read();
    if (seen && seen->Level != 0) GuideConfig_Write({getHero()->getInt(Player_God_Level) + 1, 0});
}

// --- the screen

NodePtr NewbieGuide_Load() {
    return layer.load("NewbieGuide/Prompt", [](Prompt& ui, const NodePtr& root) { ui.bind(root); });
}

// A page that covered it for a while brings it back without its step.
void NewbieGuide_Show() {
    if (!NewbieGuide->step) UIManager_UnLoad("NewbieGuide");
}

void NewbieGuide_Hide() {
    NewbieGuide->step = nullptr;
    Home_ShowTeam(true);
    if (layer) layer->clear();
}

bool NewbieGuide_OnTouchBegan(const Touch&) { return layer->takesTouches(); }

void NewbieGuide_OnTouchEnded(const Touch& touch) {
    const CfgRow* step = NewbieGuide->step;
    const bool skips = layer->isSkip(touch.now);
    if (!skips && step && (step->getInt("ControlId") != 0 || step->getInt("HeroId") == 0)) return;
    if (skips) NewbieGuide_SkipThisLevelGuide();
    if (!skips && step) follow(*step);
    UIManager_UnLoad("NewbieGuide");
    if (!skips) NewbieGuide_ShowNewbieGuide(nextLayer, 0);
}
} // namespace

void NewbieGuide_ShowNewbieGuide(std::string_view offered, int animationEnded) {
    if (Global.CloseGuide || NewbieGuide->step) return;
    if (offered.empty() || offered == "NewbieGuide") return Log_PrintError("error param UIName = ", offered);
    const int level = getHero()->getInt(Player_God_Level);
    const auto [step, leadsBack] = nextStep(level, offered);
    if (!step) return;
    if (animationEnded == 0 && step->getInt("UIAnimation") == 1)
        return Log_PrintInfo("isAnimEnd = ", animationEnded);
    const std::string& belongs = step->getText("LayerName");
    const std::string where = offered == nextLayer ? belongs : std::string(offered);
    if (!belongs.empty() && where != belongs) return;
    if (points(*step) && !NewbieGuide_GetControl(where, *step))
        return Log_PrintInfo("NewbieGuide_GetControl return false", where, step->getInt("ControlId"));

    if (!UIManager_LoadLayer("NewbieGuide")) return;
    NewbieGuide->step = step;
    NewbieGuide->where = where;
    NewbieGuide->leadsBack = leadsBack;
    NewbieGuide_SetClipArea(*step, where);
    if (!leadsBack) {
        const int id = NewbieGuide->last = step->getInt("SubId");
        const auto seen = GuideConfig_Read();
        if (!seen || seen->Level != level || seen->SubId < id) GuideConfig_Write({level, id});
    }
    if (where != NewbieGuide_Battle) return UIManager_Show("NewbieGuide");
    follow(*step); // whether he does or not: the fight goes on
    showOverBattle();
}

void NewbieGuide_AnimationEnd() {
    const auto screen = UIManager_GetCurrentShowLayer();
    if (!Global.CloseGuide && screen) NewbieGuide_ShowNewbieGuide(*screen, 1);
}

void NewbieGuide_GoOnAfter(int step) {
    NewbieGuide->last = NewbieGuide->done = step;
    GuideConfig_Write({getHero()->getInt(Player_God_Level), step});
}

void NewbieGuide_SetTouchEnabled(bool on) {
    if (layer) layer->setTouch(on);
}

extern const ScreenCode Screen_NewbieGuide{.load = NewbieGuide_Load,
                                           .show = NewbieGuide_Show,
                                           .hide = NewbieGuide_Hide,
                                           .touchBegan = NewbieGuide_OnTouchBegan,
                                           .touchEnded = NewbieGuide_OnTouchEnded};
