// The list of all messages that the logic server (the game server) sends: the id of each (MsgId.h), and the
// function that reads it.
//
// To add one, write its reader in <Feature>Readers.cpp, which includes this file, and name it here as
//     reads(MsgId_Card_Evolve, LgcNet_OnMsgId_Card_Evolve)
// A reader first reads the whole message, then tests reader.failed() once, and only then stores the values.
// Its parameter `length` is the length of the whole payload, even if the message that it reads was wrapped in
// an envelope (see LGCNET_MESSAGES).
#pragma once
#include "core/Packet.h"
#include "game/MsgId.h"
#include "player/Player.h"

// clang-format off
#define NET_MESSAGES(reads) \
    /* session */ \
    reads(MsgId_Gateway_Handshake, Net_OnMsgId_Gateway_Handshake) \
    reads(MsgId_Login_Login, Net_OnMsgId_Login_Login) \
    reads(MsgId_Login_CreateActor, Net_OnMsgId_Login_CreateActor) \
    reads(MsgId_Login_LoginResponse, Net_OnMsgId_Login_LoginResponse) \
    reads(MsgId_Login_ActorRename, Net_OnMsgId_Login_ActorRename) \
    reads(MsgId_Common_CurServerTime, Net_OnMsgId_Common_CurServerTime) \
    reads(MsgId_Common_SystemTips, Net_OnMsgId_Common_SystemTips) \
    /* player, heroes, line-up, bag */ \
    reads(MsgId_Entity_UpdateEntity, Net_OnMsgId_Entity_UpdateEntity) \
    reads(MsgId_Entity_Rename, Net_OnMsgId_Entity_Rename) \
    reads(MsgId_Card_UpdateToClient, Net_OnMsgId_Card_UpdateToClient) \
    reads(MsgId_Lgc_LogicServerNetHandle, Net_OnMsgId_Lgc_LogicServerNetHandle) \
    reads(MsgId_Lineup_UpdateToClient, Net_OnMsgId_Lineup_UpdateToClient) \
    reads(MsgId_Item_UpdateToClient, Net_OnMsgId_Item_UpdateToClient) \
    /* campaign */ \
    reads(MsgId_Battle_BarrierInfo, Net_OnMsgId_Battle_BarrierInfo) \
    reads(MsgId_Battle_BarrierInfo_Single, Net_OnMsgId_Battle_BarrierInfo_Single) \
    /* summon */ \
    reads(MsgId_DrawCard_Update, Net_OnMsgId_DrawCard_Update) \
    /* gifts */ \
    reads(MsId_Growth_UpdateToClient, Net_OnMsgId_Growth_UpdateToClient) \
    reads(MsgId_Gift_UpdateServerStart, Net_OnMsgId_FishGift_UpdateToClient) \
    reads(MsgId_PayInfo_UpdateToClient, Net_OnMsgId_PayInfo_UpdateToClient) \
    /* shops */ \
    reads(MsgId_Store_UpdateToClient, Net_OnMsgId_Shop_UpdateToClient) \
    /* mail */ \
    reads(MsgId_Mail_Update, Net_OnMsgId_Mail_Update) \
    reads(MsgId_Mail_Recv, Net_OnMsgId_Mail_Recv) \
    /* sign-in */ \
    reads(MsgId_Sign_UpdateToClient, Net_OnMsgId_Sign_UpdateToClient) \
    /* quests */ \
    reads(MsgId_Quest_UpdateQuestList, Net_OnMsgId_Quest_UpdateQuestList) \
    reads(MsgId_Quest_UpdateQuest, Net_OnMsgId_Quest_UpdateQuest) \
    /* chat */ \
    reads(MsgId_Chat_UpdateToClient, Net_OnMsgId_Chat_UpdateToClient) \
    /* equipment */ \
    reads(MsgId_Equip_UpdateToClient, Net_OnMsgId_Equip_UpdateToClient) \
    reads(MsgId_EquipToCardToClient, Net_OnMsgId_EquipToCardToClient) \
    /* trials and treasure */ \
    reads(MsgId_Virtrial_UpdateToClient, Net_OnMsgId_Virtrial_UpdateToClient) \
    reads(MsgId_TreasureOccupy_Update, Net_OnMsgId_TreasureOccupy_Update) \
    // no backslash: the macro ends here

