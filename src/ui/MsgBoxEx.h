// A box for items that the player has gained or can gain: up to two lines of text and a strip of items.
//   MsgBoxEx_SetDataEx({.titleId = MsgBoxTitle_Reward}, {{GoodsId_Gold, 500}, {2001, 1}});
//   UIManager_Show("MsgBoxEx");
#pragma once
#include "ui/ItemCell.h"
#include "ui/MsgBox.h"

struct MsgBoxExData {
    MsgBoxTitle titleId = MsgBoxTitle_Notice;
    // True if the player hasn't got the items yet. The box then lacks the light that shines behind gained
    // items.
    bool isPreview = false;
    std::vector<MsgBoxElement> tabTxtInfo = {};            // the lines of text, each a row of cfg_string
    std::vector<std::optional<ItemInfo>> tabItemInfo = {}; // the items, side by side; no value: a gap
    MsgBoxButton btnOkInfo = {};
    std::function<void()> funOk = {}; // called after the box has closed; may open it again
};

// Sets what the box shows. Call UIManager_Show("MsgBoxEx") afterwards. An item's count is written beside the
// item, unless the count is 0.
void MsgBoxEx_SetData(MsgBoxExData data);
// Like MsgBoxEx_SetData(), with items given by their ids. An item with a count of 0 leaves a gap between the
// others; a count of 1 isn't written.
void MsgBoxEx_SetDataEx(MsgBoxExData data, const std::vector<ItemCount>& items);
