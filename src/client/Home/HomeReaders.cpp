// Reads the server's replies about the player's name and his stamina, and the server's time.
#include "client/Arena/Arena.h"
#include "client/Barrier/Barrier.h"
#include "client/Home/ChangeName.h"
#include "client/Home/Home.h"
#include "client/Home/HomeStaminaTip.h"
#include "client/Home/RoleInfo.h"
#include "client/Home/StaminaOffer.h"
#include "client/ProtectXian/ProtectXianMain.h"
#include "client/Session/MessageList.h"
#include "core/Log.h"
#include "ui/Countdown.h"
#include "ui/Global.h"
#include "ui/StringEffect.h"
#include "ui/UIManager.h"

void Net_OnMsgId_Login_ActorRename(Player&, int, CLgcIBuff& reader, std::size_t) {
    const int result = reader.inputInt();
    if (reader.failed()) return;
    Log_PrintEmphasis("result====", result);
    ChangeName_Callback(result);
}

void LgcNet_OnMsgId_Lgc_Entity_Rename(Player&, int, CLgcIBuff& reader, std::size_t) {
    const int result = reader.inputUShort();
    if (!reader.failed()) ChangeName_Callback(result);
}

void LgcNet_OnMsgId_Lgc_Entity_BuyStamina(Player&, int, CLgcIBuff& reader, std::size_t) {
    enum { VipLimit = 3, Full = 4, Bought = 5 };
    const int code = reader.inputUShort();
    if (reader.failed()) return;
    UIManager_UnLoad("Loading");
    StaminaOffer_Answered(code == Bought);
    if (code == VipLimit) StringEffecf_FloatWord4String("该功能暂未开放！");
    if (code == Full) StringEffecf_FloatWord(3033);
    if (code == Bought && UIManager_GetCurrentShowLayer() == "Barrier") Barrier_Update();
}

// Sets the game's clock to the server's time, then informs the screen that has asked for the time. `tag` says
// which screen that is; a new screen that asks for the time adds its tag here.
void LgcNet_OnMsgId_Lgc_Entity_NowTime(Player&, int, CLgcIBuff& reader, std::size_t) {
    const int tag = reader.inputShort();
    const std::int64_t time = reader.inputUInt();
    if (reader.failed()) return;
    Countdown_SetServerTime(time);
    constexpr int nobody = -1; // no screen has asked for the time: the server reports a new day
    if (tag == nobody) {
        Home_SetSignRemid(true);
        UIManager_Refresh("FortfieldPointBossShow"); // shows the raid bosses of the next three days
        Arena_NewDay();
        ProtectXianMain_NewDay();
    }
    if (tag == PartId_RoleInfo) RoleInfo_TimeIsKnown();
    if (tag == PartId_HomeStaminaTip) HomeStaminaTip_TimeIsKnown();
    if (tag == PartId_FortfieldPointBossShow) UIManager_Show("FortfieldPointBossShow");
}
