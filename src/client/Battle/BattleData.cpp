#include "client/Battle/BattleData.h"
#include "client/StageData/BarrierChoice.h"
#include "core/Log.h"
#include "game/Scp/Rows.h"
#include "player/EntityClient.h"
#include "ui/HeroHead.h"
#include "ui/Screen.h"
#include <algorithm>

namespace {
struct Widgets {
    int barriertype = BATTLE_TYPE::Normal;
    struct Side {
        std::shared_ptr<ListView> rows;
        NodePtr model;
    } own, enemy;
};
ScreenLayer<Widgets> layer;

NodePtr BattleData_Load() {
    return layer.load(
        "Battle/BattleData",
        [](Widgets& ui, const NodePtr& root) {
            const auto hide = [] { UIManager_Hide("BattleData"); };
            onClick(root, "btn_close", hide);
            onClick(root, "Panel_8", hide);
            ui.own = {find<ListView>(root, "ListView_1"), find(root, "Panel_6")};
            ui.enemy = {find<ListView>(root, "ListView_2"), find(root, "Panel_7")};
            ui.own.model->setVisible(false);
            ui.enemy.model->setVisible(false);
        },
        DuskBackdrop);
}

double BattleData_getMaxData(const std::vector<BattleDamage>& list) {
    double maxDamage = 0;
    for (const BattleDamage& entry : list) maxDamage = std::max(maxDamage, entry.data);
    return maxDamage;
}

void showOwnHero(const NodePtr& head, int id) {
    const CardPtr own = getHeroCard(id);
    own ? HeroHead_Set(head, *own) : HeroHead_Set(head, {.heroId = id, .owned = false});
    const auto* hero = findRow<HeroRow>(id);
    Log_PrintEmphasis("cardid = ", id);
    Log_PrintEmphasis("imgIco = ", hero ? "SmallCard/" + hero->ImgSmallCard : "");
}

// Shows the portrait of an enemy hero. The colour of its frame stands for his advance level (rank), which
// isn't known here: uses that of the player's own hero with this id, or 0 if he has none.
void showEnemyHero(const NodePtr& head, int id) {
    const CardPtr own = getHeroCard(id);
    HeroHead_Set(head, {.heroId = id, .advance = own ? own->getInt(Card_AdvanceLevel) : 0});
}

void fill(const Widgets::Side& side, const std::vector<BattleDamage>& list, double maxDamage,
          void (*showFace)(const NodePtr& head, int id)) {
    side.rows->clear();
    for (const BattleDamage& entry : list) {
        const NodePtr row = cloneTree(*side.model);
        row->setVisible(true);
        showFace(row, entry.id); // also writes the name
        find(row, "text_level")->setVisible(false);
        find<Label>(row, "lab_data")->setText(std::to_string(static_cast<long long>(entry.data)));
        find<ProgressBar>(row, "LoadingBar")->setPercent(100 * entry.data / maxDamage);
        find(row, "img_best")->setVisible(entry.data == maxDamage);
        side.rows->append(row);
    }
}

void BattleData_Show() {
    const auto &mine = Barrier->tabMyBattleData, &theirs = Barrier->tabEnBattleData;
    const double maxDamage = std::max({1.0, BattleData_getMaxData(mine), BattleData_getMaxData(theirs)});
    Log_PrintEmphasis("maxData = ", maxDamage);
    const bool areHeroes = Barrier->curtype == BATTLE_TYPE::Area || layer->barriertype == BATTLE_TYPE::Area ||
                           layer->barriertype == BATTLE_TYPE::ProtectXian;
    fill(layer->own, mine, maxDamage, showOwnHero);
    fill(
        layer->enemy, theirs, maxDamage,
        areHeroes ? showEnemyHero : [](const NodePtr& head, int id) { HeroHead_SetMonster(head, id); });
    // If the rows don't fill the window, centres them.
    constexpr double row = 78;
    const double left = layer->own.rows->size().height - row * std::max(mine.size(), theirs.size());
    find(layer.root(), "Panel_sides")->setY(-std::max(0.0, left) / 2);
}
} // namespace

void BattleData_setParam(int battleType) {
    if (layer) layer->barriertype = battleType;
}
extern const ScreenCode Screen_BattleData{
    .load = BattleData_Load, .show = BattleData_Show, .touchBegan = [](const Touch&) {
        Log_PrintEmphasis("BattleData:onTouchBegan");
        return true;
    }};
