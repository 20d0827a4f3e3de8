#include "client/Home/HomeTips.h"
#include "client/Common/Screen.h"
#include "engine/Action.h"
#include <algorithm>

namespace {
struct Tip {
    std::string_view dot;
    // A question to the player's data, which needs no screen; without an answer the dot stays as it is. A feature that
    // has not been built yet has no rule, and its dot is hidden.
    std::optional<bool> (*reminds)() = nullptr;
};
// clang-format off
constexpr Tip tips[] = { // in the order in which they are refreshed
    {"Image_signTip"},
    {"Image_wonderfulactivityTip"},
    {"Image_attackTip"},
    {"Image_mailTip"},
    {"Image_heroTip"},
    {"Image_taskTip"},
    {"Image_virtualTip"},
    {"Image_drawCardsTip"},
    {"Image_arenaTip"},
    {"Image_takenupTip"},
};
// clang-format on
} // namespace

void SetHomeTipShow(const NodePtr& dot) {
    const auto tip = std::ranges::find(tips, std::string_view(dot->name), &Tip::dot);
    if (tip == std::end(tips)) return;
    if (const auto shown = tip->reminds ? tip->reminds() : false) dot->setVisible(*shown);
}

void HomeTips_Refresh(const NodePtr& hub) {
    constexpr int once = 7; // the action's tag: one that waits is replaced
    hub->run(act::sequence({act::delay(0), act::call([hub = std::weak_ptr(hub)] {
                                const NodePtr living = hub.lock();
                                for (const Tip& tip : tips)
                                    if (living) SetHomeTipShow(find(living, tip.dot));
                            })}),
             once);
}
