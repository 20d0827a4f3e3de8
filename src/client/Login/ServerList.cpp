#include "client/Login/ServerList.h"

RunState<ServerListState> ServerList;

const ServerRow* ServerList_GetServer(int index) {
    const auto& servers = Settings.LogicServer;
    return index >= 1 && index <= static_cast<int>(servers.size()) ? &servers[index - 1] : nullptr;
}
