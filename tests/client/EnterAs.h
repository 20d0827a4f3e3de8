// The client becomes a player without a connection: for what only looks at screens.
#pragma once
#include "client/Net/ClientSession.h"
#include "server/Account.h"

inline void enterAs(const Account& account) {
    ClientSession_GotoState(ConnectStateType_Build);
    for (const CLgcOBuff& message : account.everything()) {
        CLgcIBuff reader(message.payload());
        ClientSession_OnReceived(message.id(), reader, message.payload().size());
    }
}
