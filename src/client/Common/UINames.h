// The names of all screens that the screen manager shows, a new one too; each has a row in cfg_interface.
#pragma once
#include <string>
#include <string_view>

// clang-format off
constexpr std::string_view UINames[] = {
    "AccountManage", "AccumuReward", "ActiveIllustration", "ActivityNavigation", "AddExp", "Arena",
    "ArenaRecord", "ArenaReplay", "ArenaReport", "ArenaRule", "ArenaUpgrade", "Barrier",
    "BarrierItemTips", "BarrierMonsterTips", "BattleData", "BattleFail", "BattleWin", "Bulletin",
    "BuyPanel", "ChallengeHall", "ChangeDeclaration", "ChangeHead", "ChangeName", "ChargeMain",
    "ChatGang", "ChatWorld", "Corps1", "Corps2", "CorpsHall", "CorpsImg", "CorpsLog", "CorpsMail",
    "CorpsManage", "CorpsNodeInfo", "CorpsTransfer", "EliteMap1", "EliteMap2", "EliteMap3", "EliteMap4",
    "EliteMap5", "EliteMap6", "EliteMapMain", "EquipInfo", "EquipPromote", "EquipSkep", "ExitBox",
    "ExpConversion", "FirstCharge", "FishGift", "FortfieldPointBossDifficultyShow",
    "FortfieldPointBossInfo", "FortfieldPointBossShow", "GetEquip", "GetSoul", "Growth", "HeroList",
    "HeroListCustom", "HeroListTips", "HeroUI", "Home", "HomeStaminaTip", "ItemCompose", "ItemSell",
    "LevelUp", "Lineup", "Loading", "Login", "MailMain", "MailOpen", "Map1", "Map2", "Map3", "Map4",
    "Map5", "Map6", "MapMain", "MemberDetail", "MsgBox", "MsgBoxEx", "NetException", "NewbieGuide",
    "NodeMonster", "OccupyCorps", "OccupyLineup", "OccupyMain", "OccupyNode", "OnlyVipReward",
    "PlayerInfo", "ProtectXianFight", "ProtectXianMain", "ProtectXianRule", "QuestMain", "QuestPrize",
    "Rank", "Reward", "RoleInfo", "ServerList", "Shop", "SignIn", "SignInSuccess", "SingleCharge",
    "SingleNode", "Skep", "SkillTip", "SoulList", "StaminaPotions", "SummonRS", "SummonUI",
    "TreasureHome", "TreasureMonster", "TreasureOccupy", "VIPDoublePrize", "VipMain", "VipTop",
    "VirtrialAll", "VirtrialMain", "VirtrialOne", "VirtrialPlan", "Wait"};
// clang-format on

// How a screen is named in a call. A name written in the code is checked when it is compiled; one that is put
// together at run time is looked for in cfg_interface.
struct ScreenName {
    consteval ScreenName(const char* literal) : text(literal) {
        for (std::string_view name : UINames)
            if (name == text) return;
        throw "there is no screen with this name"; // a new one? Name it in UINames, above
    }
    ScreenName(const std::string& name) : text(name) {}
    std::string_view text;
};
