// The map of the territory with its six places, which the player unlocks one after the other by defeating
// their guardians. He can occupy only the place that he has unlocked last.
#include "client/Occupy/NodeMonster.h"
#include "client/Occupy/Place.h"
#include "client/Occupy/SingleNode.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include "player/OccupyPart.h"
#include "ui/LabelText.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
struct Widgets {
    std::array<NodePtr, 6> places;
};
ScreenLayer<Widgets> layer;

int neededLevel(int node) {
    const CfgRow* row = GetEntry(cfg_occupy, node);
    return row ? row->getInt("NeedLevel") : 0;
}

bool OccupyNode_IsCanOccupyNode(const Player& player) {
    const OccupyPart& part = *player.getOccupyPart();
    return player.getInt(Player_God_Level) >= GetConfig("OccupyNodeNeedLevel", 15) &&
           part.getOwnOccupyInfoNum() < part.getSlotCount();
}

void tap(int node) {
    const auto player = getHero();
    const int current = player->getOccupyPart()->getNodeIndex();
    if (node < current) return StringEffecf_FloatWord(4127);
    if (node > current + 1) return StringEffecf_FloatWord(4128);
    if (node == current) {
        if (!OccupyNode_IsCanOccupyNode(*player)) return StringEffecf_FloatWord(4143);
        SingleNode_SetCurNodeIndex(node);
        return UIManager_Show("SingleNode");
    }
    if (player->getInt(Player_God_Level) < neededLevel(node)) return StringEffecf_FloatWord(4129);
    NodeMonster_SetCurIndex(node);
    UIManager_Show("NodeMonster");
}

NodePtr OccupyNode_Load() {
    return layer.load("Occupy/OccupyNode", [](Widgets& ui, const NodePtr& root) {
        for (std::size_t i = 0; i < ui.places.size(); ++i) {
            const int node = static_cast<int>(i) + 1;
            ui.places[i] = find(root, "Panel_Node" + std::to_string(node));
            onClick(std::dynamic_pointer_cast<Widget>(ui.places[i]), [node] { tap(node); });
        }
        onClick(root, "Button_Return", [] { UIManager_Hide("OccupyNode"); });
    });
}

void OccupyNode_Show() {
    const auto player = getHero();
    const int current = player->getOccupyPart()->getNodeIndex();
    const int level = player->getInt(Player_God_Level);
    for (std::size_t i = 0; i < layer->places.size(); ++i) {
        const int node = static_cast<int>(i) + 1, needed = neededLevel(node);
        const NodePtr& place = layer->places[i];
        Place_Set(place, node);
        // Unlocked places have a painted picture, the others an ink drawing. All unlocked places but the last
        // one are greyed out.
        const auto picture = find<Image>(place, "Image_Node");
        const std::string number = std::to_string(node);
        picture->setPicture((node <= current ? "Treasure/icon_earth_" : "Occupy/place_") + number);
        picture->setBright(node >= current);
        writeText(find(place, "Text_Level"), "(" + std::to_string(needed) + "级)");
        find(place, "Panel_Level")->setVisible(level < needed); // name plate that also shows the needed level
        find(place, "Panel_Name")->setVisible(level >= needed);
        find(place, "Image_State")->setVisible(node > current);
        find(place, "Image_Light")->setVisible(node == current);
        find(place, "Image_Flag")->setVisible(node < current);
        find(place, "Image_Passed")->setVisible(node < current);
    }
}
} // namespace
extern const ScreenCode Screen_OccupyNode{.load = OccupyNode_Load, .show = OccupyNode_Show};
