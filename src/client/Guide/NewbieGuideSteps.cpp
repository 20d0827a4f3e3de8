#include "client/Guide/NewbieGuideSteps.h"
#include "client/Guide/NewbieGuide.h"
#include "client/HeroUI/HeroHints.h"
#include "client/Prompt/GuideConfig.h"
#include "client/SummonUI/SummonUI.h"
#include "core/Log.h"
#include "player/CardPart.h"
#include "player/DrawCardPart.h"
#include "player/EntityClient.h"
#include "player/LineupPart.h"
#include "ui/AccountState.h"
#include <algorithm>
#include <vector>

namespace {
using Steps = std::vector<Step>;

// The guide has a list of the steps that are ahead of the player. On each screen that he opens, it shows the
// first step of the list that is still needed, if this step belongs to the screen.
struct Plan {
    int level = 0; // the player's level, to which the steps belong
    Steps steps;   // all steps of this level, in their order
    // How many of them the guide has shown or skipped so far, also before the last login.
    std::ptrdiff_t shownCount = 0;
    // The steps that the player still has to follow. After a login, old steps that lead him back come first.
    Steps ahead;
};
AccountState<Plan> plan;

// An action that a step of the guide asks the player to do, such as placing a hero in the line-up.
struct GuidedAction {
    const char* handler; // as in the step's column NexLayerFun; not all of these functions exist any more
    // Returns true if the player has already done the action or can't do it now: the guide then skips the
    // step. Null if this can't be checked.
    bool (*isDone)(int control);
    int heroToTap = 0;
};
constexpr int ownHero = 1, companion = 8;

// Returns true if the guide must skip its steps about seals, the upgrades of a hero. That is so if the first
// seal is already set, or can't be set because its material was used for something else.
bool isFirstSealNotReady(int) {
    const CardPtr own = getHeroCard(ownHero);
    return own && HeroHints_Seal(*own, 1) != SealState::Ready;
}

// Only the first free summon from a box is sure to bring a hero. It may have been used although the next summon
// is free: the common box has another free one every ten minutes.
bool isFirstSummonUsed(int type) {
    const DrawCardPart* draws = getHero()->getDrawCardPart();
    return (type == SummonType_Common ? draws->getLastCommonFreeTime() : draws->getLastInterFreeTime()) != 0;
}

// Returns true if the guide must skip this step about the first free summons, because the summon has been used.
// The step without a control greets the hero whom the first one brings: the guide skips this step if he hasn't
// come, for example because the connection was lost.
bool isSummonDone(int control) {
    constexpr int lastOfCommonBox = 3, firstSummoned = 4;
    const bool hasCome = getHero()->getCardPart()->findCardByGuidFromIsCall(firstSummoned) != nullptr;
    if (control == 0) return !hasCome;
    if (control <= lastOfCommonBox) return hasCome || isFirstSummonUsed(SummonType_Common);
    return isFirstSummonUsed(SummonType_Inter);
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

const std::string& screenOf(Step step) { return step->getText("LayerName"); }
const std::string& handlerOf(Step step) { return step->getText("NexLayerFun"); }
bool isInBattle(Step step) { return screenOf(step) == NewbieGuide_Battle; }

const GuidedAction* actionOf(Step step) {
    const auto found = std::ranges::find(guidedActions, handlerOf(step), &GuidedAction::handler);
    return found == std::end(guidedActions) ? nullptr : found;
}
bool isCheckable(Step step) {
    const GuidedAction* action = actionOf(step);
    return action && action->isDone;
}
bool isDone(Step step) { return isCheckable(step) && actionOf(step)->isDone(step->getInt("ControlId")); }

// Returns true if the step has no other purpose than to lead the player to the next step's screen.
bool onlyLeads(Step step) { return isPointing(step) && !isInBattle(step) && !isCheckable(step); }

std::ptrdiff_t placeOf(Step step) { return std::ranges::find(plan->steps, step) - plan->steps.begin(); }
// Steps of earlier levels, which may lead the player back after a login, count as shown.
bool wasShown(Step step) {
    return placeOf(step) < plan->shownCount || placeOf(step) == std::ssize(plan->steps);
}

// The second level ends with steps that lead the player to his first free summons, one from each of two boxes,
// and then speak about the heroes from them. Returns true for these steps if he has used the second one before
// the guide came to them. If he has only used the first one, the guide leads him to the second one.
bool isAboutUsedSummon(Step step) {
    const Steps& steps = plan->steps;
    const auto first = std::ranges::find(steps, std::string("Home_OnPanelNpcButtonClicked"), handlerOf);
    return std::find(first, steps.end(), step) != steps.end() && !wasShown(*first) &&
           isFirstSummonUsed(SummonType_Inter);
}

// A text is shown only once. A step that points at a control is repeated until the player follows it.
bool isNeeded(Step step) {
    return !isDone(step) && !isAboutUsedSummon(step) && (isPointing(step) || !wasShown(step));
}

// The summon boxes close when the player leaves their screen. If this step points at the button behind a closed box,
// returns the step before it, which opens the box.
Step withOpenBox(Step step) {
    const auto place = placeOf(step);
    if (place == 0 || handlerOf(step) != "SummonUI_SummonClicked") return step;
    const Step before = plan->steps[place - 1];
    const int box = step->getInt("ControlId") / 2; // the guide uses two controls of each box
    return handlerOf(before) == "SummonUI_CheckClicked" && !SummonUI_IsBoxOpen(box) ? before : step;
}

// After a login, the player is on the home screen. If no step of `ahead` can be shown there, puts old steps in
// front that lead him from there to the first step's screen. Searches them in `steps`, backwards from `first`.
// For example, puts steps 9, 11 and 13 in front of step 15, which is on the line-up's screen.
void leadFromHome(const Steps& steps, Steps::const_iterator first) {
    Steps& ahead = plan->ahead;
    for (; first != steps.begin() && !NewbieGuide_NextStep("Home"); --first) {
        const Step before = first[-1];
        const std::string& wanted = screenOf(ahead.front());
        const bool leadsThere = screenOf(*first) == wanted && screenOf(before) != wanted;
        if (leadsThere && isPointing(before) && !isInBattle(before)) ahead.insert(ahead.begin(), before);
    }
}

// Fills `ahead` after a login. `last` is the last step that the player has seen.
void resumeAfter(Step last) {
    const Steps& steps = plan->steps;
    auto first = std::ranges::find(steps, last);
    if (first == steps.end()) return;
    // Begins again with the first step on the same screen, because what the player chose there may be lost, and
    // a fight starts again from its beginning.
    while (first != steps.begin() && screenOf(first[-1]) == screenOf(last)) --first;
    first = std::find_if(first, steps.end(), isNeeded);
    // Doesn't lead the player anywhere if nothing is left to do or to say there.
    const auto isGoal = [](Step step) { return isNeeded(step) && !onlyLeads(step); };
    if (std::none_of(first, steps.end(), isGoal)) return;
    plan->ahead.assign(first, steps.end());
    leadFromHome(steps, first);
}

Steps stepsOf(int level) {
    Steps steps;
    const CfgRow* row = GetEntry(cfg_guideMain, level);
    if (!row) return steps;
    for (const int id : row->getList("BranchOrder")) {
        const Step step = GetEntry(cfg_guideBranch, id);
        if (!step) break;
        steps.push_back(step);
        // The summons lie behind the portal. If the player closes the portal instead of opening them, leads him
        // there once more, but not again: he may want to do something else.
        if (handlerOf(step) == "Home_OnPanelNpcButtonClicked") steps.push_back(step);
    }
    return steps;
}

// Drops what is left of the old level's steps.
void startLevel(int level) {
    const auto seen = GuideConfig_Read();
    if (!seen) return;
    *plan = {};
    plan->level = level;
    if (!GetEntry(cfg_guideMain, level)) return Log_PrintInfo("GuideMain == nil");
    plan->steps = stepsOf(level);
    if (plan->steps.empty()) return;
    if (level == seen->Level && seen->SubId != 0) {
        const Step last = GetEntry(cfg_guideBranch, seen->SubId);
        plan->shownCount = placeOf(last) + 1;
        resumeAfter(last);
    } else if (level >= seen->Level) { // the saved level is higher if the player has skipped the guide
        plan->ahead = plan->steps;
        // The player may have closed the game after he reached this level, before he saw its first step.
        Steps earlier = stepsOf(level - 1);
        earlier.push_back(plan->steps.front());
        leadFromHome(earlier, earlier.end() - 1);
    }
}
} // namespace

int NewbieGuide_HeroToTap(Step step) {
    const GuidedAction* action = actionOf(step);
    return action ? action->heroToTap : 0;
}

bool NewbieGuide_StartLevel() {
    const int level = getHero()->getInt(Player_God_Level);
    if (level == plan->level) return false;
    startLevel(level);
    return true;
}

// Skips steps that only lead to the screen, because the player is there already.
Step NewbieGuide_NextStep(std::string_view screen) {
    for (const Step step : plan->ahead) {
        if (!isNeeded(step)) continue;
        if (screenOf(step).empty() || screenOf(step) == screen) return withOpenBox(step);
        if (!onlyLeads(step)) break;
    }
    return nullptr;
}

void NewbieGuide_Follow(Step step) {
    Steps& ahead = plan->ahead;
    if (const auto found = std::ranges::find(ahead, step); found != ahead.end())
        ahead.erase(ahead.begin(), found + 1);
}

void NewbieGuide_SetShown(Step step) {
    if (wasShown(step)) return;
    plan->shownCount = placeOf(step) + 1;
    GuideConfig_Write({plan->level, step->getInt("SubId")});
}

void NewbieGuide_SkipThisLevelGuide() {
    const auto seen = GuideConfig_Read();
    if (!seen || seen->Level == 0) return;
    GuideConfig_Write({getHero()->getInt(Player_God_Level) + 1, 0});
    plan->ahead.clear();
}

void NewbieGuide_ReturnToLostStep() {
    const auto seen = GuideConfig_Read();
    const Step last = seen ? GetEntry(cfg_guideBranch, seen->SubId) : nullptr;
    if (last && isCheckable(last) && isNeeded(last)) resumeAfter(last);
}

void NewbieGuide_GoOnAfter(int step) {
    const int level = getHero()->getInt(Player_God_Level);
    GuideConfig_Write({level, step});
    startLevel(level);
    plan->ahead = plan->steps;
    NewbieGuide_Follow(GetEntry(cfg_guideBranch, step));
}
