// What screens get from their callers, so that tools/shot has something to show.
#include "Samples.h"
#include "client/Common/StartScene.h"
#include "client/Common/UIManager.h"
#include "client/Login/Update.h"
#include "client/MsgBox/ExitBox.h"
#include "client/MsgBox/MsgBoxEx.h"

static void offerPatch() {
    StartScene_ShowLayer("Update");
    Update_SetShowStatus(Update_download);
    Update->patchfilesize = 1'572'864;
    Update_UpdateProgress(1'048'576);
}

static void askToLeave() {
    UIManager_LoadLayer("ExitBox");
    ExitBox_SetData(ExitBox_exitStatus);
}

void giveSample(std::string_view screen) {
    if (screen == "Update" || screen == "UpdateBox") offerPatch();
    if (screen == "ExitBox") askToLeave();
    if (screen == "MsgBox") MsgBox_SetData({.tabMsgInfo = {{3001, {50, 120, 2}}}});
    if (screen == "MsgBoxEx")
        MsgBoxEx_SetDataEx({.titleId = 2, .tabTxtInfo = {{2031, {60}}}},
                           {{GoodsId_Gold, 12800}, {GoodsId_Diamond, 60}, {2001, 1}, {1, 1}, {11001, 5}});
}
