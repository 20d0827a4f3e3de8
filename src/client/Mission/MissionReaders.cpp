// Who the raid boss is, and how often he may still be fought today.
#include "client/Home/Home.h"
#include "client/Mission/AttackOnFortfieldPoint.h"
#include "client/Net/MessageList.h"
#include "game/Scp/Scp.h"
#include "ui/Countdown.h"
#include "ui/UIManager.h"

// The difficulties of a boss follow each other in the table.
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
    constexpr int asked = 0;
    if (reason != asked) {
        UIManager_Refresh("FortfieldPointBossInfo"); // who gave up was back before this came
        return Home_InitData();
    }
    UIManager_UnLoad("Loading");
    const char* page = "FortfieldPointBossInfo"; // the second of two answers leads nobody back to it
    UIManager_IsOpen(page) ? UIManager_Refresh(page) : UIManager_Show(page);
}
