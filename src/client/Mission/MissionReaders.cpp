// Reads the server's message that names today's raid boss and says how often the player can still fight him.
#include "client/Barrier/Barrier.h"
#include "client/Home/Home.h"
#include "client/Session/MessageList.h"
#include "game/Scp/Scp.h"
#include "player/AttackOnFortfieldPoint.h"
#include "ui/Countdown.h"
#include "ui/UIManager.h"

// Returns true if this table row is the first of a boss. Each boss has consecutive rows, one for each
// difficulty.
static bool isFirstRow(int row) {
    const CfgRow *own = GetEntry(cfg_attackonfortfield, row),
                 *before = GetEntry(cfg_attackonfortfield, row - 1);
    return own && (!before || before->getInt("HeroId") != own->getInt("HeroId"));
}

void LgcNet_OnMsgId_Lgc_FortFieldPoint_RequestBossInfo(Player&, int, CLgcIBuff& reader, std::size_t) {
    const int reason = reader.inputByte(), boss = reader.inputUShort(), left = reader.inputByte();
    const std::int64_t time = reader.inputUInt();
    if (boss != 0 && !isFirstRow(boss)) reader.fail();
    if (reader.failed()) return;
    Countdown_SetServerTime(time);
    AttackOnFortfieldPoint->leftCnt = left;
    if (boss != 0) AttackOnFortfieldPoint->bossIndex = boss;
    Barrier_Update(); // after a reconnect the stage's screen may show an old number of attempts
    constexpr int requestedByPlayer = 0;
    if (reason != requestedByPlayer) {
        // These are still open if the player gave up the fight, or if another boss has come.
        for (const char* screen :
             {"FortfieldPointBossInfo", "FortfieldPointBossDifficultyShow", "FortfieldPointBossShow"})
            UIManager_Refresh(screen);
        return Home_InitData();
    }
    UIManager_UnLoad("Loading");
    // If the screen is already open, this is a repeated reply, which must not bring it to the front.
    const char* page = "FortfieldPointBossInfo";
    UIManager_IsOpen(page) ? UIManager_Refresh(page) : UIManager_Show(page);
}
