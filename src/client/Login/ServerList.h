// The servers that can be entered, and the one that was chosen: every login connects to it.
#pragma once
#include "client/Settings.h"
#include "engine/Node.h"
#include "ui/AccountState.h"

struct ServerListState {
    int currentIndex = 1, lastIndex = 1; // places in Settings.LogicServer, from 1; the last login's server
};
extern RunState<ServerListState> ServerList;

const ServerRow* ServerList_GetServer(int index); // null when there is none
inline const ServerRow* ServerList_Current() { return ServerList_GetServer(ServerList->currentIndex); }

constexpr const char* ServerStatus_Closed = "维护"; // for maintenance

// Writes zone, name and status into a server box and colours them by the status.
void ServerList_Describe(const NodePtr& box, const ServerRow& server, Color closed);
