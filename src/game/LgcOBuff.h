// Creates a request to the logic server, or its reply: MsgId_Lgc_LogicServerNetHandle, then the message's own
// id `subId`. The caller appends the fields:
//     Net_Send(LgcOBuff_New(MsgId_Card_Evolve).outputInt(guid));
#pragma once
#include "core/Packet.h"
#include "game/MsgId.h"

inline CLgcOBuff LgcOBuff_New(int subId) {
    return CLgcOBuff().outputMsgHead(MsgId_Lgc_LogicServerNetHandle).outputUShort(subId);
}
