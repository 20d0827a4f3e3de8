// A message of the envelope: its number is written, the fields follow.
//     Net_Send(LgcOBuff_New(MsgId_Card_Evolve).outputInt(guid));
#pragma once
#include "core/Packet.h"
#include "game/MsgId.h"

inline CLgcOBuff LgcOBuff_New(int subId) {
    return CLgcOBuff().outputMsgHead(MsgId_Lgc_LogicServerNetHandle).outputUShort(subId);
}
