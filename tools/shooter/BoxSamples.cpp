/*
 * Fills the exit box and two message boxes with fixed ids, values and items.
 */
#include "Samples.h"
#include "ui/ExitBox.h"
#include "ui/MsgBoxEx.h"
#include "ui/UIManager.h"

static const Sample leave("ExitBox", [] {
    UIManager_LoadLayer("ExitBox");
    ExitBox_SetData(ExitBox_exitStatus);
});

static const Sample message("MsgBox", [] { MsgBox_SetData({.tabMsgInfo = {{3001, {50, 120, 2}}}}); });

// Combines a line of text with five items, whose counts range from 1 to 12800.
static const Sample gains("MsgBoxEx", [] {
    MsgBoxEx_SetDataEx({.titleId = MsgBoxTitle_Reward, .tabTxtInfo = {{2031, {60}}}},
                       {{GoodsId_Gold, 12800}, {GoodsId_Diamond, 60}, {2001, 1}, {1, 1}, {11002, 5}});
});
