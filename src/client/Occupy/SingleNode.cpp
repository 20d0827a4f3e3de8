#include "client/Occupy/SingleNode.h"
#include "client/Occupy/CorpsNodeInfo.h"
#include "client/Occupy/DurationBoxes.h"
#include "client/Occupy/Place.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include "ui/AudioManager.h"
#include "ui/HeroFigures.h"
#include "ui/LabelText.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include "ui/WrapText.h"

namespace {
struct SingleNodeState {
    int node = 0, type = 0;
    std::array<int, OccupyRecord::GuardCount> heroes{};
    bool hasHeroes() const { return heroes.front() != 0; }
};
AccountState<SingleNodeState> SingleNode;

struct Widgets {
    NodePtr root, add, team;
    DurationBoxes boxes;
    HeroFigures figures;
};
ScreenLayer<Widgets> layer;

void start() {
    if (SingleNode->type == 0) return StringEffecf_FloatWord(4139);
    if (!SingleNode->hasHeroes()) return StringEffecf_FloatWord(4140);
    getHero()->getOccupyPart()->requestOccupyNode(SingleNode->node, SingleNode->type, SingleNode->heroes);
}

// Makes the start button bright if duration and heroes are chosen, otherwise dark. The dark button still
// reacts to a tap: it tells the player what is missing.
void showStart() {
    find<Button>(layer->root, "Button_Start")->setBright(SingleNode->type != 0 && SingleNode->hasHeroes());
}

void showHeroes() {
    const bool isTeamChosen = SingleNode->hasHeroes();
    layer->add->setVisible(!isTeamChosen);
    layer->team->setVisible(isTeamChosen);
    layer->figures.show({SingleNode->heroes.begin(), SingleNode->heroes.end()});
}

NodePtr SingleNode_Load() {
    return layer.load("Occupy/SingleNode", [](Widgets& ui, const NodePtr& root) {
        ui.root = root;
        ui.add = find(root, "Panel_Add");
        ui.team = find(root, "Panel_Hero");
        ui.figures.bind(root, "Node_", OccupyRecord::GuardCount);
        ui.boxes.bind(root, [](int type) {
            AudioManager.playButtonEffect();
            SingleNode->type = type;
            layer->boxes.show(type);
            showStart();
        });
        onClick(root, "Button_Occupy", [] { UIManager_Show("OccupyLineup"); });
        onClick(root, "Button_Start", start);
        onClick(root, "Button_Return", [] { UIManager_Hide("SingleNode"); });
    });
}

void SingleNode_Show() {
    const CfgRow* row = GetEntry(cfg_occupy, SingleNode->node);
    Place_ShowGround(layer->root, SingleNode->node);
    Place_Set(layer->root, SingleNode->node);
    writeText(find(layer->root, "Text_Title"), row ? row->getText("Name") : "");
    writeText(find(layer->root, "Text_Name"), row ? row->getText("Name") + ":" : "");
    constexpr int charactersPerLine = 18;
    writeText(find(layer->root, "Text_Info"), row ? wrapText(row->getText("Desc"), charactersPerLine) : "");
    for (int type = 1; type <= 3; ++type) { // the gold for each duration, if nobody plunders the place
        const OccupyGains gains = CorpsNodeInfo_GetReward(*getHero()->getOccupyPart(), SingleNode->node, 0,
                                                          OccupyRecord::duration(type));
        writeText(find(layer->root, "Text_Gold" + std::to_string(type)), std::to_string(gains.gold));
    }
    layer->boxes.show(SingleNode->type);
    showHeroes();
    showStart();
}

void SingleNode_Hide() {
    if (layer) layer->figures.clear();
}
} // namespace

void SingleNode_SetCurNodeIndex(int node) { *SingleNode = {.node = node}; }

void SingleNode_SetHeroList(const std::array<int, OccupyRecord::GuardCount>& guids) {
    SingleNode->heroes = guids;
}

extern const ScreenCode Screen_SingleNode{
    .load = SingleNode_Load, .show = SingleNode_Show, .hide = SingleNode_Hide};
