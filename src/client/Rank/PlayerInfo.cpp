#include "client/Rank/PlayerInfo.h"
#include "core/Log.h"
#include "game/Scp/Rows.h"
#include "ui/LabelText.h"
#include "ui/Screen.h"

namespace {
AccountState<PlayerInfoData> PlayerInfo;

struct Widgets {
    NodePtr root, pattern;
    std::shared_ptr<ListView> heroes;
};
ScreenLayer<Widgets> layer;

NodePtr PlayerInfo_Load() {
    return layer.load(
        "Rank/PlayerInfo",
        [](Widgets& ui, const NodePtr& root) {
            ui.root = root;
            ui.heroes = find<ListView>(root, "ListView");
            ui.pattern = find(root, "ListCell");
            ui.pattern->remove();
        },
        DimBackdrop);
}

void PlayerInfo_Show() {
    playOpening(*layer.player());
    layer->heroes->removeAllChildren();
    writeToFit(find(layer->root, "Text_Name"), PlayerInfo->actorName);
    if (PlayerInfo->faceId == 0) return; // no player to show yet
    if (!HeroHead_SetPicture(find(layer->root, "Image_Icon"), PlayerInfo->faceId))
        return Log_PrintError("There is no hero", PlayerInfo->faceId);
    writeText(find(layer->root, "BitmapFontLabel_Wins"), std::to_string(PlayerInfo->winCount));
    for (const HeroFace& face : PlayerInfo->lineupTable) {
        if (!findRow<HeroRow>(face.heroId)) return Log_PrintError("There is no hero", face.heroId);
        const NodePtr cell = cloneTree(*layer->pattern);
        layer->heroes->append(cell);
        HeroHead_Set(cell, face);
        find(cell, "image_leads")->setVisible(face.heroId == PlayerInfo->leader);
    }
}

} // namespace

void PlayerInfo_InitData(PlayerInfoData data) { *PlayerInfo = std::move(data); }

extern const ScreenCode Screen_PlayerInfo{
    .load = PlayerInfo_Load, .show = PlayerInfo_Show, .closesOnOutsideTap = true};
