#include "client/MsgBox/NetException.h"
#include "client/Common/AccountState.h"

namespace {
struct NetExceptionState {
    int netState = NetException_EXCEPTION;
};
RunState<NetExceptionState> NetException;
} // namespace

void NetException_SetData(int state) { NetException->netState = state; }
