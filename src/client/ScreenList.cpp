// All screens, one per line, grouped by the folder of their layouts (column RelativePath of the table
// cfg_interface). For each, a source file defines a ScreenCode with the functions that build, show and hide
// the screen, for example Screen_Arena.
#include "client/ScreenList.h"

// clang-format off
#define SCREENS(screen) \
    /* Activity */ \
    screen(ActivityNavigation) \
    screen(FishGift) \
    screen(Growth) \
    screen(SingleCharge) \
    /* Arena */ \
    screen(Arena) \
    screen(ArenaRecord) \
    screen(ArenaReplay) \
    screen(ArenaReport) \
    screen(ArenaRule) \
    screen(ArenaUpgrade) \
    /* Barrier */ \
    screen(Barrier) \
    screen(BarrierItemTips) \
    screen(BarrierMonsterTips) \
    screen(Reward) \
    /* Battle */ \
    screen(BattleData) \
    screen(BattleFail) \
    screen(BattleWin) \
    /* Charge */ \
    screen(ChargeMain) \
    screen(FirstCharge) \
    /* Chat */ \
    screen(ChatGang) \
    screen(ChatWorld) \
    /* Corps */ \
    screen(ActiveIllustration) \
    screen(ChangeDeclaration) \
    screen(Corps1) \
    screen(Corps2) \
    screen(CorpsHall) \
    screen(CorpsImg) \
    screen(CorpsLog) \
    screen(CorpsMail) \
    screen(CorpsManage) \
    screen(CorpsTransfer) \
    screen(MemberDetail) \
    screen(Wait) \
    /* Equip */ \
    screen(EquipInfo) \
    screen(EquipPromote) \
    screen(EquipSkep) \
    screen(GetEquip) \
    /* Guide */ \
    screen(NewbieGuide) \
    /* HeroList */ \
    screen(HeroList) \
    screen(HeroListCustom) \
    screen(HeroListTips) \
    screen(SoulList) \
    /* HeroUI */ \
    screen(AddExp) \
    screen(ExpConversion) \
    screen(GetSoul) \
    screen(HeroUI) \
    screen(SkillTip) \
    /* Home */ \
    screen(ChallengeHall) \
    screen(ChangeHead) \
    screen(ChangeName) \
    screen(Home) \
    screen(HomeStaminaTip) \
    screen(LevelUp) \
    screen(RoleInfo) \
    screen(StaminaPotions) \
    /* Lineup */ \
    screen(Lineup) \
    /* Loading */ \
    screen(Loading) \
    /* Login */ \
    screen(AccountManage) \
    screen(Bulletin) \
    screen(Login) \
    screen(LogoTW) \
    screen(ServerList) \
    screen(Update) \
    screen(UpdateBox) \
    /* Mail */ \
    screen(MailMain) \
    screen(MailOpen) \
    /* Map */ \
    screen(EliteMapMain) \
    screen(MapMain) \
    /* Mission */ \
    screen(FortfieldPointBossDifficultyShow) \
    screen(FortfieldPointBossInfo) \
    screen(FortfieldPointBossShow) \
    /* MsgBox */ \
    screen(ExitBox) \
    screen(MsgBox) \
    screen(MsgBoxEx) \
    /* NetException */ \
    screen(NetException) \
    /* Occupy */ \
    screen(CorpsNodeInfo) \
    screen(NodeMonster) \
    screen(OccupyCorps) \
    screen(OccupyLineup) \
    screen(OccupyMain) \
    screen(OccupyNode) \
    screen(SingleNode) \
    /* ProtectXian */ \
    screen(ProtectXianFight) \
    screen(ProtectXianMain) \
    screen(ProtectXianRule) \
    /* Quest */ \
    screen(QuestMain) \
    screen(QuestPrize) \
    /* Rank */ \
    screen(PlayerInfo) \
    screen(Rank) \
    /* Shop */ \
    screen(BuyPanel) \
    screen(Shop) \
    /* SignIn */ \
    screen(AccumuReward) \
    screen(OnlyVipReward) \
    screen(SignIn) \
    screen(SignInSuccess) \
    screen(VIPDoublePrize) \
    /* Skep */ \
    screen(ItemCompose) \
    screen(ItemSell) \
    screen(Skep) \
    /* SummonUI */ \
    screen(SummonRS) \
    screen(SummonUI) \
    /* TreasureOccupy */ \
    screen(TreasureHome) \
    screen(TreasureMonster) \
    screen(TreasureOccupy) \
    /* VIP */ \
    screen(VipMain) \
    screen(VipTop) \
    /* Virtrial */ \
    screen(VirtrialAll) \
    screen(VirtrialMain) \
    screen(VirtrialOne) \
    screen(VirtrialPlan) \
    // no backslash: the macro ends here
// clang-format on

#define DECLARE(name) extern const ScreenCode Screen_##name;
SCREENS(DECLARE)

const ScreenCode* findScreen(std::string_view name) {
    struct Entry {
        std::string_view name;
        const ScreenCode* code;
    };
#define ENTRY(name) {#name, &Screen_##name},
    static constexpr Entry screens[] = {SCREENS(ENTRY){}};
    for (const Entry& screen : screens)
        if (screen.name == name) return screen.code;
    return nullptr;
}
