#include "client/MsgBox/ExitBox.h"
#include "client/Common/AccountState.h"

namespace {
struct ExitBoxState {
    int currStatus = ExitBox_connectErr;
};
RunState<ExitBoxState> ExitBox;
} // namespace

void ExitBox_SetData(int status) { ExitBox->currStatus = status; }
