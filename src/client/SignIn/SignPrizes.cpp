#include "client/SignIn/SignPrizes.h"
#include "ui/GlobalItems.h"
#include "ui/ItemCell.h"
#include "ui/Screen.h"
#include "ui/VectorAnimManager.h"

namespace {
struct Widgets {
    // `cell` is the template for the list of items in the box AccumuReward. The other boxes have no list, and
    // leave it null.
    NodePtr panel, cell;
};
ScreenLayer<Widgets> successLayer, vipLayer, doubleLayer, loyaltyLayer;

NodePtr load(ScreenLayer<Widgets>& layer, const std::string& name,
             const std::vector<std::string>& lights = {"node_light"}) {
    return layer.load(
        "SignIn/" + name,
        [&](Widgets& ui, const NodePtr& root) {
            ui.panel = find(root, "Panel_sign");
            onClick(root, "Button_ok", [name] { UIManager_Hide(name); });
            for (const std::string& light : lights)
                VectorAnimManager_Create(
                    {.path = "prize_shines/prize_shines", .src = find(root, light), .pos = {}});
        },
        DimBackdrop);
}

NodePtr loadLoyalty() {
    const NodePtr root = load(loyaltyLayer, "AccumuReward", {"node_light1", "node_light2", "node_light3"});
    if (!root || loyaltyLayer->cell) return root;
    loyaltyLayer->cell = find(root, "Panel_item");
    loyaltyLayer->cell->remove();
    return root;
}

void emptyList() {
    if (loyaltyLayer) find<ListView>(loyaltyLayer->panel, "ListView_reward")->removeAllChildren();
}

void fill(const char* box, const ScreenLayer<Widgets>& layer, std::initializer_list<const char*> panels,
          const std::vector<ItemCount>& items) {
    if (!UIManager_LoadLayer(box)) return;
    for (const auto& info : Global_GetItemInfo(items))
        for (const char* panel : panels)
            if (info) ItemCell_SetInfo(find(layer->panel, panel), *info);
}
} // namespace
extern const ScreenCode Screen_SignInSuccess{.load = [] { return load(successLayer, "SignInSuccess"); },
                                             .show = [] { playOpening(*successLayer.player()); }};
extern const ScreenCode Screen_OnlyVipReward{.load = [] { return load(vipLayer, "OnlyVipReward"); },
                                             .show = [] { playOpening(*vipLayer.player()); }};
extern const ScreenCode Screen_VIPDoublePrize{
    .load =
        [] {
            return load(doubleLayer, "VIPDoublePrize", {"node_light1", "node_light2"});
        },
    .show = [] { playOpening(*doubleLayer.player()); }};
extern const ScreenCode Screen_AccumuReward{
    .load = loadLoyalty, .show = [] { playOpening(*loyaltyLayer.player()); }, .hide = emptyList};

void SignInSuccess_InitData(const std::vector<ItemCount>& items) {
    fill("SignInSuccess", successLayer, {"Panel_reward"}, items);
}

void OnlyVipReward_InitData(const std::vector<ItemCount>& items) {
    fill("OnlyVipReward", vipLayer, {"Panel_reward"}, items);
}

void VIPDoublePrize_InitData(const std::vector<ItemCount>& items) {
    fill("VIPDoublePrize", doubleLayer, {"Panel1", "Panel2"}, items);
}

void AccumuReward_InitData(const std::vector<ItemCount>& items) {
    if (!UIManager_LoadLayer("AccumuReward")) return;
    emptyList();
    for (const auto& info : Global_GetItemInfo(items)) {
        if (!info) continue;
        const NodePtr cell = cloneTree(*loyaltyLayer->cell);
        ItemCell_SetInfo(cell, *info);
        find<ListView>(loyaltyLayer->panel, "ListView_reward")->append(cell);
    }
}
