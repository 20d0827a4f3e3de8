#include "client/Occupy/Place.h"
#include "client/Battle/Ground.h"
#include "engine/Director.h"
#include "game/Scp/Scp.h"
#include "game/Stage.h"
#include "player/OccupyPart.h"
#include "ui/LabelText.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include <algorithm>

void Place_Set(const NodePtr& where, int node) {
    const CfgRow* row = GetEntry(cfg_occupy, node);
    writeText(where->find("Text_Name"), row ? row->getText("Name") : "");
    if (const auto picture = std::dynamic_pointer_cast<Image>(where->find("Image_Node")); row && picture)
        picture->setPicture("Treasure/icon_small_" + std::to_string(node));
}

void Place_ShowGround(const NodePtr& root, int node) {
    const CfgRow* row = GetEntry(cfg_occupy, node);
    Ground_Show(root, row ? findStage(BATTLE_TYPE::Occupy, row->getInt("Barrier")) : nullptr);
    // The place's landmark is at the left edge of the background. On a narrow screen this moves the
    // background, so that this edge stays visible.
    if (const NodePtr ground = root->find("ground"))
        fitToScreen(*ground, [&place = *ground] {
            const double middle = DesignWidth / 2;
            place.setPosition(middle / std::min(1.0, screenScale().width), DesignHeight / 2);
        });
}

void Place_SetState(const std::shared_ptr<Label>& label, int state) {
    constexpr int firstState = 4132;
    StringEffecf_SetStringToCfg(*label, firstState + state - HoldState_Holding);
}
