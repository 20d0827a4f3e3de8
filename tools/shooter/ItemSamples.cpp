/*
 * Prepares the shop, item and equipment screens. The shop and item samples pass fixed ids. Three
 * equipment samples go through givePiece() instead, because they need a piece that the player
 * really has; it looks the piece up and passes its ids to the setter of the screen.
 */
#include "client/Equip/EquipInfo.h"
#include "client/Equip/EquipPromote.h"
#include "client/Equip/EquipSkep.h"
#include "client/Equip/GetEquip.h"
#include "client/Shop/BuyPanel.h"
#include "client/Shop/Shop.h"
#include "client/Skep/ItemCompose.h"
#include "client/Skep/ItemSell.h"
#include "player/EntityClient.h"
#include "player/EquipPart.h"
#include "player/SkepPart.h"
#include "Samples.h"

static const Sample shop("Shop", [] { Shop_SetCurrentShop(ShopType_Mystery); });
static const Sample buy("BuyPanel", [] {
    BuyPanel_SetData({.index = 1, .itemId = 5103, .num = 5, .payType = 1, .price = 12500}, {});
});
static const Sample sell("ItemSell", [] {
    ItemSell_SetCurItem({5001, 40, GoodsType_Material}, {}, SortType_All);
});
static const Sample compose("ItemCompose", [] { ItemCompose_SetCurItem(5201, 0, 0); });
static const Sample fragment("GetEquip", [] { GetEquip_SetCurEquipDebris(11002, true); });

// Calls `show` with the player's first piece of equipment and the hero who wears it, or hero 1 if nobody does.
static void givePiece(void (*show)(int hero, int guid)) {
    // Without a first piece the result is null, show is not called and the screen gets no data.
    const EquipRecord* piece = getHero()->getEquipPart()->getEquipForIndex(1);
    // belongTo is 0 for a piece that nobody wears, hence the fallback to hero 1.
    if (piece) show(piece->belongTo ? static_cast<int>(piece->belongTo) : 1, static_cast<int>(piece->guid));
}
static const Sample piece("EquipInfo", [] {
    givePiece([](int hero, int guid) { EquipInfo_SetCurEquip(hero, guid, false); });
});
// This screen is set up by hero alone, so the guid is ignored.
static const Sample choice("EquipSkep",
                           [] { givePiece([](int hero, int) { EquipSkep_SetEquipType(0, hero, false); }); });
static const Sample strengthen("EquipPromote", [] {
    givePiece([](int hero, int guid) { EquipPromote_SetCurEquip(hero, guid); });
});
