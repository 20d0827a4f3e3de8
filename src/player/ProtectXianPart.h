// Sends the requests of the gauntlet, a series of twelve fights against other line-ups. The data of the
// gauntlet is in client/ProtectXian/ProtectXianMain.h and ProtectXianFight.h.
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
