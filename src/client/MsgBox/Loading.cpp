#include "client/MsgBox/Loading.h"
#include "client/Common/AccountState.h"

namespace {
struct LoadingState {
    int netTimeOut = 3000, waitTimeOut = 500; // milliseconds
};
RunState<LoadingState> Loading;
} // namespace

void Loading_SetNetTimeOut(int netTimeOut, int waitTimeOut) { *Loading = {netTimeOut, waitTimeOut}; }
