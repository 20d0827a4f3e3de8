// Tells or asks the player something over the current screen, in rows of cfg_string and pictures:
//   MsgBox_SetData({.tabMsgInfo = {{3001, {price, count}}}, .funOk = [] { ... }});
//   UIManager_Show("MsgBox");
#pragma once
#include "core/Value.h"
#include "engine/Widgets.h"
#include "ui/AccountState.h"
#include <functional>
#include <string>
#include <vector>

struct MsgBoxButton {
    std::string imgPath; // none: the usual picture
    ResType resType = ResType::File;
    std::string text; // none: the usual word
};

struct MsgBoxElement {
    int strId = 0;
    Value::List values = {};  // of the row's slots
    std::string picture = {}; // or a picture, or a text that no table has
    std::string text = {};
};

struct MsgBoxData {
    int type = 2;           // 1: OK alone; else OK and Cancel
    int titleId = 1;        // of the pictures MsgBox/msg_title_<number>
    std::string title = {}; // instead of that picture
    std::vector<MsgBoxElement> tabMsgInfo;
    MsgBoxButton btnOkInfo = {}, btnCancelInfo = {};
    std::function<void()> funOk = {}, funCancel = {}; // after the box has closed
};

extern AccountState<MsgBoxData> MsgBox;

// For the next shows, until another one is set. While a question stands there it waits for the answer.
void MsgBox_SetData(MsgBoxData data);
void MsgBox_Withdraw(int question); // its string: what it says isn't so any more
void MsgBox_ShowText(const std::string& title, const std::string& text); // closing it only closes it
void MsgBox_SetButton(Button& button, const MsgBoxButton& look, const MsgBoxButton& usual);
