// Reads the server's replies when the player has made, used or sold items. The new content of the bag comes in
// a message of its own, usually before the reply.
#include "client/Equip/EquipSkep.h"
#include "client/Home/StaminaPotions.h"
#include "client/Session/MessageList.h"
#include "client/Skep/ItemCompose.h"
#include "client/Skep/Skep.h"
#include "game/Scp/Rows.h"
#include "player/Analytics.h"
#include "ui/StringEffect.h"
#include "ui/UIManager.h"

static bool isOnTop(std::string_view screen) { return UIManager_GetCurrentShowLayer() == screen; }

void LgcNet_OnMsgId_Item_Combine(Player&, int, CLgcIBuff& reader, std::size_t) {
    const bool made = reader.inputByte() == 1;
    const int target = reader.inputInt();
    UIManager_UnLoad("Wait");
    if (reader.failed() || !made) return;
    if (isOnTop("EquipSkep")) EquipSkep_ShowCerternTypeEquipDebris();
    if (isOnTop("ItemCompose")) ItemCompose_Composed(target);
}

void LgcNet_OnMsgId_Item_UseItem(Player&, int, CLgcIBuff& reader, std::size_t) {
    constexpr std::size_t entrySize = 8;
    const bool used = reader.inputByte() == 1;
    std::vector<ItemCount> items(static_cast<std::size_t>(reader.checkCount(reader.inputInt(), entrySize)));
    for (ItemCount& item : items) {
        item.id = reader.inputInt();
        item.count = reader.inputInt();
    }
    if (reader.failed()) return;
    std::int64_t gold = 0, heroExp = 0, teamExp = 0, stamina = 0;
    for (const ItemCount& item : items) {
        const auto* row = findRow<LeechdomRow>(item.id);
        Analytics_Use(row ? row->Name : "物品" + std::to_string(item.id), item.count);
        if (!row) continue;
        gold += std::int64_t{row->GainGold} * item.count;
        heroExp += std::int64_t{row->GainCardExp} * item.count;
        teamExp += std::int64_t{row->GainActorExp} * item.count;
        stamina += std::int64_t{row->GainStamina} * item.count;
    }
    StaminaPotions_Used();
    if (!used) return;
    const bool isBagOnTop = isOnTop("Skep"); // otherwise the screen above the bag shows the gains
    for (const ItemCount& item : items) Skep_ItemUsed(item.id, item.count);
    if (!isBagOnTop) return;
    const std::pair<int, std::int64_t> gains[] = {
        {4159, gold}, {4160, heroExp}, {4161, teamExp}, {4162, stamina}};
    for (const auto& [strId, sum] : gains)
        if (sum > 0) StringEffecf_FloatWord(strId, {sum});
}

void LgcNet_OnMsgId_Item_Sell(Player&, int, CLgcIBuff& reader, std::size_t) {
    const bool sold = reader.inputByte() == 1;
    const int id = reader.inputInt(), count = reader.inputInt();
    UIManager_UnLoad("Loading");
    if (!reader.failed() && sold && count > 0) Skep_ItemUsed(id, count);
}
