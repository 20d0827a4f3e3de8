// The list of game servers, and the chosen one, to which every login connects.
#pragma once
#include "client/Session/Settings.h"
#include "engine/Node.h"
#include "ui/AccountState.h"

struct ServerListState {
    // Positions in Settings.LogicServer, from 1: the chosen server, and the server of the last login.
    int currentIndex = 1, lastIndex = 1;
};
extern RunState<ServerListState> ServerList;

const ServerRow* ServerList_GetServer(int index); // null when there is none
inline const ServerRow* ServerList_Current() { return ServerList_GetServer(ServerList->currentIndex); }

constexpr const char* ServerStatus_Closed = "维护"; // closed for maintenance

// Writes zone, name and status into a server box and colours them by the status.
void ServerList_Describe(const NodePtr& box, const ServerRow& server, Color closed);
