// What the player asks of the gauntlet. Its state is ProtectXian/ProtectXianMain.h and ProtectXianFight.h.
#pragma once
#include "player/PlayerPart.h"

class ProtectXianPart : public PlayerPart<EntityPartType_ProtectXian> {
  public:
    void RequestState();
    void RequestReplayBarrier();
    void GetProtectXianLineup();
    void RequestFight(std::int64_t opponent, int flag);
    void RequestGetPrize(int stage);
};
