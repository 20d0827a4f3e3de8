#include "player/Net.h"
#include "ui/UIManager.h"

RunState<NetState> Net;

void Net_Send(const CLgcOBuff& message) {
    if (Net->gameNetClient) Net->gameNetClient->sendData(message);
}

void Net_Ask(const CLgcOBuff& message) {
    UIManager_Show("Loading");
    Net_Send(message);
}
