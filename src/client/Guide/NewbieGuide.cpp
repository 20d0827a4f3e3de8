#include "client/Guide/NewbieGuide.h"
#include "client/Battle/BattleScene.h"
#include "client/HeroUI/HeroHints.h"
#include "client/Home/Home.h"
#include "client/Prompt/GuideConfig.h"
#include "client/Prompt/Prompt.h"
#include "client/SummonUI/Summon.h"
#include "core/Log.h"
#include "game/Battle/BattleLogic.h"
#include "game/Battle/HeroController.h"
#include "game/Scp/Scp.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "player/LineupPart.h"
#include "ui/Global.h"
#include <algorithm>
#include <span>

namespace {
// Passed to NewbieGuide_ShowNewbieGuide() in place of a screen's name. Stands for the screen to which the
// guide's next step belongs, whichever it is.
constexpr std::string_view nextLayer = "NextLayer";

struct GuideState {
    const CfgRow* step = nullptr; // the step on screen; meanwhile no other one is shown
    std::string screenName;       // where the step is shown
    bool leadsBack = false;       // an old step is repeated, to lead the player to the next step's screen
    int lastShown = 0;            // id of the last step shown since the login; 0: none
    int lastFollowed = 0;
    const CfgRow* lastFollowedLeadingBack = nullptr; // like lastFollowed, but for steps that lead back
};
AccountState<GuideState> NewbieGuide;
PromptLayer layer;

// An action that a step of the guide asks the player to do, such as placing a hero in the line-up.
struct GuidedAction {
    const char* handler; // name of the function behind the button, as in the step's column NexLayerFun
    // Returns true if the player has already done the action or can't do it now: the guide then skips the
    // step. Null if this can't be checked.
    bool (*isDone)(int control);
    int hero = 0; // if set, the player has to tap this hero in a list, wherever he is in it
};
constexpr int ownHero = 1, companion = 8;

// Returns true if the guide must skip its steps about seals, the upgrades of a hero. That is so if the first
// seal is already set, or can't be set because its material was used for something else.
bool isFirstSealNotReady(int) {
    const CardPtr own = getHeroCard(ownHero);
    return own && HeroHints_Seal(*own, 1) != SealState::Ready;
}

// Returns true if the guide must skip this step about the first free summons, because the summon has been used.
// The step without a control greets the hero whom the first one brings: the guide skips this step if he hasn't
// come, for example because the connection was lost.
bool isSummonDone(int control) {
    constexpr int lastOfCommonBox = 3, firstSummoned = 4;
    const bool hasCome = getHero()->getCardPart()->findCardByGuidFromIsCall(firstSummoned) != nullptr;
    if (control == 0) return !hasCome;
    // Ten minutes after a free summon, the common box has another one, which doesn't bring this hero.
    if (control <= lastOfCommonBox) return hasCome || Summon_IsFree(SummonType_Common) == false;
    return Summon_IsFree(SummonType_Inter) == false;
}
constexpr GuidedAction guidedActions[] = {
    {"Lineup_OnHeroBattleArray",
     [](int control) {
         const auto cells = getHero()->getLineupPart()->getLineupMap(LineupType::LEVEL);
         const auto isPlaced = [&](int guid) {
             return std::ranges::count(cells, guid, &LineupSlot::guid) > 0;
         };
         // Without a control, a speaker asks the player to place all heroes whom he has.
         return control != 0 ? isPlaced(companion)
                             : std::ranges::all_of(getHero()->getCardPart()->getIsCallCard(), isPlaced,
                                                   &Card::getGuid);
     },
     companion},
    {"Lineup_OnButtonSkillClicked",
     [](int) {
         return std::ranges::any_of(getHero()->getLineupPart()->getSkillIdTab(LineupType::LEVEL),
                                    [](int skill) { return skill != 0; });
     }},
    {"HeroList_InfoClicked", nullptr, ownHero},
    {"HeroUI_OnTouchPanelSeal", isFirstSealNotReady},
    {"ItemCompose_OnTouchButton", isFirstSealNotReady},
    {"SummonUI_CheckClicked", isSummonDone}, // opens a box
    {"SummonUI_SummonClicked", isSummonDone},
};

// Returns true if the step leads to the player's first free summons. All later steps of its level are about
// these summons and the heroes from them.
bool leadsToSummons(const CfgRow& step) {
    return step.getText("NexLayerFun") == "Home_OnPanelNpcButtonClicked";
}
bool hasUsedFreeSummon() {
    return Summon_IsFree(SummonType_Common) == false || Summon_IsFree(SummonType_Inter) == false;
}

const GuidedAction* actionOf(const CfgRow& step) {
    const auto found = std::ranges::find(guidedActions, step.getText("NexLayerFun"), &GuidedAction::handler);
    return found == std::end(guidedActions) ? nullptr : found;
}
bool isCheckable(const CfgRow& step) {
    const GuidedAction* action = actionOf(step);
    return action && action->isDone;
}
bool isDone(const CfgRow& step) {
    return isCheckable(step) && actionOf(step)->isDone(step.getInt("ControlId"));
}

// Returns the control that the step points at. Null if the step must wait, because its screen isn't loaded or
// its button in the battle can't be used yet.
WidgetPtr NewbieGuide_GetControl(const std::string& screenName, const CfgRow& step) {
    int index = step.getInt("ControlId");
    if (screenName == NewbieGuide_Battle) {
        const WidgetPtr control = BattleScene_Control(index);
        const bool fights = BattleLogic->mainState == BATTLE_PROGRESS_STATE::Combat;
        if (!control || !control->takesTouch() || !fights) return nullptr;
        constexpr int portraitCount = 5;
        const BattleHero* hero = index <= portraitCount ? HeroController_Get(control->tag) : nullptr;
        return index > portraitCount || (hero && hero->IsMaxAnger()) ? control : nullptr;
    }
    const NodePtr screen = UIManager_IsLoaded(screenName) ? UIManager_LoadLayer(screenName) : nullptr;
    if (!screen || !screen->parent()) return nullptr;
    const GuidedAction* action = actionOf(step);
    if (!action || action->hero == 0) return screenControl(screen, index);
    for (;; ++index) {
        WidgetPtr cell = screenControl(screen, index);
        if (!cell || cell->tag == action->hero) return cell;
    }
}

// --- which step comes next

using Steps = std::vector<const CfgRow*>;
const std::string& screenOf(const CfgRow& step) { return step.getText("LayerName"); }
bool isPointing(const CfgRow& step) { return step.getInt("ControlId") != 0; }
bool isInBattle(const CfgRow& step) { return screenOf(step) == NewbieGuide_Battle; }

// Returns the step with which the guide begins after a login: `next`, or an earlier one on the same screen.
// Repeats earlier steps there, because what the player chose in them is lost after a login, and a fight
// starts again from its beginning.
std::size_t stepAfterLogin(const Steps& steps, std::size_t first, std::size_t next) {
    std::size_t begin = next;
    while (next-- > first) {
        const CfgRow& before = *steps[next];
        if (screenOf(before) != screenOf(*steps[begin]) ||
            (isPointing(before) && before.getInt("IsAutoTouch") == 0 && !isInBattle(before)))
            break;
        if (isPointing(before) && !isDone(before)) begin = next;
    }
    return begin;
}

// Returns true if the step only leads to another screen, or asks for something that is done already.
bool onlyLeads(const CfgRow& step) {
    return isPointing(step) && !isInBattle(step) && (!isCheckable(step) || isDone(step));
}

struct Next {
    const CfgRow* step = nullptr;
    bool leadsBack = false; // an old step is repeated, to lead the player to the next step's screen
};
// Returns the next step on `screen`, if the steps before it only lead there: the player is there already.
// Otherwise returns null.
const CfgRow* stepHere(const Steps& steps, std::size_t next, std::string_view screen) {
    for (std::size_t i = next; i < steps.size(); ++i) {
        if (isDone(*steps[i])) continue;
        if (screenOf(*steps[i]) == screen) return steps[i];
        if (!onlyLeads(*steps[i])) break;
    }
    return nullptr;
}

// Returns the step to show after a login, if stepHere() finds none. The player is then on the home screen
// (`screen`), but the next step belongs to another one: repeats old steps that lead there.
Next wayBack(const Steps& steps, std::size_t next, std::string_view screen) {
    if (const CfgRow* before = next > 0 ? steps[next - 1] : nullptr;
        before && !isPointing(*before) && !isPointing(*steps[next]) &&
        screenOf(*before) != screenOf(*steps[next]))
        return {}; // no step shows the player the way to the next step's screen
    std::string_view wantedScreen = screenOf(*steps[next]);
    for (std::size_t i = next; i-- > 0;) {
        const CfgRow& step = *steps[i];
        if (!isPointing(step) || isInBattle(step) || screenOf(step) == wantedScreen ||
            screenOf(*steps[i + 1]) != wantedScreen)
            continue;
        if (screenOf(step) == screen) {
            const auto rest = std::span(steps).subspan(i);
            const bool wasFollowed = std::ranges::count(rest, NewbieGuide->lastFollowedLeadingBack) > 0;
            return wasFollowed ? Next{} : Next{&step, true};
        }
        wantedScreen = screenOf(step);
    }
    return {steps[next]};
}

// Returns the place of a step in the order of its level. A patch can put a new step anywhere, so the ids don't
// tell which of two steps comes first.
std::size_t placeIn(std::span<const int> order, int id) {
    return static_cast<std::size_t>(std::ranges::find(order, id) - order.begin());
}

// Returns the guide's next step. A new player level starts with its own first step; the remaining steps of
// the previous level are dropped. A step that points at a control is repeated until the player follows it; a
// text is shown only once.
Next nextStep(int level, std::string_view screen) {
    const CfgRow* row = GetEntry(cfg_guideMain, level);
    if (!row) {
        Log_PrintInfo("GuideMain == nil");
        return {};
    }
    const auto order = row->getList("BranchOrder");
    const auto seen = GuideConfig_Read();
    // The saved level is above the player's if he has skipped the guide for his level: shows no step.
    if (!seen || level < seen->Level) return {};
    const bool hasBegun = level == seen->Level && seen->SubId != 0;
    const int lastShown = NewbieGuide->lastShown != 0 ? NewbieGuide->lastShown : seen->SubId;
    const std::size_t place = hasBegun ? placeIn(order, lastShown) : 0;
    if (place >= order.size() || order[place] == 0) return {};
    const bool isAfterLogin = NewbieGuide->lastFollowed == 0;
    // Collects the guide's steps for all levels up to the player's, because wayBack() may repeat old ones.
    Steps steps;
    for (int lower = 1; lower < level; ++lower)
        if (const CfgRow* other = GetEntry(cfg_guideMain, lower))
            for (const int id : other->getList("BranchOrder"))
                if (const CfgRow* step = GetEntry(cfg_guideBranch, id)) steps.push_back(step);
    const std::size_t first = steps.size();
    std::size_t next = first + place;
    for (const int id : order) {
        const CfgRow* step = GetEntry(cfg_guideBranch, id);
        if (!step) break;
        // Ends the guide here if the player has used a free summon before the guide has led him to it.
        if (leadsToSummons(*step) && (!hasBegun || next < steps.size()) && hasUsedFreeSummon()) {
            // After a login, also drops the last steps before it that would only lead back to the home screen.
            while (isAfterLogin && steps.size() > first && onlyLeads(*steps.back())) steps.pop_back();
            break;
        }
        steps.push_back(step);
    }

    const std::size_t firstUnseen = hasBegun ? first + placeIn(order, seen->SubId) + 1 : first;
    if (hasBegun && lastShown == NewbieGuide->lastFollowed) ++next;
    if (isAfterLogin && next < steps.size()) next = stepAfterLogin(steps, first, next);
    while (next < steps.size() && (isDone(*steps[next]) || (next < firstUnseen && !isPointing(*steps[next]))))
        ++next;
    if (next >= steps.size()) return {};
    if (screen == nextLayer) return {steps[next]};
    if (const CfgRow* step = stepHere(steps, next, screen)) return {step};
    return isAfterLogin ? wayBack(steps, next, screen) : Next{steps[next]};
}

void follow(const CfgRow& step) {
    if (NewbieGuide->leadsBack)
        NewbieGuide->lastFollowedLeadingBack = &step;
    else
        NewbieGuide->lastFollowed = step.getInt("SubId");
}

void NewbieGuide_OnSpriteClicked() {
    const CfgRow* step = NewbieGuide->step;
    const std::string screenName = NewbieGuide->screenName;
    if (!step) return;
    const WidgetPtr control = NewbieGuide_GetControl(screenName, *step);
    follow(*step);
    // Closes the guide before the control acts. Otherwise the screen that the control opens couldn't show the
    // guide's next step.
    UIManager_UnLoad("NewbieGuide");
    const bool acts = !step->getText("NexLayerFun").empty();
    if (acts && control) {
        control->callHandler(TouchPhase::Began);
        control->callHandler(TouchPhase::Ended);
    }
    if (!acts || (screenName != NewbieGuide_Battle && step->getInt("IsAutoTouch") == 1))
        NewbieGuide_ShowNewbieGuide(nextLayer, 0);
}

void NewbieGuide_SetClipArea(const CfgRow& step, const std::string& screenName) {
    const std::string text = Prompt_Text(step.getText("GirlTxt"));
    const int speaker = step.getInt("HeroId");
    Home_ShowTeam(speaker == 0); // while a hero speaks, hides the home screen's team, which may include him
    if (speaker != 0) return layer->say({.heroId = speaker, .side = step.getInt("Direction"), .text = text});
    const auto offset = step.getList("PosOffset");
    const Vec2 frameAt = offset.size() == 2 ? Vec2{offset[0] * 1.0, offset[1] * 1.0} : Vec2{0, 0};
    layer->point({.control = [screenName, &step] { return NewbieGuide_GetControl(screenName, step); },
                  .frameSize = step.getInt("ScaleSize") * 1.0,
                  .frameAt = frameAt,
                  .handAt = frameAt + Vec2{70, -117},
                  .text = text,
                  .isInBattle = screenName == NewbieGuide_Battle,
                  .tapped = NewbieGuide_OnSpriteClicked});
}

// Shows the step over the battle, which continues meanwhile. The step disappears after 8 seconds, or when the
// button that it points at can't be used any more, for example because the last enemy has fallen.
void showOverBattle() {
    constexpr double timeoutSeconds = 8;
    UIManager_ShowLayerOnRunningScene("NewbieGuide");
    layer.root()->delay(timeoutSeconds, [] { UIManager_UnLoad("NewbieGuide"); });
    if (!isPointing(*NewbieGuide->step)) return;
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

// Called when the guide opens, and again when a screen that has covered the guide closes. By then there may
// be no step to show: closes the guide.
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
    const bool skips = layer->isSkip(touch.current);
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
    const std::string& stepScreen = step->getText("LayerName");
    const std::string screenName = offered == nextLayer ? stepScreen : std::string(offered);
    if (!stepScreen.empty() && screenName != stepScreen) return;
    if (isPointing(*step) && !NewbieGuide_GetControl(screenName, *step))
        return Log_PrintInfo("NewbieGuide_GetControl return false", screenName, step->getInt("ControlId"));

    if (!UIManager_LoadLayer("NewbieGuide")) return;
    NewbieGuide->step = step;
    NewbieGuide->screenName = screenName;
    NewbieGuide->leadsBack = leadsBack;
    NewbieGuide_SetClipArea(*step, screenName);
    if (!leadsBack) {
        const int id = NewbieGuide->lastShown = step->getInt("SubId");
        const auto seen = GuideConfig_Read();
        const auto order = GetEntry(cfg_guideMain, level)->getList("BranchOrder");
        if (!seen || seen->Level != level || seen->SubId == 0 ||
            placeIn(order, seen->SubId) < placeIn(order, id))
            GuideConfig_Write({level, id});
    }
    if (screenName != NewbieGuide_Battle) return UIManager_Show("NewbieGuide");
    // In a battle, a step counts as done as soon as it is shown, because the fight continues even if the
    // player doesn't do what it asks for.
    follow(*step);
    showOverBattle();
}

void NewbieGuide_AnimationEnd() {
    const auto screen = UIManager_GetCurrentShowLayer();
    if (!Global.CloseGuide && screen) NewbieGuide_ShowNewbieGuide(*screen, 1);
}

void NewbieGuide_GoOnAfter(int step) {
    NewbieGuide->lastShown = NewbieGuide->lastFollowed = step;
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
