/*
 * Stores which gifts for all players are open and how many people have bought, and shows a reward
 * box when a gift is granted. The two values arrive together and decide whether a gift is ready; a
 * reply passes through the tiers, which supply the row with the amounts.
 */
#include "player/PeopleGift.h"
#include "core/Log.h"
#include "ui/EventEngine.h"
#include "ui/MsgBoxEx.h"
#include "ui/UIManager.h"

void PeopleGift::receiveGiftState(std::int64_t flags, std::int64_t buyers) {
    // Both values are checked before either is stored, so a bad message leaves the old pair
    // untouched.
    if (!tiers.isValid(flags) || buyers < 0) {
        Log_PrintEmphasis("Error nBitNum = ", flags);
        return Log_PrintEmphasis("Error buyPeopleNum = ", buyers);
    }
    tiers.init(flags);
    buyPeopleNum = buyers;
    if (hasGetGift()) EventEngine_FireEvent(Event_UpdateActivityInfo);
}

void PeopleGift::getGiftReturn(int reply, std::function<void()> onOk) {
    const CfgRow* gift = tiers.handleReply(reply);
    const int diamonds = gift ? gift->getInt("GainDiamond") : 0, gold = gift ? gift->getInt("GainGold") : 0;
    // A null row counts as 0 of both, so it ends here without a box and without clearRequest().
    if (diamonds < 1 || gold < 1) return;
    tiers.clearRequest();
    MsgBoxExData box{.titleId = MsgBoxTitle_Reward, .funOk = std::move(onOk)};
    const auto add = [&](int id, int count, const std::string& name) {
        auto info = ItemCell_GetInfo(id);
        info->num = count;
        info->strName = name;
        box.tabItemInfo.push_back(std::move(info));
    };
    add(GoodsId_Diamond, diamonds, "钻石" + std::to_string(diamonds));
    // The division drops the rest: 25000 gold reads 2万 (万 is ten thousand), while the count stays
    // 25000.
    add(GoodsId_Gold, gold, "金币" + std::to_string(gold / 10000) + "万");
    MsgBoxEx_SetData(std::move(box));
    UIManager_Show("MsgBoxEx");
}
