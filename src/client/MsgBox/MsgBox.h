// Tells or asks the player something over the current screen.
#pragma once
#include "client/Common/AccountState.h"
#include <string>

struct MsgBoxState {
    std::string title, text; // given as texts, not as rows of cfg_string
};
extern AccountState<MsgBoxState> MsgBox;

void MsgBox_ShowText(const std::string& title, const std::string& text); // closing it only closes it
