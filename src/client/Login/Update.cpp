#include "client/Login/Update.h"
#include "client/Common/Settings.h"
#include "client/Net/NetUpdate.h"
#include "engine/Picture.h"

RunState<UpdateState> Update;

void Update_SetShowStatus(int status) {
    Update->currState = status;
    const auto& server = Settings.UpdateServer;
    if (status == Update_checkMD5) NetUpdate->gameNetClient->connectServer(server.Ip, server.Port);
    if (status == Update_loadDate) Pictures_DropUnused();
}

void Update_UpdateProgress(int bytes) {
    if (Update->patchfilesize > 0) Update->recvFileSize += bytes;
}
