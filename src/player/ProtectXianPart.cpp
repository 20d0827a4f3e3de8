/*
 * Defines the two shared states of the gauntlet and sends its requests. Sending changes neither
 * state here.
 */
#include "player/ProtectXianPart.h"
#include "game/GameDef.h"
#include "player/Analytics.h"
#include "player/Net.h"

AccountState<ProtectXianMainState> ProtectXianMain;
AccountState<ProtectXianFightState> ProtectXianFight;

void ProtectXianPart::RequestState() { Net_Ask(LgcOBuff_New(MsgId_Lgc_ProtectXian_Request)); }
void ProtectXianPart::RequestReplayBarrier() { Net_Ask(LgcOBuff_New(MsgId_Lgc_ProtectXian_ReplayBarrier)); }
void ProtectXianPart::GetProtectXianLineup() { Net_Send(LgcOBuff_New(MsgId_Lgc_ProtectXian_GetLineup)); }
void ProtectXianPart::RequestGetPrize(int stage) {
    Net_Ask(LgcOBuff_New(MsgId_Lgc_ProtectXian_GetPrize).outputUInt(stage));
}
// The start is reported to analytics right after sending, without waiting for a reply. The
// opponent's id is appended to the name, so opponent 42 gives a name that ends in 42.
void ProtectXianPart::RequestFight(std::int64_t opponent, int flag) {
    Net_Send(LgcOBuff_New(MsgId_Lgc_ProtectXian_Fight).outputUInt(opponent).outputByte(flag));
    Analytics_MissBegin(Analytics_GetMissName(BATTLE_TYPE::ProtectXian) + std::to_string(opponent));
}