// Messages that arrive wrapped in an envelope, the message MsgId_Lgc_LogicServerNetHandle.
#define LGCNET_MESSAGES(reads) \
    /* heroes */ \
    reads(MsgId_Card_SummonHero, LgcNet_OnMsgId_Card_SummonHero) \
    reads(MsgId_Card_PromoteStarLevel, LgcNet_OnMsgId_Card_PromoteStarLevel) \
    reads(MsgId_Card_Evolve, LgcNet_OnMsgId_Card_Evolve) \
    reads(MsgId_Card_UpgradeSkill, LgcNet_OnMsgId_Card_UpgradeSkill) \
    reads(MsgId_Card_UpGrade, LgcNet_OnMsgId_Card_UpGrade) \
    /* player */ \
    reads(MsgId_Lgc_Entity_Rename, LgcNet_OnMsgId_Lgc_Entity_Rename) \
    reads(MsgId_Lgc_Entity_AddGold, LgcNet_OnMsgId_Lgc_Entity_AddGold) \
    reads(MsgId_Lgc_Entity_ChangePortrait, LgcNet_OnMsgId_Lgc_Entity_ChangePortrait) \
    reads(MsgId_Lgc_Entity_BuyStamina, LgcNet_OnMsgId_Lgc_Entity_BuyStamina) \
    reads(MsgId_Lgc_Entity_NowTime, LgcNet_OnMsgId_Lgc_Entity_NowTime) \
    /* bag */ \
    reads(MsgId_Item_Combine, LgcNet_OnMsgId_Item_Combine) \
    reads(MsgId_Item_UseItem, LgcNet_OnMsgId_Item_UseItem) \
    reads(MsgId_Item_Sell, LgcNet_OnMsgId_Item_Sell) \
    reads(MsgId_Lgc_ExpConvert, LgcNet_OnMsgId_Lgc_ExpConvert) \
    /* summon */ \
    reads(MsgId_Lgc_Summon_Draw, LgcNet_OnMsgId_Lgc_Summon_Draw) \
    /* campaign */ \
    reads(MsgId_EliteBarrier_Buy, LgcNet_OnMsgId_EliteBarrier_Buy) \
    reads(MsgId_Barrier_Fight, LgcNet_OnMsgId_Barrier_Fight) \
    reads(MsgId_Barrier_Raids, LgcNet_OnMsgId_Barrier_Raids) \
    reads(MsgId_Barrier_Result, LgcNet_OnMsgId_Barrier_Result) \
    reads(MsgId_Barrier_Buy, LgcNet_OnMsgId_Barrier_Buy) \
    /* gifts and recharge */ \
    reads(MsgId_ServerStartGift_Get, LgcNet_OnMsgId_ServerStartGift_Get) \
    reads(MsgId_GetFirstPayGift, LgcNet_OnMsgId_GetFirstPayGift) \
    reads(MsgId_PaySucessRespond, LgcNet_OnMsgId_PaySucessRespond) \
    reads(MsgId_GetMonthCardReward, LgcNet_OnMsgId_GetMonthCardReward) \
    /* shops */ \
    reads(MsgId_RequestRefreshStore, LgcNet_OnMsgId_Shop_RefreshStore) \
    reads(MsgId_RequestBuyGoods, LgcNet_OnMsgId_Shop_BuyGoods) \
    reads(MsgId_StoreRefresh, LgcNet_OnMsgId_Shop_Refresh) \
    reads(MsgId_RequestRegainCD, LgcNet_OnMsgId_Shop_RequestRegainCD) \
    reads(MsgId_RequestSellGoods, LgcNet_OnMsgId_Shop_RequestSellGoods) \
    /* mail */ \
    reads(MsgId_Mail_Open, LgcNet_OnMsgId_Mail_Open) \
    reads(MsgId_Mail_Read, LgcNet_OnMsgId_Mail_Read) \
    reads(MsgId_Mail_GetPrize, LgcNet_OnMsgId_Mail_GetPrize) \
    /* quests */ \
    reads(MsgId_Lgc_Quest_Submit, LgcNet_OnMsgId_Lgc_Quest_Submit) \
    /* sign-in */ \
    reads(MsgId_Lgc_Sign_Sign, LgcNet_OnMsgId_Lgc_Sign_Sign) \
    reads(MsgId_Lgc_Sign_GainAccumulateReward, LgcNet_OnMsgId_Lgc_Sign_GainAccumulateReward) \
    /* rankings */ \
    reads(MsgId_Lgc_Ranking_FightPower, LgcNet_OnMsgId_Lgc_Ranking_FightPower) \
    reads(MsgId_Lgc_Ranking_CorpsLevel, LgcNet_OnMsgId_Lgc_Ranking_CorpsLevel) \
    reads(MsgId_Lgc_Ranking_StarLevel, LgcNet_OnMsgId_Lgc_Ranking_StarLevel) \
    /* funds and gifts */ \
    reads(MsgId_Lgc_RequestGetReward, LgcNet_OnMsgId_Lgc_RequestGetReward) \
    reads(MsgId_Lgc_RequestBuyGrowth, LgcNet_OnMsgId_Lgc_RequestBuyGrowth) \
    reads(MsgId_Lgc_PeopleGift_UpdateToClient, LgcNet_OnMsgId_Lgc_PeopleGift_UpdateToClient) \
    reads(MsgId_Lgc_PeopleGift_RequestGetGit, LgcNet_OnMsgId_Lgc_PeopleGift_RequestGetGit) \
    /* chat */ \
    reads(MsgId_Lgc_Chat_WorldChat, LgcNet_OnMsgId_Lgc_Chat_WorldChat) \
    reads(MsgId_Lgc_Chat_GangChat, LgcNet_OnMsgId_Lgc_Chat_GangChat) \
    reads(MsgId_Lgc_Chat_Recv, LgcNet_OnMsgId_Lgc_Chat_Recv) \
    /* equipment */ \
    reads(MsgId_Lgc_UpdateWearOp, LgcNet_OnMsgId_Lgc_UpdateWearOp) \
    reads(MsgId_Lgc_EquipStrength, LgcNet_OnMsgId_Lgc_EquipStrength) \
    reads(MsgId_Lgc_EquipSell, LgcNet_OnMsgId_Lgc_EquipSell) \
    reads(MsgId_Lgc_SuperStrength, LgcNet_OnMsgId_Lgc_SuperStrength) \
    reads(MsgId_Lgc_OneKeyWear, LgcNet_OnMsgId_Lgc_OneKeyWear) \
    /* guild */ \
    reads(MsgId_Lgc_CorpsInfo_Respond, LgcNet_OnMsgId_Lgc_CorpsInfo_Respond) \
    reads(MsgId_Lgc_CreateCorps, LgcNet_OnMsgId_Lgc_CreateCorps) \
    reads(MsgId_Lgc_ChangeDeclaration, LgcNet_OnMsgId_Lgc_ChangeDeclaration) \
    reads(MsgId_Lgc_JoinCorps, LgcNet_OnMsgId_Lgc_JoinCorps) \
    reads(MsgId_Lgc_SetLevelDemand, LgcNet_OnMsgId_Lgc_SetLevelDemand) \
    reads(MsgId_Lgc_SetMemberPosition, LgcNet_OnMsgId_Lgc_SetMemberPosition) \
    reads(MsgId_Lgc_KickMemberOut, LgcNet_OnMsgId_Lgc_KickMemberOut) \
    reads(MsgId_Lgc_RequestCorpsLog, LgcNet_OnMsgId_Lgc_RequestCorpsLog) \
    reads(MsgId_Lgc_DisbandCorps, LgcNet_OnMsgId_Lgc_DisbandCorps) \
    reads(MsgId_Lgc_TransferCorps, LgcNet_OnMsgId_Lgc_TransferCorps) \
    reads(MsgId_Lgc_CorpsSendMail, LgcNet_OnMsgId_Lgc_CorpsSendMail) \
    /* arena */ \
    reads(MsgId_Lgc_Arena_Challenge, LgcNet_OnMsgId_Lgc_Arena_Challenge) \
    reads(MsgId_Lgc_Arena_ChallengeFirstRankPrize, LgcNet_OnMsgId_Lgc_Arena_ChallengeFirstRankPrize) \
    reads(MsgId_Lgc_Arena_EveryDay21RankPrize, LgcNet_OnMsgId_Lgc_Arena_EveryDay21RankPrize) \
    reads(MsgId_Lgc_Arena_Rank50Info, LgcNet_OnMsgId_Lgc_Arena_Rank50Info) \
    reads(MsgId_Lgc_Arena_RequestPlayer, LgcNet_OnMsgId_Lgc_Arena_RequestPlayer) \
    reads(MsgId_Lgc_Arena_ChangePlayer, LgcNet_OnMsgId_Lgc_Arena_ChangePlayer) \
    reads(MsgId_Lgc_Arena_BuyChallengeCount, LgcNet_OnMsgId_Lgc_Arena_BuyChallengeCount) \
    reads(MsgId_Lgc_Arena_ViewPlayer, LgcNet_OnMsgId_Lgc_Arena_ViewPlayer) \
    reads(MsgId_Lgc_Arena_RequestReportInfo, LgcNet_OnMsgId_Lgc_Arena_RequestReportInfo) \
    reads(MsgId_Lgc_Arena_RequestReportFight, LgcNet_OnMsgId_Lgc_Arena_RequestReportFight) \
    reads(MsgId_Lgc_Arena_RequestChallengeCount, LgcNet_OnMsgId_Lgc_Arena_RequestChallengeCount) \
    reads(MsgId_Lgc_Arena_Result, LgcNet_OnMsgId_Lgc_Arena_Result) \
    reads(MsgId_Lgc_Arena_ResetCD, LgcNet_OnMsgId_Lgc_Arena_ResetCD) \
    /* battle */ \
    reads(MsgId_Lgc_Battle_SendVideo, Net_OnMsgId_Lgc_Battle_SendVideo) \
    /* boss */ \
    reads(MsgId_Lgc_FortFieldPoint_RequestBossInfo, LgcNet_OnMsgId_Lgc_FortFieldPoint_RequestBossInfo) \
    reads(MsgId_Lgc_FortFieldPoint_CanChallenge, LgcNet_OnMsgId_Lgc_FortFieldPoint_CanChallenge) \
    /* territory */ \
    reads(MsgId_Lgc_RequestOwnOccupyInfo, LgcNet_OnMsgId_Lgc_RequestOwnOccupyInfo) \
    reads(MsgId_Lgc_RequestCorpsOccupyInfo, LgcNet_OnMsgId_Lgc_RequestCorpsOccupyInfo) \
    reads(MsgId_Lgc_OccupyNode, LgcNet_OnMsgId_Lgc_OccupyNode) \
    reads(MsgId_Lgc_LeaveNode, LgcNet_OnMsgId_Lgc_LeaveNode) \
    reads(MsgId_Lgc_GetReward, LgcNet_OnMsgId_Lgc_GetReward) \
    reads(MsgId_Lgc_Node_HelpCorpsMember, LgcNet_OnMsgId_Lgc_Node_HelpCorpsMember) \
    /* gauntlet */ \
    reads(MsgId_Lgc_ProtectXian_Request, LgcNet_OnMsgId_Lgc_ProtectXian_Request) \
    reads(MsgId_Lgc_ProtectXian_ReplayBarrier, LgcNet_OnMsgId_Lgc_ProtectXian_ReplayBarrier) \
    reads(MsgId_lgc_ProtectXian_Update, LgcNet_OnMsgId_lgc_ProtectXian_Update) \
    reads(MsgId_Lgc_ProtectXian_Fight, LgcNet_OnMsgId_Lgc_ProtectXian_Fight) \
    reads(MsgId_lgc_ProtectXian_UpdateActor, LgcNet_OnMsgId_lgc_ProtectXian_UpdateActor) \
    reads(MsgId_Lgc_ProtectXian_FightResult, LgcNet_OnMsgId_Lgc_ProtectXian_FightResult) \
    reads(MsgId_Lgc_ProtectXian_LineupPlayer, LgcNet_OnMsgId_Lgc_ProtectXian_LineupPlayer) \
    reads(MsgId_Lgc_ProtectXian_GetLineup, LgcNet_OnMsgId_Lgc_ProtectXian_GetLineup) \
    reads(MsgId_Lgc_ProtectXian_GetOtherLineup, LgcNet_OnMsgId_Lgc_ProtectXian_GetOtherLineup) \
    reads(MsgId_Lgc_ProtectXian_PushPrize, LgcNet_OnMsgId_Lgc_ProtectXian_PushPrize) \
    /* single recharge */ \
    reads(MsgId_Lgc_SingleCharge_UpdateToClient, LgcNet_OnMsgId_Lgc_SingleCharge_UpdateToClient) \
    reads(MsgId_Lgc_SingleCharge_AcceptReward, LgcNet_OnMsgId_Lgc_SingleCharge_AcceptReward) \
    /* star chests */ \
    reads(MsgId_Lgc_Barrier_GetSPrizeResult, LgcNet_OnMsgId_Lgc_Barrier_GetSPrizeResult) \
    /* treasure */ \
    reads(MsgId_Lgc_TreasureOccupy_NewNode, LgcNet_OnMsgId_Lgc_TreasureOccupy_NewNode) \
    reads(MsgId_Lgc_TreasureOccupy_Occupy, LgcNet_OnMsgId_Lgc_TreasureOccupy_Occupy) \
    reads(MsgId_Lgc_TreasureOccupy_GetReward, LgcNet_OnMsgId_Lgc_TreasureOccupy_GetReward) \
    // no backslash: the macro ends here
// clang-format on

using MessageReader = void(Player& player, int msgId, CLgcIBuff& reader, std::size_t length);
#define DECLARE_READER(id, function) MessageReader function;
NET_MESSAGES(DECLARE_READER)
LGCNET_MESSAGES(DECLARE_READER)
#undef DECLARE_READER
