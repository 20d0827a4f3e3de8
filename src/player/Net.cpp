#include "player/Net.h"

RunState<NetState> Net;

void Net_Send(const CLgcOBuff& message) {
    if (Net->gameNetClient) Net->gameNetClient->sendData(message);
}
