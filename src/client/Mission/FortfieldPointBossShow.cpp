// The raid bosses of the next three days.
#include "client/Home/MoneyShare.h"
#include "client/Mission/AttackOnFortfieldPoint.h"
#include "core/Clock.h"
#include "game/Scp/Scp.h"
#include "ui/Screen.h"
#include "ui/Stands.h"
#include "ui/StringEffect.h"
#include <chrono>

namespace {
struct Widgets {
    NodePtr root;
    Stands bosses;
};
ScreenLayer<Widgets> layer;

std::chrono::year_month_day getNextDate(std::chrono::year_month_day date) {
    return std::chrono::sys_days(date) + std::chrono::days(1);
}

// As large as his card allows, in its middle.
void fitCard(Figure& boss) {
    constexpr double most = 1.6, wide = 272;
    const Rect box = boss.boundingBox();
    if (box.width <= 0) return;
    const double fit = std::min(most, wide / box.width);
    boss.setPosition((boss.position() - Vec2{box.x + box.width / 2, 0}) * fit);
    boss.setScale(boss.scaleX() * fit);
}

NodePtr FortfieldPointBossShow_Load() {
    return layer.load("Mission/FortfieldPointBossShow", [](Widgets& ui, const NodePtr& root) {
        ui.root = root;
        MoneyShare_Create("FortfieldPointBossShow", root);
        ui.bosses.bind(root, "Node_boss", 3);
        onClick(root, "Button_return", [] { UIManager_Hide("FortfieldPointBossShow"); });
        StringEffecf_SetStringToCfg(*find<Label>(root, "Text_title"), 3161);
        StringEffecf_SetStringToCfg(*find<Label>(root, "Text_midInfo"), 3158);
    });
}

void FortfieldPointBossShow_Show() {
    MoneyShare_SetData("FortfieldPointBossShow");
    constexpr int difficulties = 6, rows = 24, hour = 5;
    const Calendar today = Calendar::of(AttackOnFortfieldPoint->nowTime - hour * 3600);
    std::chrono::year_month_day date{std::chrono::year(today.year),
                                     std::chrono::month(static_cast<unsigned>(today.month)),
                                     std::chrono::day(static_cast<unsigned>(today.day))};
    std::vector<int> heroes;
    for (int day = 1; day <= 3; ++day) {
        const int row = (AttackOnFortfieldPoint->bossIndex + day * difficulties) % rows;
        date = getNextDate(date);
        StringEffecf_SetStringToCfg(*find<Label>(layer->root, "Text_deadLine" + std::to_string(day)), 3159,
                                    {static_cast<int>(static_cast<unsigned>(date.month())),
                                     static_cast<int>(static_cast<unsigned>(date.day())), hour});
        const CfgRow* boss = GetEntry(cfg_attackonfortfield, row);
        if (!boss) break;
        AttackOnFortfieldPoint_ShowName(find(layer->root, "Image_bossName" + std::to_string(day)), row);
        heroes.push_back(boss->getInt("HeroId"));
    }
    layer->bosses.show(heroes, 1, true);
    for (int place = 0; place < 3; ++place)
        if (const FigurePtr boss = layer->bosses.figure(place)) fitCard(*boss);
}
} // namespace

extern const ScreenCode Screen_FortfieldPointBossShow{.load = FortfieldPointBossShow_Load,
                                                      .show = FortfieldPointBossShow_Show};
