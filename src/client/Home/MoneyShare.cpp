#include "client/Home/MoneyShare.h"
#include "client/Home/HomeStaminaTip.h"
#include "client/Home/StaminaOffer.h"
#include "core/Log.h"
#include "core/Text.h"
#include "engine/Action.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include "ui/AnimeFunction.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include <algorithm>
#include <map>

namespace {
struct Money {
    const char *panel, *label, *sparkle;
    double maxWidth; // width limit of the number; a wider one is scaled down
};
constexpr Money kinds[] = {{"Panel_gold", "BitmapFontLabel_gold", "jinbi", 130},
                           {"Panel_stamina", "BitmapFontLabel_stamina", "tili", 100},
                           {"Panel_diamond", "BitmapFontLabel_diamond", "zuanshi", 118}};
enum { Gold, Stamina, Diamond, KindCount };

struct Bar {
    struct Place {
        std::shared_ptr<PictureLabel> label;
        double maxWidth = 0;
        NodePtr panel;
        Vec2 sparklesAt{};
        std::weak_ptr<Node> sparkle;
    };
    Place places[KindCount];
};
constexpr const char* contentKey = "MoneyShare"; // key of the Bar in its root node's values

struct MoneyShareState {
    std::map<std::string, std::weak_ptr<Node>, std::less<>> bars; // root node of each screen's money bar
};
AccountState<MoneyShareState> MoneyShare;

// The values that were last shown, no matter in which money bar. A number pulses if it differs from them, so
// after a change it pulses only in the first bar that is updated.
struct ShownMoney {
    std::int64_t gold = 0, diamonds = 0;
    int stamina = 0, maxStamina = 0;
};
RunState<ShownMoney> shown;

void showNotYetOpen() { StringEffecf_FloatWord4String("该功能暂未开放！"); }

void bind(Bar::Place& place, const Money& kind, const NodePtr& root) {
    place.panel = find(root, kind.panel);
    place.label = find<PictureLabel>(place.panel, kind.label);
    place.maxWidth = kind.maxWidth;
    const NodePtr plus = find(place.panel, "Image_plus");
    constexpr double inset = 5;
    place.sparklesAt =
        plus->position() + Vec2{inset - plus->size().width / 2, plus->size().height / 2 - inset};
}

void MoneyShare_StartAnimations(Bar& bar) {
    constexpr double secondsPerPicture = 0.04;
    for (int i = 0; i < KindCount; ++i) {
        Bar::Place& place = bar.places[i];
        if (!place.sparkle.lock())
            place.sparkle = AnimeFunction_CreateAnim({.fileName = kinds[i].sparkle,
                                                      .parentNode = place.panel,
                                                      .playTime = secondsPerPicture,
                                                      .isLoop = true,
                                                      .pos = place.sparklesAt,
                                                      .zoder = 2});
    }
}

void show(Bar::Place& place, const std::string& text, bool pulses) {
    constexpr int pulse = 1;
    place.label->setText(text);
    const double scale = std::min(1.0, place.maxWidth / place.label->size().width);
    place.label->setScale(scale);
    if (!pulses) return;
    place.label->run(act::sequence({act::scaleTo(0.25, 1.4 * scale), act::scaleTo(0.25, scale)}), pulse);
}

std::shared_ptr<Bar> barOf(ScreenName screen) {
    const NodePtr root = MoneyShare_GetMoneyShareCsbNode(screen);
    return root ? root->values[contentKey].as<Bar>() : nullptr;
}
} // namespace

NodePtr MoneyShare_GetMoneyShareCsbNode(ScreenName screen) {
    const auto bar = MoneyShare->bars.find(screen.text);
    return bar == MoneyShare->bars.end() ? nullptr : bar->second.lock();
}

void MoneyShare_Create(ScreenName screen, const NodePtr& layer) {
    if (!layer) return Log_PrintEmphasis("srcNode = nil");
    if (MoneyShare_GetMoneyShareCsbNode(screen)) return;
    const NodePtr root = loadLayout("Home/MoneyShare").root;
    if (!root) return;
    const auto bar = std::make_shared<Bar>();
    for (int i = 0; i < KindCount; ++i) bind(bar->places[i], kinds[i], root);
    onClick(root, "Image_gold", [] {});
    onClick(root, "Image_stamina", StaminaOffer_FromMoneyBar);
    const WidgetPtr stamina = find<Widget>(root, "Image_staminaBg");
    onClick(stamina, [bar = stamina.get()] { HomeStaminaTip_Open(bar->touchStart()); });
    onClick(root, "Image_diamond", showNotYetOpen);
    root->values[contentKey] = Value(bar);
    // Distance from the screen's upper edge to the middle of the top bar, on which the money bar is centred.
    constexpr double distanceToTop = 34;
    root->setAnchor({0.5, 1 - distanceToTop / root->size().height});
    root->setPosition(DesignWidth / 2, DesignHeight - distanceToTop);
    layer->add(root);
    MoneyShare->bars[std::string(screen.text)] = root;
}

void MoneyShare_SetData(ScreenName screen) {
    const auto bar = barOf(screen);
    const auto player = getHero();
    if (!bar) return;
    MoneyShare_StartAnimations(*bar);
    const int stamina = player->getInt(Player_God_Stamina);
    if (const CfgRow* level = GetEntry(cfg_upgrade, player->getInt(Player_God_Level))) {
        const int max = level->getInt("Physical");
        const bool changed =
            shown->maxStamina != 0 && (shown->stamina != stamina || shown->maxStamina != max);
        show(bar->places[Stamina], std::to_string(stamina) + "/" + std::to_string(max), changed);
        shown->stamina = stamina;
        shown->maxStamina = max;
    }
    const auto showAmount = [&](int kind, std::int64_t& last, std::int64_t now) {
        show(bar->places[kind], CreateCustomerNumber(now), last != now);
        last = now;
    };
    showAmount(Gold, shown->gold, player->getInt(Player_God_Gold));
    showAmount(Diamond, shown->diamonds, player->getDiamonds());
}

void MoneyShare_PlayerInfoChanged() {
    for (const ShownLayer& entry : UIManager_GetCurLayerStack()) MoneyShare_SetData(entry.UIName);
}

void MoneyShare_StopAnimations(ScreenName screen) {
    const auto bar = barOf(screen);
    if (!bar) return;
    for (Bar::Place& place : bar->places) {
        if (const NodePtr sparkle = place.sparkle.lock()) sparkle->remove();
        // The removed sparkle lives until the end of the frame. Forget it, or MoneyShare_StartAnimations()
        // would find it and create no new one.
        place.sparkle.reset();
    }
}

void MoneyShare_Remove(ScreenName screen) {
    if (const NodePtr bar = MoneyShare_GetMoneyShareCsbNode(screen)) bar->remove();
    MoneyShare->bars.erase(std::string(screen.text));
}

void MoneyShare_ClearAll() { MoneyShare->bars.clear(); }
