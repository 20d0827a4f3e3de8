// Shows what was gained, or can be gained: up to two lines of text and a strip of items.
//   MsgBoxEx_SetDataEx({.titleId = 2}, {{GoodsId_Gold, 500}, {2001, 1}});
//   UIManager_Show("MsgBoxEx");
#pragma once
#include "ui/ItemCell.h"
#include "ui/MsgBox.h"

struct MsgBoxExData {
    int titleId = 1;
    bool toCome = false; // a look at what isn't the player's yet: without the light of a gift
    std::vector<MsgBoxElement> tabTxtInfo = {};            // rows of cfg_string
    std::vector<std::optional<ItemInfo>> tabItemInfo = {}; // nothing: its place stays empty
    MsgBoxButton btnOkInfo = {};
    std::function<void()> funOk = {}; // when it has closed; it may show the next one
};

void MsgBoxEx_SetData(MsgBoxExData data); // a count of 0 is not written
// Items by id; those with a count of 0 leave their place empty, a count of 1 is not written.
void MsgBoxEx_SetDataEx(MsgBoxExData data, const std::vector<ItemCount>& items);
