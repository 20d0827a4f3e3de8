#include "client/Home/HomeTips.h"
#include "core/Callback.h"
#include "engine/Action.h"
#include "player/EntityClient.h"
#include "ui/Screen.h"
#include <algorithm>

namespace {
struct Tip {
    std::string_view dot, screen; // whose `reminds` answers for it
};
// clang-format off
constexpr Tip tips[] = { // in the order in which they are refreshed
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

void SetHomeTipShow(const NodePtr& hub, const Tip& tip) {
    const ScreenCode* screen = screenCode(tip.screen);
    const std::optional<bool> shown = screen && screen->reminds ? screen->reminds() : false;
    if (shown) find(hub, tip.dot)->setVisible(*shown);
}
} // namespace

void HomeTips_Refresh(const NodePtr& hub) {
    constexpr int once = 7; // the action's tag: one that waits is replaced
    const auto askAll = [hub = std::weak_ptr(hub)] {
        const NodePtr living = hub.lock();
        if (living)
            for (const Tip& tip : tips) guarded([&] { SetHomeTipShow(living, tip); });
    };
    hub->run(act::sequence({act::delay(0), act::call(askAll)}), once);
}

void HomeTips_Refresh(const NodePtr& hub, ScreenName screen) {
    const auto tip = std::ranges::find(tips, screen.text, &Tip::screen);
    if (tip != std::end(tips)) SetHomeTipShow(hub, *tip);
}
