// Logs the client in without a connection to a server, for tests that only look at screens.
#pragma once
#include "client/Session/ClientSession.h"
#include "player/Net.h"
#include "server/LogicServer.h"

inline void enterAs(Account account) {
    if (account.name.empty()) account.name = "新来的小灯", account.actorId = 100; // as after the first login
    Net->gameNetClient = nullptr;                                                 // requests go nowhere
    ClientSession_GotoState(ConnectStateType_Build);
    for (const CLgcOBuff& message : messagesOnEnter(std::move(account))) {
        CLgcIBuff reader(message.payload());
        ClientSession_OnReceived(message.id(), reader, message.payload().size());
    }
}
