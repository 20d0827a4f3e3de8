#include "client/MsgBox/MsgBox.h"
#include "client/Common/UIManager.h"

AccountState<MsgBoxState> MsgBox;

void MsgBox_ShowText(const std::string& title, const std::string& text) {
    *MsgBox = {title, text};
    UIManager_Show("MsgBox");
}
