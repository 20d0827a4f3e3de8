// The message box: tells or asks the player something, with texts from cfg_string and pictures.
//   MsgBox_SetData({.tabMsgInfo = {{3001, {price, stamina, bought}}}, .funOk = [] { ... }});
//   UIManager_Show("MsgBox");
#pragma once
#include "core/Value.h"
#include "engine/Widgets.h"
#include "ui/AccountState.h"
#include <functional>
#include <string>
#include <vector>

struct MsgBoxButton {
    std::string imgPath; // empty: the usual picture
    ResType resType = ResType::File;
    std::string text; // empty: the usual text
};

// A part of the message, which is a sequence of texts and pictures.
struct MsgBoxElement {
    int strId = 0;            // row of cfg_string; 0: `picture` or `text` is shown
    Value::List values = {};  // for the placeholders ("%d", "%s") in the row's text
    std::string picture = {}; // file of a picture
    std::string text = {};    // a text that is in no table
};

// The titles of a box: the pictures MsgBox/msg_title_1 and msg_title_2.
enum MsgBoxTitle : int { MsgBoxTitle_Notice = 1, MsgBoxTitle_Reward };

struct MsgBoxData {
    int type = 2; // 1: only OK; else OK and Cancel
    MsgBoxTitle titleId = MsgBoxTitle_Notice;
    std::string title = {}; // a text instead of that picture
    std::vector<MsgBoxElement> tabMsgInfo;
    MsgBoxButton btnOkInfo = {}, btnCancelInfo = {};
    std::function<void()> funOk = {}, funCancel = {}; // called after the box has closed
};

extern AccountState<MsgBoxData> MsgBox;

// Sets what the box shows. Call UIManager_Show("MsgBox") afterwards. If the box is open with another
// question, the new content waits until the player has answered that one.
void MsgBox_SetData(MsgBoxData data);
// Closes the box if its question is this row of cfg_string. Call it when the question no longer applies.
void MsgBox_Withdraw(int question);
void MsgBox_ShowText(const std::string& title, const std::string& text); // shows a box with only an OK button
// Sets picture and text of a button; what `look` leaves empty comes from `usual`.
void MsgBox_SetButton(Button& button, const MsgBoxButton& look, const MsgBoxButton& usual);
