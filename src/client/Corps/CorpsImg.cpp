// The dialog in which the founder of a guild chooses its icon.
#include "client/Corps/Corps1.h"
#include "client/Corps/CorpsCard.h"
#include "core/Log.h"
#include "game/Scp/Scp.h"
#include "ui/GridView.h"
#include "ui/Screen.h"

namespace {
struct Widgets {
    GridView icons;
};
ScreenLayer<Widgets> layer;

void hide() { UIManager_Hide("CorpsImg"); }

NodePtr CorpsImg_Load() {
    return layer.load(
        "Corps/CorpsImg",
        [](Widgets& ui, const NodePtr& root) {
            ui.icons.create(find<ScrollView>(root, "scv_icons"), find<Widget>(root, "panel_icon"),
                            [](const WidgetPtr& cell, int index) {
                                CorpsCard_SetIcon(find(cell, "image_icon"), index + 1);
                                for (const char* mark : {"image_chosen", "image_tick"})
                                    find(cell, mark)->setVisible(index + 1 == Corps1_GetCorpsIcon());
                                onClick(cell, [icon = index + 1] {
                                    Corps1_SetCorpsIcon(icon);
                                    hide();
                                });
                            });
            constexpr int perRow = 4;
            const int rowCount = GetCfg(cfg_corpsicon)->count();
            int iconCount = 0;
            while (iconCount < rowCount && GetEntry(cfg_corpsicon, iconCount + 1)) ++iconCount;
            if (iconCount < rowCount) Log_PrintInfo("Warning!g_cfg_corpsicon is nil,index=", iconCount + 1);
            ui.icons.reloadList(perRow, iconCount);
        },
        DuskBackdrop);
}

void CorpsImg_Show() { layer->icons.reloadData(); }
} // namespace

extern const ScreenCode Screen_CorpsImg{
    .load = CorpsImg_Load, .show = CorpsImg_Show, .closesOnOutsideTap = true};
