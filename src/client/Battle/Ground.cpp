#include "client/Battle/Ground.h"
#include "engine/Director.h"
#include "engine/Layout.h"
#include "game/Scp/Scp.h"
#include "game/Stage.h"
#include "ui/Global.h"
#include "ui/Screen.h"
#include <map>

NodePtr Ground_Create(const CfgRow* place, int wave, int battleType) {
    static constexpr const char* waves[] = {"Initial", "Middle", "Finish"};
    static const std::map<int, std::string> fixedBackgrounds = {
        {BATTLE_TYPE::Area, "war_bg_arena"},    {BATTLE_TYPE::ProtectXian, "war_bg_lighthouse"},
        {BATTLE_TYPE::Strong, "war_bg_trial"},  {BATTLE_TYPE::Limits, "war_bg_trial"},
        {BATTLE_TYPE::Goddess, "war_bg_trial"}, {BATTLE_TYPE::FORTFIELD, "war_bg_lair"}};
    if (!place || wave < 1 || wave > 3) return nullptr;
    const auto found = fixedBackgrounds.find(battleType);
    const std::string name =
        found != fixedBackgrounds.end() ? found->second : place->getText(waves[wave - 1]);
    NodePtr ground = loadLayout(Dir::Effect + name).root;
    if (!ground) return nullptr;
    ground->squeeze = Node::Squeeze::Not;
    ground->setPosition(DesignWidth / 2, DesignHeight / 2);
    return ground;
}

void Ground_Show(const NodePtr& root, const BarrierRow* stage, int battleType, int wave) {
    constexpr const char* name = "ground";
    if (const NodePtr old = root->find(name)) old->remove();
    const CfgRow* place = GetEntry(cfg_battlescene, stage ? stage->ZoneCall : 1);
    if (wave == 0) wave = stage ? stage->GroupNum : 1;
    const NodePtr ground = Ground_Create(place, wave, battleType);
    if (!ground) return;
    ground->name = name;
    root->add(ground, -10);
}
