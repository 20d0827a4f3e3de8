// The box where the player chooses the difficulty of the fight against the raid boss. The player's level
// unlocks the difficulties.
#include "client/StageData/BarrierChoice.h"
#include "game/Scp/Scp.h"
#include "player/AttackOnFortfieldPoint.h"
#include "player/EntityClient.h"
#include "ui/Gift.h"
#include "ui/GridView.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
struct Widgets {
    GridView cells;
};
ScreenLayer<Widgets> layer;

void FortfieldPointBossDifficultyShow_EnterBoss(int row) {
    const CfgRow* difficulty = GetEntry(cfg_attackonfortfield, row);
    if (!difficulty) return;
    Barrier_SetData({.barrierid = difficulty->getInt("elitebarrierId"), .type = BATTLE_TYPE::FORTFIELD});
    UIManager_Show("Barrier");
}

// Returns the number of difficulties. The table has a row for each difficulty of each boss, and all bosses
// have the same number, so this counts the rows of the first boss.
int countDifficulties() {
    int count = 0;
    const CfgRow* first = GetEntry(cfg_attackonfortfield, 1);
    for (const CfgRow* row = first; row && row->getInt("HeroId") == first->getInt("HeroId");)
        row = GetEntry(cfg_attackonfortfield, ++count + 1);
    return count;
}

void fill(const WidgetPtr& cell, int index) {
    const int row = AttackOnFortfieldPoint->bossIndex + index;
    const CfgRow* difficulty = GetEntry(cfg_attackonfortfield, row);
    if (!difficulty) return;
    const int limit = difficulty->getInt("LimitLevel");
    const bool open = getHero()->getInt(Player_God_Level) >= limit;
    find<Label>(cell, "Text_difficultyLv")->setText(difficulty->getText("HardName"));
    const auto tip = find<Label>(cell, "Text_openLvTip");
    tip->setText(std::to_string(limit) + "级开放"); // in case the table lacks this text
    StringEffecf_SetStringToCfg(*tip, 3151, {limit});
    tip->setVisible(!open);
    const CfgRow* next = index + 1 < countDifficulties() ? GetEntry(cfg_attackonfortfield, row + 1) : nullptr;
    const bool hardest = open && (!next || getHero()->getInt(Player_God_Level) < next->getInt("LimitLevel"));
    const auto button = find<Button>(cell, "Button_difficultyLv");
    static constexpr Color heatColors[] = {{60, 220, 140}, {50, 170, 255}, {130, 90, 255},
                                           {240, 80, 220}, {255, 150, 40}, {255, 50, 30}};
    const NodePtr heat = find(cell, "Sprite_heat");
    heat->setColor(heatColors[static_cast<std::size_t>(index) % std::size(heatColors)]);
    heat->setOpacity(open ? 255 : 170);
    const NodePtr eyes = find(cell, "Sprite_eyes"); // grow with the difficulty, as if the boss came nearer
    eyes->setScale(0.6 + 0.11 * index);
    eyes->setOpacity(open ? 255 : 120);
    if (hardest) Gift_Light(button); // highlights the highest unlocked difficulty
    button->setBright(open);
    button->setTouch(open);
    onClick(button, [row] { FortfieldPointBossDifficultyShow_EnterBoss(row); });
}

void close() { UIManager_Hide("FortfieldPointBossDifficultyShow"); }

NodePtr FortfieldPointBossDifficultyShow_Load() {
    return layer.load(
        "Mission/FortfieldPointBossDifficultyShow",
        [](Widgets& ui, const NodePtr& root) {
            ui.cells.create(find<ScrollView>(root, "ScrollView_difficulty"), find<Widget>(root, "Panel_cell"),
                            fill);
            onClick(root, "Button_close", close);
            find<Widget>(root, "Panel_touch")->onTouch([](Widget&, TouchPhase phase) {
                if (phase == TouchPhase::Began) close();
            });
        },
        DuskBackdrop);
}

void FortfieldPointBossDifficultyShow_InitData() { layer->cells.reloadList(3, countDifficulties()); }
} // namespace

extern const ScreenCode Screen_FortfieldPointBossDifficultyShow{
    .load = FortfieldPointBossDifficultyShow_Load, .show = FortfieldPointBossDifficultyShow_InitData};
