#include "client/TreasureOccupy/TreasureMonster.h"
#include "client/Occupy/Guardians.h"
#include "game/GameDef.h"
#include "ui/Screen.h"

namespace {
AccountState<int> shownNode;
ScreenLayer<Guardians> layer;

void close() { UIManager_Hide("TreasureMonster"); }

NodePtr TreasureMonster_Load() {
    return layer.load(
        "Treasure/TreasureMonster",
        [](Guardians& ui, const NodePtr& root) {
            ui.bind(
                root,
                [] {
                    Guardians_Fight(*shownNode, LineupType::LEVEL, BATTLE_TYPE::Elite);
                    close();
                },
                close);
        },
        DuskBackdrop);
}

void TreasureMonster_Show() { layer->show(*shownNode, 11); }
} // namespace

void TreasureMonster_SetCurIndex(int node) { *shownNode = node; }

extern const ScreenCode Screen_TreasureMonster{.load = TreasureMonster_Load, .show = TreasureMonster_Show};
