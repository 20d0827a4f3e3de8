#include "client/Battle/Ground.h"
#include "engine/Director.h"
#include "engine/Layout.h"
#include "engine/Sprite.h"
#include "game/Scp/Scp.h"
#include "game/Stage.h"
#include "ui/Global.h"
#include "ui/Screen.h"

NodePtr Ground_Create(const CfgRow* place, int wave, int battleType) {
    static constexpr const char* waves[] = {"Initial", "Middle", "Finish"};
    if (!place || wave < 1 || wave > 3) return nullptr;
    NodePtr ground = loadLayout(Dir::Effect + place->getText(waves[wave - 1])).root;
    if (!ground) return nullptr;
    ground->squeeze = Node::Squeeze::Not;
    ground->setPosition(DesignWidth / 2, DesignHeight / 2);
    if (battleType == BATTLE_TYPE::Area || battleType == BATTLE_TYPE::ProtectXian) { // against other players
        const auto picture = find<Sprite>(ground, "picture");
        const Size size = picture->size();
        picture->setPicture("Interface/Arena/arena_bg");
        picture->setSize(size);
        find(ground, "air")->setVisible(false);
    }
    return ground;
}

void Ground_Show(const NodePtr& root, const BarrierRow* stage, int battleType) {
    constexpr const char* name = "ground";
    if (const NodePtr old = root->find(name)) old->remove();
    const CfgRow* place = GetEntry(cfg_battlescene, stage ? stage->ZoneCall : 1);
    const NodePtr ground = Ground_Create(place, stage ? stage->GroupNum : 1, battleType);
    if (!ground) return;
    ground->name = name;
    root->add(ground, -10);
}
