// The screen that shows the raid bosses of the next three days.
#include "client/Home/MoneyShare.h"
#include "client/Mission/BossName.h"
#include "core/Clock.h"
#include "game/Boss.h"
#include "game/Scp/Scp.h"
#include "player/AttackOnFortfieldPoint.h"
#include "ui/HeroFigures.h"
#include "ui/Screen.h"
#include "ui/SkeletonManager.h"
#include "ui/StringEffect.h"
#include <chrono>

namespace {
struct Widgets {
    NodePtr root;
    HeroFigures bosses;
};
ScreenLayer<Widgets> layer;

std::chrono::year_month_day getNextDate(std::chrono::year_month_day date) {
    return std::chrono::sys_days(date) + std::chrono::days(1);
}

// Scales the boss to fit his card, and centres him. His name stands above him. On a narrow screen the cards
// are taller, so moves the boss up and the name down, to keep them close together.
void fitCard(int place) {
    constexpr double cardWidth = 304, cardHeight = 290, feetY = 140, name = 464;
    const auto [across, down] = screenScale();
    const double heightFactor = down / std::min(across, down);
    const std::string number = std::to_string(place + 1);
    find(layer->root, "Node_stand" + number)->setY(feetY + 90 * (heightFactor - 1));
    find(layer->root, "Image_bossName" + number)->setY(name - 40 * (heightFactor - 1));
    const FigurePtr boss = layer->bosses.figure(place);
    if (!boss) return;
    boss->setScale(1);
    boss->setPosition({});
    const Rect box = SkeletonManager_LoopArea(*boss);
    if (box.empty()) return;
    const double scale = std::min(cardWidth / box.width, cardHeight * heightFactor / (box.y + box.height));
    boss->setPosition({-scale * (box.x + box.width / 2), 0});
    boss->setScale(scale);
}

void fitCards() {
    for (int place = 0; place < 3; ++place) fitCard(place);
}

NodePtr FortfieldPointBossShow_Load() {
    return layer.load("Mission/FortfieldPointBossShow", [](Widgets& ui, const NodePtr& root) {
        ui.root = root;
        MoneyShare_Create("FortfieldPointBossShow", root);
        ui.bosses.bind(root, "Node_boss", 3);
        fitToScreen(*root, fitCards);
        onClick(root, "Button_return", [] { UIManager_Hide("FortfieldPointBossShow"); });
        StringEffecf_SetStringToCfg(*find<Label>(root, "Text_title"), 3161);
        StringEffecf_SetStringToCfg(*find<Label>(root, "Text_midInfo"), 3158);
    });
}

void FortfieldPointBossShow_Show() {
    MoneyShare_SetData("FortfieldPointBossShow");
    // Before five o'clock, yesterday's boss is still there.
    const Calendar today = Calendar::of(AttackOnFortfieldPoint->nowTime() - Boss_Hour * 3600);
    std::chrono::year_month_day date{std::chrono::year(today.year),
                                     std::chrono::month(static_cast<unsigned>(today.month)),
                                     std::chrono::day(static_cast<unsigned>(today.day))};
    std::vector<int> heroes;
    for (int day = 1; day <= 3; ++day) {
        const int row = (AttackOnFortfieldPoint->bossIndex + day * Boss_Difficulties) % Boss_Rows;
        date = getNextDate(date);
        const int month = static_cast<int>(static_cast<unsigned>(date.month())),
                  dayOfMonth = static_cast<int>(static_cast<unsigned>(date.day()));
        const auto label = find<Label>(layer->root, "Text_deadLine" + std::to_string(day));
        // In case the table lacks this text.
        label->setText(std::to_string(month) + "月" + std::to_string(dayOfMonth) + "日5点进击");
        StringEffecf_SetStringToCfg(*label, 3159, {month, dayOfMonth, Boss_Hour});
        const CfgRow* boss = GetEntry(cfg_attackonfortfield, row);
        if (!boss) break;
        showBossName(find(layer->root, "Image_bossName" + std::to_string(day)), row);
        heroes.push_back(boss->getInt("HeroId"));
    }
    layer->bosses.show(heroes, 1, true);
    fitCards();
}
} // namespace

extern const ScreenCode Screen_FortfieldPointBossShow{.load = FortfieldPointBossShow_Load,
                                                      .show = FortfieldPointBossShow_Show};
