// Begins a message to or from the logic server with MsgId_Lgc_LogicServerNetHandle, then `subId`, the id of
// the request or reply. The caller appends the fields:
//     Net_Send(LgcOBuff_New(MsgId_Card_Evolve).outputInt(guid));
#pragma once
#include "core/Packet.h"
#include "game/MsgId.h"

inline CLgcOBuff LgcOBuff_New(int subId) {
    return CLgcOBuff().outputMsgHead(MsgId_Lgc_LogicServerNetHandle).outputUShort(subId);
}
