#include "client/EventEngineHandlers.h"
#include "client/Activity/ActivityNavigation.h"
#include "client/Barrier/Barrier.h"
#include "client/Battle/BattleDemo.h"
#include "client/Battle/BattlePauseBox.h"
#include "client/Battle/BattleScene.h"
#include "client/Battle/Dialogue.h"
#include "client/Equip/EquipInfo.h"
#include "client/Equip/EquipSkep.h"
#include "client/Guide/NewbieGuide.h"
#include "client/HeroUI/AddExp.h"
#include "client/HeroUI/HeroUI.h"
#include "client/Home/Home.h"
#include "client/Home/LevelUp.h"
#include "client/Home/MoneyShare.h"
#include "client/Home/RoleInfo.h"
#include "client/Map/MapMain.h"
#include "client/Session/Login.h"
#include "client/Skep/ItemCompose.h"
#include "client/Skep/Skep.h"
#include "player/Analytics.h"
#include "player/EntityClient.h"
#include "player/GrowthPart.h"
#include "player/ProtectXianPart.h"
#include "ui/EventEngine.h"
#include "ui/Global.h"
#include "ui/UIManager.h"

// The guide, the dialogues and the tutorial take no touches while the exit dialog covers them.
static void letPromptsTakeTouches(bool on) {
    NewbieGuide_SetTouchEnabled(on);
    Dialogue_SetTouchEnabled(on);
    BattleDemo_SetTouchEnabled(on);
}

void EventEngine_OnScreen(ScreenMoment moment, const std::string& name) {
    switch (moment) {
    case ScreenMoment::Shown:
        if (name != "NewbieGuide" && name != "LevelUp") NewbieGuide_ShowNewbieGuide(name, 0);
        return;
    case ScreenMoment::Hides:
        return MoneyShare_StopAnimations(name);
    case ScreenMoment::Unloaded:
        return MoneyShare_Remove(name);
    case ScreenMoment::ContentReady:
        return NewbieGuide_AnimationEnd();
    case ScreenMoment::Cleaned:
        return MoneyShare_ClearAll();
    case ScreenMoment::ExitBoxShown:
        return letPromptsTakeTouches(false);
    case ScreenMoment::ExitBoxGone:
        return letPromptsTakeTouches(true);
    }
}

// Recalculates the attributes of a hero whose equipment has changed.
static void Card_Entity_OnEvent(const Value& data) {
    if (data.list().empty()) return;
    if (const CardPtr card = getHeroCard(static_cast<int>(data.list()[0].toInt()))) card->calc();
}

void EventEngine_OnEvent(int id, const Value& data) {
    switch (id) {
    case Event_PlayerInfoChanged:
        UIManager_LoadLayer("Home");
        Home_InitData();
        return MoneyShare_PlayerInfoChanged();
    case Event_PlayerStaminaChanged:
        return RoleInfo_InitData();
    case Event_PlayerPortraitIdChanged:
        Home_InitData();
        return RoleInfo_InitData();
    case Event_UpdateActivityInfo:
        ActivityNavigation_Refresh();
        return Home_RefreshTip("ActivityNavigation");
    case Event_EquipWear:
    case Event_EquipStrength:
        return Card_Entity_OnEvent(data);
    case Event_PlayerUpgrade:
        if (const auto player = getHero(); player->getGrowthPart()->hasGetGrowth())
            EventEngine_FireEvent(Event_UpdateActivityInfo);
        if (data.list().size() == 3) Analytics_SetLevel(static_cast<int>(data.list()[2].toInt()));
        // Updates the equipment dialog: at a higher player level, equipment can be strengthened further.
        EquipInfo_ShowCerternEquip();
        return LevelUp_NeedShow(true);
    case Event_PlayerAllUpdate:
        Barrier_Update(); // updates the stage screen, whose buttons depend on the player's stamina
        if (LevelUp->needShowLevelUpAfterBattle && !BattleScene_isStart() &&
            UIManager_GetCurrentShowLayer() != "Lineup")
            UIManager_Show("LevelUp"); // otherwise the victory screen opens it after the battle
    }
}

// Updates open screens after a reconnect, because the replies that would have done so may be lost.
static void updateAfterReconnect() {
    NewbieGuide_RepeatLostStep();
    // The reply that would have closed this overlay is lost.
    UIManager_Hide("Wait");
    EventEngine_FireEvent(Event_PlayerInfoChanged); // first the screens that show the old player record
    for (const char* screen :
         {"EquipPromote", "Growth", "FirstCharge", "StaminaPotions", "MailOpen", "RoleInfo"})
        UIManager_Refresh(screen);
    // The show functions of HeroUI and EquipInfo would play their opening again.
    if (UIManager_IsOpen("HeroUI")) {
        HeroUI_Refresh();
        NewbieGuide_AnimationEnd(); // shows the step that the guide repeats
    }
    EquipInfo_ShowCerternEquip();
    AddExp_ShowUI();
    MapMain_SetSBaoxiang();
    if (UIManager_IsOpen("Skep")) Skep_Reread(); // keeps the selected item and the scroll position
    if (UIManager_IsOpen("EquipSkep")) EquipSkep_Reread();
    ItemCompose_UpdateItemCount();
    if (UIManager_GetCurrentShowLayer() == "ProtectXianMain") getHero()->getProtectXianPart()->RequestState();
    BattleScene_SendResult(); // it may be lost, too, or the reply to it
}

void EventEngine_OnSession(SessionMoment moment) {
    switch (moment) {
    case SessionMoment::ActorCreated:
        return BattleDemo_SetPlayerState(true);
    case SessionMoment::Entered: // a new player starts with the tutorial battle
        if (Global.CloseGuide) BattleDemo_SetPlayerState(false);
        if (BattleDemo->isNewPlayer) BattleScene_PushSceneWithCfg();
        if (!BattleScene_isStart()) Login_EnterHome();
        return;
    case SessionMoment::Reconnected:
        return updateAfterReconnect();
    case SessionMoment::Leaves:
        // Ends a running battle: it would cover the login screen, and hang without its timers. Also restores
        // the sound settings from before the battle, which otherwise happens when its result screen closes.
        BattleScene_PopScene();
        return BattlePauseBox_ReturnMusicState();
    }
}
