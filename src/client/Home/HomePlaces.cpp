#include "client/Home/HomePlaces.h"
#include "client/Home/Home.h"
#include "client/Home/Places.h"
#include "ui/Screen.h"

namespace {
struct HomeButton {
    const char* button;
    Place place;
    bool leavesHome = false; // the home screen plays its leave animation first
};
constexpr bool LeavesHome = true;
// clang-format off
constexpr HomeButton homeButtons[] = {
    {"Panel_portrait", Place::Role},
    {"Button_sign", Place::SignIn},
    {"Button_firstcharge", Place::FirstCharge},
    {"Button_wonderfulactivity", Place::Activities, LeavesHome},
    {"Button_mail", Place::Mail},
    {"Button_talk", Place::Talk},
    {"Button_hero", Place::Heroes, LeavesHome},
    {"Button_bag", Place::Bag, LeavesHome},
    {"Button_task", Place::Quests, LeavesHome},
    {"Button_legion", Place::Guild, LeavesHome},
    {"Panel_npc", Place::Hall},
    {"Button_attack", Place::Boss, LeavesHome},
    {"Button_drawCards", Place::Summon, LeavesHome},
    {"Button_arena", Place::Arena, LeavesHome},
    {"Button_treasure", Place::Shops, LeavesHome},
    {"Button_takenup", Place::Hall},
    {"Button_virtual", Place::Trials, LeavesHome},
    {"Button_zion", Place::Gauntlet, LeavesHome},
    {"Panel_adventure", Place::Map},
};

// The controls at which the newcomer's guide (a tutorial) can point. Its steps refer to them by their
// position here, from 1. The nullptr keeps the position of an equipment button, which this home screen
// doesn't have.
constexpr const char* guideTargets[] = {
    "Panel_roleinfo",
    "Button_sign",
    "Button_firstcharge",
    "Button_wonderfulactivity",
    "Panel_npc",
    "Button_hero",
    "Button_bag",
    "Button_task",
    "Button_treasure",
    "Button_legion",
    nullptr,
    "Button_zion",
    "Button_arena",
    "Button_attack",
    "Button_takenup",
    "Button_virtual",
    "Panel_adventure",
};
// clang-format on

void goTo(const HomeButton& homeButton) {
    if (!Places_Allows(homeButton.place)) return;
    if (homeButton.leavesHome)
        Home_OnButtonClickedShowHideAnimation([place = homeButton.place] { Places_Enter(place); });
    else
        Places_Enter(homeButton.place);
}
} // namespace

std::vector<WidgetPtr> HomePlaces_Bind(const NodePtr& root) {
    for (const HomeButton& homeButton : homeButtons)
        onClick(root, homeButton.button, [&homeButton] { goTo(homeButton); });
    std::vector<WidgetPtr> controls;
    for (const char* name : guideTargets) controls.push_back(name ? find<Widget>(root, name) : nullptr);
    return controls;
}
