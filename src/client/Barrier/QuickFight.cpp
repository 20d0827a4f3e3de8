// Stands in for the battle scene, which takes the place of this file: every fight that is allowed is won with three stars
// after a second, and leads back to the map.
#include "client/Barrier/Barrier.h"
#include "client/Common/Functions.h"
#include "client/Common/UIManager.h"
#include "client/Net/MessageList.h"
#include "client/Net/Net.h"

void LgcNet_OnMsgId_Barrier_Fight(Player&, int, CLgcIBuff& reader, std::size_t) {
    const bool allowed = reader.inputByte() == 1;
    const int stage = reader.inputInt(), battleType = reader.inputByte();
    reader.inputInt(); // the chests that fall
    if (reader.failed()) return;
    if (!allowed) return UIManager_UnLoad("Loading");
    constexpr int won = 1, stars = 3;
    scheduleOnce(1, [=] {
        Net_Send(LgcOBuff_New(MsgId_Barrier_Result)
                     .outputInt(stage)
                     .outputByte(battleType)
                     .outputByte(won)
                     .outputInt(stars)
                     .outputByte(0));
    });
}

void LgcNet_OnMsgId_Barrier_Result(Player&, int, CLgcIBuff& reader, std::size_t) {
    reader.inputByte();
    if (reader.failed()) return;
    for (const char* screen : {"Loading", "Lineup", "Barrier"}) UIManager_Hide(screen);
    if (Barrier->curtype == BATTLE_TYPE::Normal) UIManager_Show("MapMain");
    if (Barrier->curtype == BATTLE_TYPE::Elite) UIManager_Show("EliteMapMain");
}
