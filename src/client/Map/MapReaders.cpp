// Reads the server's reply when the player has opened a star chest.
#include "client/Map/StarChests.h"
#include "client/Session/MessageList.h"
#include "ui/UIManager.h"

void LgcNet_OnMsgId_Lgc_Barrier_GetSPrizeResult(Player&, int, CLgcIBuff& reader, std::size_t) {
    UIManager_UnLoad("Loading");
    const bool elite = reader.inputByte() != 0;
    const int chest = reader.inputInt();
    if (!reader.failed()) StarChests_ShowPrize({elite}, chest);
}
