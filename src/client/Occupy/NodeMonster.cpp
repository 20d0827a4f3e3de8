#include "client/Occupy/NodeMonster.h"
#include "client/Occupy/Guardians.h"
#include "client/Occupy/Place.h"
#include "game/GameDef.h"
#include "ui/Screen.h"

namespace {
AccountState<int> shownNode;
ScreenLayer<Guardians> layer;

NodePtr NodeMonster_Load() {
    return layer.load(
        "Occupy/NodeMonster",
        [](Guardians& ui, const NodePtr& root) {
            ui.bind(
                root, [] { Guardians_Fight(*shownNode, LineupType::OCCUPY, BATTLE_TYPE::Occupy); },
                [] { UIManager_Hide("NodeMonster"); });
        },
        DuskBackdrop);
}

void NodeMonster_Show() {
    layer->show(*shownNode, 16);
    Place_Set(layer->root, *shownNode);
}
void NodeMonster_Hide() {
    if (layer) layer->figures.clear();
}
} // namespace

void NodeMonster_SetCurIndex(int node) { *shownNode = node; }

extern const ScreenCode Screen_NodeMonster{
    .load = NodeMonster_Load, .show = NodeMonster_Show, .hide = NodeMonster_Hide};
