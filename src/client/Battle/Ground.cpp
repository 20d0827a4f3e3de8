#include "client/Battle/Ground.h"
#include "engine/Director.h"
#include "engine/Layout.h"
#include "game/Scp/Scp.h"
#include "game/Stage.h"
#include "ui/Global.h"

void Ground_Show(const NodePtr& root, const BarrierRow* stage) {
    constexpr const char *name = "ground", *waves[] = {"Initial", "Middle", "Finish"};
    if (const NodePtr old = root->find(name)) old->remove();
    const CfgRow* row = GetEntry(cfg_battlescene, stage ? stage->ZoneCall : 1);
    const int last = stage ? stage->GroupNum : 1;
    if (!row || last < 1 || last > 3) return;
    const NodePtr ground = loadLayout(Dir::Effect + row->getText(waves[last - 1])).root;
    if (!ground) return;
    ground->name = name;
    ground->squeeze = Node::Squeeze::Not;
    ground->setPosition(DesignWidth / 2, DesignHeight / 2);
    root->add(ground, -10);
}
