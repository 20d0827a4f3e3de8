#include "client/Home/HomeStaminaTip.h"
#include "core/Clock.h"
#include "core/Text.h"
#include "game/Stamina.h"
#include "player/EntityClient.h"
#include "ui/Countdown.h"
#include "ui/Global.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
struct HomeStaminaTipState {
    // Where the player touched the money bar; the tooltip opens beside this point. Empty while the server's
    // time isn't known: then a touch only requests the time, and the reply opens the tooltip below the bar.
    std::optional<Vec2> touchedAt;
    bool isTimeKnown = false;
};
AccountState<HomeStaminaTipState> HomeStaminaTip;

struct Widgets {
    NodePtr tip, background, recoveryPanel;
    Size fullBackgroundSize;
    std::shared_ptr<Label> next, now, bought, nextAt, allAt, interval;
};
ScreenLayer<Widgets> layer;

int missingPoints() {
    return Stamina_Full(getHero()->getInt(Player_God_Level)) - getHero()->getInt(Player_God_Stamina);
}
// Seconds since the player last regained a point of stamina. The server sends at what time that was, so no
// timer has to count the seconds.
std::int64_t secondsSinceLastPoint() {
    const std::int64_t last = getHero()->getInt(Player_God_RestoreStaTime);
    return std::max<std::int64_t>(0, Global.nowTime() - last);
}

// Shows how long it takes until the next point of stamina, and until stamina is full. In the second in which
// a point arrives, `next` is 0: then the previous texts stay, unless the tooltip has just opened.
void showCountdown(int missing, bool opens) {
    const std::int64_t next = HomeStaminaTip_NextPoint();
    if (next == 0 && !opens) return;
    layer->nextAt->setText(timeConvert(next));
    layer->allAt->setText(timeConvert((missing - 1) * std::int64_t{Stamina_Interval()} + next));
}

void showTimes(bool opens) {
    const auto player = getHero();
    const int missing = missingPoints();
    const Calendar local = Calendar::of(Global.nowTime());
    layer->now->setText(formatText("%02d:%02d", local.hour, local.minute));
    layer->bought->setText(std::to_string(player->getInt(Player_God_BuyStaminaNum)) + "/" +
                           std::to_string(Stamina_PurchasesPerDay(player->getInt(Player_God_VipLevel))));
    layer->recoveryPanel->setVisible(missing > 0);
    constexpr double recoveryHeight = 68;
    layer->background->setSize({layer->fullBackgroundSize.width,
                                layer->fullBackgroundSize.height - (missing > 0 ? 0 : recoveryHeight)});
    StringEffecf_SetStringToCfg(*layer->next, missing > 0 ? 3036 : 3039);
    layer->nextAt->setVisible(missing > 0);
    if (missing > 0) showCountdown(missing, opens);
    const auto minutes = StringEffect_GetWords(3040);
    layer->interval->setText(std::to_string(Stamina_Interval() / 60) + (minutes ? minutes->text : ""));
}

NodePtr HomeStaminaTip_Load() {
    return layer.load("Home/HomeStaminaTip", [](Widgets& ui, const NodePtr& root) {
        ui.tip = find(root, "Panel_1");
        ui.background = find(root, "Panel_ground");
        ui.fullBackgroundSize = ui.background->size();
        ui.recoveryPanel = find(root, "Panel_recovers");
        ui.next = find<Label>(root, "Text_nextRecoverTime");
        ui.now = find<Label>(root, "Text_nowTimeVal");
        ui.bought = find<Label>(root, "Text_hasBoughtVal");
        ui.nextAt = find<Label>(root, "Text_nextRecoverTimeVal");
        ui.allAt = find<Label>(root, "Text_recoverAllVal");
        ui.interval = find<Label>(root, "Text_recoverIntervalVal");
        StringEffecf_SetStringToCfg(*find<Label>(root, "Text_recoverAll"), 3037);
        StringEffecf_SetStringToCfg(*find<Label>(root, "Text_recoverInterval"), 3038);
        Countdown_EachSecond(root, [] { showTimes(false); });
        find<Widget>(root, "Panel_hide")->onTap([] { UIManager_Hide("HomeStaminaTip"); });
    });
}

void HomeStaminaTip_Show() {
    showTimes(true);
    constexpr double offsetX = 100;
    constexpr Vec2 belowTheBar{474, 602};
    const auto& lastTouch = HomeStaminaTip->touchedAt;
    const Vec2 opensAt = lastTouch ? layer->tip->parent()->fromWorld(*lastTouch) : belowTheBar;
    layer->tip->setPosition(opensAt + Vec2{offsetX, -layer->tip->size().height * layer->tip->scaleY()});
}
} // namespace
extern const ScreenCode Screen_HomeStaminaTip{.load = HomeStaminaTip_Load, .show = HomeStaminaTip_Show};

void HomeStaminaTip_Open(Vec2 touchedAt) {
    if (!HomeStaminaTip->isTimeKnown) return getHero()->lgcRequestNowTime(PartId_HomeStaminaTip);
    HomeStaminaTip->touchedAt = touchedAt;
    UIManager_Show("HomeStaminaTip");
}

void HomeStaminaTip_TimeIsKnown() {
    if (!std::exchange(HomeStaminaTip->isTimeKnown, true)) UIManager_Show("HomeStaminaTip");
}

std::int64_t HomeStaminaTip_NextPoint() {
    const int interval = Stamina_Interval();
    return missingPoints() <= 0 ? 0 : (interval - secondsSinceLastPoint() % interval) % interval;
}
