// The screen that shows all three kinds of trials (special fights), for days when all of them are open.
#include "client/Home/Home.h"
#include "client/Home/MoneyShare.h"
#include "client/Virtrial/Virtrial.h"
#include "core/Clock.h"
#include "core/Scheduler.h"
#include "game/Scp/Scp.h"
#include "game/Trial.h"
#include "player/EntityClient.h"
#include "player/VirtrialPart.h"
#include "ui/Screen.h"
#include <algorithm>

namespace {
struct Widgets {
    HeroFigures heroes;
};
ScreenLayer<Widgets> layer;

NodePtr VirtrialAll_Load() {
    return layer.load("Virtrial/VirtrialAll", [](Widgets& ui, const NodePtr& root) {
        MoneyShare_Create("VirtrialAll", root);
        ui.heroes.bind(root, "node_hero", 3);
        onClick(root, "btn_close", [] { UIManager_Hide("VirtrialAll"); });
        for (int i = 0; i < 3; ++i)
            onClick(root, "image" + std::to_string(i + 1), [i] { Virtrial_Open(VirtrialKinds[i].kind); });
    });
}

void VirtrialAll_Show() {
    MoneyShare_SetData("VirtrialAll");
    Virtrial_ShowHeroes(layer.root(), layer->heroes, VirtrialKinds);
}

// Returns true if an attempt is left in one of today's trials. "Today" is the weekday on the device's clock,
// not on the server's.
std::optional<bool> VirtrialAll_HasRedDot() {
    const auto player = getHero();
    const CfgRow* first = GetEntry(cfg_virtrialbarrier, 1);
    if (!first || player->getInt(Player_God_Level) < first->getInt("LimitLevel")) return false;
    std::vector<int> kinds = openTrials(Calendar::of(TimerHandler.scheduler->clocks().wall()).weekday);
    if (kinds.size() != 1) kinds = {VIRTRIAL_STRONG, VIRTRIAL_LIMITS, VIRTRIAL_GODDESS};
    return std::ranges::any_of(
        kinds, [&](int kind) { return player->getVirtrialPart()->getTrialLeftTimes(kind) > 0; });
}
} // namespace

extern const ScreenCode Screen_VirtrialAll{.load = VirtrialAll_Load,
                                           .show = VirtrialAll_Show,
                                           .enter = Home_GoToVirtrial,
                                           .hasRedDot = VirtrialAll_HasRedDot};
