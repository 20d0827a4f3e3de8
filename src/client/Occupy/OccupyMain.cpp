// The main screen of the territory, a map of places that players occupy with their heroes. It lists the
// places that the player holds; buttons lead to the map and to the places of guild members.
#include "client/Occupy/CorpsNodeInfo.h"
#include "client/Occupy/Place.h"
#include "core/Clock.h"
#include "player/EntityClient.h"
#include "player/OccupyPart.h"
#include "ui/Countdown.h"
#include "ui/Global.h"
#include "ui/HeroHead.h"
#include "ui/LabelText.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
struct Widgets {
    NodePtr root, row, emptyHint;
    std::shared_ptr<ListView> ownPlaces;
    OccupyPart::Records listed;
};
ScreenLayer<Widgets> layer;

// Updates the times in the existing list rows, because replacing a list row would lose a tap that has begun
// on it.
void showTimes() {
    const std::int64_t now = Global.nowTime();
    for (std::size_t i = 0; i < layer->listed.size(); ++i) {
        const OccupyRecord& record = layer->listed[i];
        const NodePtr row = layer->ownPlaces->item(static_cast<int>(i));
        Place_SetState(find<Label>(row, "Text_State"), record.stateAt(now));
        const std::int64_t fullTime = Occupation::duration(record.type);
        writeText(find(row, "Text_Time"), timeConvert(std::min(record.elapsed(now), fullTime)));
    }
}

void listOwn(const Player& player) {
    layer->listed = player.getOccupyPart()->getOwnOccupyInfo();
    layer->ownPlaces->clear();
    for (std::size_t i = 0; i < layer->listed.size(); ++i) {
        const NodePtr row = cloneTree(*layer->row);
        HeroHead_SetPicture(find(row, "Image_Face"), player.getInt(Player_God_PortraitId));
        Place_Set(row, layer->listed[i].NodeId);
        onClick(std::dynamic_pointer_cast<Widget>(row), [position = static_cast<int>(i) + 1] {
            CorpsNodeInfo_SetCurInfoOwnerAndIndex(0, position);
            UIManager_Show("CorpsNodeInfo");
        });
        layer->ownPlaces->append(row);
    }
    layer->emptyHint->setVisible(layer->listed.empty());
    layer->ownPlaces->setVisible(!layer->listed.empty());
}

void refresh() {
    const auto player = getHero();
    if (player->getOccupyPart()->getOwnOccupyInfo() != layer->listed) listOwn(*player);
    showTimes();
}

void goToGuild() {
    const auto player = getHero();
    if (player->getInt(Player_God_ClanId) == 0) return StringEffecf_FloatWord(4130);
    player->getOccupyPart()->requestCorpsOccupyInfo();
}

NodePtr OccupyMain_Load() {
    return layer.load("Occupy/OccupyMain", [](Widgets& ui, const NodePtr& root) {
        ui.root = root;
        ui.emptyHint = find(root, "Panel_None");
        ui.ownPlaces = find<ListView>(root, "ListView_Own");
        ui.row = ui.ownPlaces->item(0);
        ui.ownPlaces->clear();
        Countdown_EachSecond(root, refresh);
        onClick(root, "Image_Occupy", [] { UIManager_Show("OccupyNode"); });
        onClick(root, "Image_Corps", goToGuild);
        onClick(root, "Button_Return", [] { UIManager_Hide("OccupyMain"); });
    });
}

void OccupyMain_Show() {
    const auto player = getHero();
    constexpr int helpsPerDay = 15;
    writeText(find(layer->root, "Text_Help"),
              std::to_string(helpsPerDay - player->getOccupyPart()->getAssistCorpsNum()));
    listOwn(*player);
    showTimes();
}
} // namespace
extern const ScreenCode Screen_OccupyMain{.load = OccupyMain_Load, .show = OccupyMain_Show};
