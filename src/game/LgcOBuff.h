// Begins a message inside the envelope MsgId_Lgc_LogicServerNetHandle. The caller appends its fields:
//     Net_Send(LgcOBuff_New(MsgId_Card_Evolve).outputInt(guid));
#pragma once
#include "core/Packet.h"
#include "game/MsgId.h"

inline CLgcOBuff LgcOBuff_New(int subId) {
    return CLgcOBuff().outputMsgHead(MsgId_Lgc_LogicServerNetHandle).outputUShort(subId);
}
