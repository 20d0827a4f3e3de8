#include "client/Home/HomeRedDots.h"
#include "core/Callback.h"
#include "engine/Action.h"
#include "ui/Screen.h"
#include <algorithm>

namespace {
struct Tip {
    std::string_view dot, screen; // a red dot, and the screen whose hasRedDot() says whether to show it
};
// clang-format off
constexpr Tip tips[] = { // all red dots of the home screen, updated in this order
    {"Image_signTip", "SignIn"},
    {"Image_firstchargeTip", "FirstCharge"},
    {"Image_wonderfulactivityTip", "ActivityNavigation"},
    {"Image_attackTip", "FortfieldPointBossInfo"},
    {"Image_mailTip", "MailMain"},
    {"Image_heroTip", "HeroList"},
    {"Image_taskTip", "QuestMain"},
    {"Image_virtualTip", "VirtrialAll"},
    {"Image_drawCardsTip", "SummonUI"},
    {"Image_arenaTip", "Arena"},
    {"Image_takenupTip", "TreasureHome"},
    {"Image_treasureTip", "Shop"},
};
// clang-format on

void SetHomeTipShow(const NodePtr& home, const Tip& tip) {
    const ScreenCode* screen = screenCode(tip.screen);
    const std::optional<bool> shown = screen && screen->hasRedDot ? screen->hasRedDot() : false;
    if (shown) find(home, tip.dot)->setVisible(*shown);
}
} // namespace

void HomeRedDots_Refresh(const NodePtr& home) {
    constexpr int refreshTag = 7; // tag of the scheduled refresh; scheduling another one replaces it
    const auto askAll = [home = std::weak_ptr(home)] {
        const NodePtr root = home.lock();
        if (root)
            for (const Tip& tip : tips) guarded([&] { SetHomeTipShow(root, tip); });
    };
    home->run(act::sequence({act::delay(0), act::call(askAll)}), refreshTag);
}

void HomeRedDots_Refresh(const NodePtr& home, ScreenName screen) {
    const auto tip = std::ranges::find(tips, screen.text, &Tip::screen);
    if (tip != std::end(tips)) SetHomeTipShow(home, *tip);
}
