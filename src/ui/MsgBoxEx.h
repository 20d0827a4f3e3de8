// A box for items that the player has gained or can gain: up to two lines of text and a strip of items.
//   MsgBoxEx_SetDataEx({.titleId = 2}, {{GoodsId_Gold, 500}, {2001, 1}});
//   UIManager_Show("MsgBoxEx");
#pragma once
#include "ui/ItemCell.h"
#include "ui/MsgBox.h"

struct MsgBoxExData {
    int titleId = 1;
    bool isPreview = false; // true: previews a gift that the player hasn't got yet, without the light effect
    std::vector<MsgBoxElement> tabTxtInfo = {};            // rows of cfg_string
    std::vector<std::optional<ItemInfo>> tabItemInfo = {}; // an entry without a value leaves a gap
    MsgBoxButton btnOkInfo = {};
    std::function<void()> funOk = {}; // called after the box has closed; may show the next one
};

void MsgBoxEx_SetData(MsgBoxExData data); // a count of 0 is not written
// Does the same with items given by their ids. An item with a count of 0 leaves a gap; a count of 1 is not
// written.
void MsgBoxEx_SetDataEx(MsgBoxExData data, const std::vector<ItemCount>& items);
