#include "client/HeroUI/AddExp.h"
#include "client/HeroUI/HeroUI.h"
#include "game/Entity/Growth.h"
#include "game/Scp/Scp.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "player/SkepPart.h"
#include "ui/AnimationManager.h"
#include "ui/HeroHead.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include <algorithm>
#include <array>

namespace {
struct Widgets {
    NodePtr window, head;
    std::shared_ptr<Label> level, reachable, goal, pool, need, exp;
    std::shared_ptr<ProgressBar> bar;
};
ScreenLayer<Widgets> layer;

int expOf(int level) {
    const auto* row = findRow<HeroBasePropRow>(level);
    return row ? row->UpgradeExp : 0;
}

// Returns the next level for the hero to aim for: one above the level that he can reach with the experience
// in `pool`, at most `cap`.
int nextGoal(int level, std::int64_t pool, int cap) {
    std::int64_t sum = 0;
    while (level < cap && expOf(level) > 0) {
        sum += expOf(level);
        if (pool < sum) break;
        ++level;
    }
    return std::min(level + 1, cap);
}

void AddExp_OnTouchUpgradeButton(bool toMaximum) {
    const auto player = getHero();
    const CardPtr card = HeroUI_GetCard();
    if (!card) return;
    const CfgRow* team = GetEntry(cfg_upgrade, player->getInt(Player_God_Level));
    if (team && team->getInt("MaxHeroLevel") <= card->getInt(Card_Level)) return StringEffecf_FloatWord(4122);
    if (player->getInt(Player_God_ExpPool) == 0) return StringEffecf_FloatWord(4121);
    player->getCardPart()->requestCardUpgrade(card->getGuid(), toMaximum);
}

NodePtr AddExp_Load() {
    return layer.load("HeroUI/AddExp", [](Widgets& ui, const NodePtr& root) {
        ui.window = find(root, "Panel_exp");
        ui.head = find(root, "panel_hero");
        ui.level = find<Label>(root, "lab_level");
        ui.reachable = find<Label>(root, "lab_reachable");
        ui.goal = find<Label>(root, "lab_goal");
        ui.pool = find<Label>(root, "lab_pool");
        ui.need = find<Label>(root, "lab_need");
        ui.exp = find<Label>(root, "lab_exp");
        ui.bar = find<ProgressBar>(root, "bar_exp");
        onClick(root, "btn_upgrade", [] { AddExp_OnTouchUpgradeButton(false); });
        onClick(root, "btn_onekey", [] { AddExp_OnTouchUpgradeButton(true); });
        for (const char* way : {"Panel_close", "btn_close"})
            onClick(root, way, [] {
                AnimationManager.closeWindowAnimation(*layer->window, [] { UIManager_Hide("AddExp"); });
            });
    });
}

void AddExp_Show() {
    AddExp_ShowUI();
    if (!AddExp_HasItems()) return AnimationManager.openWindowAnimation(*layer->window);
    // The box that opens now covers this one: only the edges of an opening animation would be seen.
    layer->window->setScale(1); // the closing animation has left it small
    UIManager_Show("ExpConversion");
}
} // namespace
extern const ScreenCode Screen_AddExp{
    .load = AddExp_Load, .show = AddExp_Show, .hide = [] { StringEffect_EndSeries(HeroNotes_Level); }};

bool AddExp_HasItems() {
    const auto player = getHero();
    for (const char* setting : {"MagicExp1", "MagicExp2", "MagicExp3", "MagicExp4"})
        if (const int item = GetConfig(setting, 0); item && player->getSkepPart()->getItemCount(item) > 0)
            return true;
    return false;
}

void AddExp_ShowUI() {
    const CardPtr card = layer ? HeroUI_GetCard() : nullptr;
    if (!card) return;
    const int level = card->getInt(Card_Level), exp = card->getInt(Card_Exp), neededExp = expOf(level);
    const int pool = getHero()->getInt(Player_God_ExpPool),
              cap = Growth_LevelCap(getHero()->getInt(Player_God_Level));
    HeroHead_Set(layer->head, *card);
    layer->level->setText("Lv." + std::to_string(level));
    layer->reachable->setText("Lv." + std::to_string(nextGoal(level, std::int64_t{pool} + exp, cap)));
    layer->goal->setText(level >= Growth_LastLevel() ? "最高等级"
                         : level >= cap              ? "战队升级后继续"
                                                     : "下一个目标");
    AddExp_ShowPool();
    layer->need->setText(std::to_string(std::max(neededExp - exp, 0)));
    layer->exp->setText(std::to_string(exp) + " / " + std::to_string(neededExp));
    layer->bar->setPercent(neededExp > 0 ? 100.0 * exp / neededExp : 100);
}

void AddExp_ShowPool() {
    if (layer) layer->pool->setText(std::to_string(getHero()->getInt(Player_God_ExpPool)));
}

void AddExp_UpgradeTipsShow(std::vector<std::string> gains) {
    StringEffect_FloatSeries(std::move(gains), {.color = Color{0, 229, 32}}, HeroNotes_Level);
    AddExp_ShowUI();
}
