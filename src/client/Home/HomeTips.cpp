#include "client/Home/HomeTips.h"
#include "client/Common/Screen.h"
#include <algorithm>

namespace {
struct Tip {
    std::string_view dot;
    // What the player's data say; nothing when they don't know yet: then the dot stays as it is. A feature that has
    // not been built yet has no rule, and its dot is hidden.
    std::optional<bool> (*reminds)() = nullptr;
};
constexpr Tip tips[] = {{"Image_signTip"},    {"Image_wonderfulactivityTip"},
                        {"Image_attackTip"},  {"Image_mailTip"},
                        {"Image_heroTip"},    {"Image_taskTip"},
                        {"Image_virtualTip"}, {"Image_drawCardsTip"},
                        {"Image_arenaTip"},   {"Image_takenupTip"}};
} // namespace

void SetHomeTipShow(const NodePtr& dot) {
    const auto tip = std::ranges::find(tips, std::string_view(dot->name), &Tip::dot);
    if (tip == std::end(tips)) return;
    if (const auto shown = tip->reminds ? tip->reminds() : false) dot->setVisible(*shown);
}

void HomeTips_Refresh(const NodePtr& hub) {
    for (const Tip& tip : tips) SetHomeTipShow(find(hub, tip.dot));
}
