// Numbers that client, game server, design tables and battles share. Messages and tables contain many of
// them, so changing one would change the protocol.
#pragma once

// True while this thread only simulates a battle, without showing it and without delays for animations: on
// the game server, in tools and tests.
inline constinit thread_local bool Global_IsServer = false;
constexpr double Battle_FrameRate = 33.3; // length of a simulation step in milliseconds

constexpr int LoginMode_Guest = 0, LoginMode_Web = 1, LoginMode_Client = 2;

enum { Type_Entity = 0, Type_Card = 1, Type_Player = 2, Type_Max = 3 };
enum { AttrType_Unknow = 0, AttrType_Int = 1, AttrType_Int64 = 2, AttrType_String = 3 };

// Attributes of a card. A stat's total is its base value (_B), plus a flat bonus (_Plus_V), plus a percentage
// of the base value (_Plus_P, in 1/10000). Card::calc computes the totals.
enum CardAttr : int {
    Entity_Uid = 0,
    Card_Id,
    Card_Guid,
    Card_StarLevel,
    Card_Vocation,
    Card_Level,
    Card_Exp,
    Card_AdvanceLevel,
    Card_IsGain,
    Card_SoulCount,
    Card_Power,
    Card_Skill1,
    Card_Skill2,
    Card_Skill3,
    Card_Skill4,
    Card_Skill5,
    Card_Skill6,
    Card_Seal1,
    Card_Seal2,
    Card_Seal3,
    Card_Seal4,
    Card_Seal5,
    Card_CurHP,
    Card_MaxHP,
    Card_Attack,
    Card_SuperAttack, // magic attack; SuperDefend is magic defence
    Card_Defend,
    Card_SuperDefend,
    Card_Present, // accuracy, works against Hedge
    Card_Hedge,   // dodge rating
    Card_Fatal,   // critical hit rating
    Card_Tough,   // toughness, works against Fatal
    Card_Cure,
    Card_MaxHP_B,
    Card_Attack_B,
    Card_SuperAttack_B,
    Card_Defend_B,
    Card_SuperDefend_B,
    Card_Present_B,
    Card_Hedge_B,
    Card_Fatal_B,
    Card_Tough_B,
    Card_Cure_B,
    Card_MaxHP_Plus_V,
    Card_Attack_Plus_V,
    Card_SuperAttack_Plus_V,
    Card_Defend_Plus_V,
    Card_SuperDefend_Plus_V,
    Card_Present_Plus_V,
    Card_Hedge_Plus_V,
    Card_Fatal_Plus_V,
    Card_Tough_Plus_V,
    Card_Cure_Plus_V,
    Card_MaxHP_Plus_P,
    Card_Attack_Plus_P,
    Card_SuperAttack_Plus_P,
    Card_Defend_Plus_P,
    Card_SuperDefend_Plus_P,
    Card_Present_Plus_P,
    Card_Hedge_Plus_P,
    Card_Fatal_Plus_P,
    Card_Tough_Plus_P,
    Card_IsShow,
    Card_AttrCount = 63
};
static_assert(Card_MaxHP == 23 && Card_MaxHP_B == 33 && Card_MaxHP_Plus_V == 43 && Card_MaxHP_Plus_P == 53);
static_assert(Card_IsShow == 62);

// Attributes of the player. Messages with the player's data begin with a bitmask: if bit i (from 1) is set,
// the value of attribute 62 + i follows. Attributes up to 98 without a name here are stored, but no code
// reads them.
enum PlayerAttr : int {
    Player_God_UserID = Card_AttrCount,
    Player_God_ActorID,
    Player_God_Name,
    Player_God_Lock,
    Player_God_Sex,
    Player_God_Level,
    Player_God_Exp,
    Player_God_Money,
    Player_God_Gold,
    Player_God_Stamina,
    Player_God_Activity,
    Player_God_CardLimit,
    Player_God_SkepLimit,
    Player_God_Ticket,
    Player_God_BindMoney,
    Player_God_BuyStaminaNum,
    Player_God_ClanId,
    Player_God_ExpPool,
    Player_God_FirstRename,
    Player_God_Honour,
    Player_God_PassBarrierId,
    Player_God_PassEliteBariId,
    Player_God_Pay,
    Player_God_PortraitId,
    Player_God_Power,
    Player_God_RestoreStaTime,
    Player_God_SuperCoin,
    Player_God_VipLevel,
    Player_AttrCount = 37
};
static_assert(Player_God_Ticket == 76 && Player_God_VipLevel == 90);

enum {
    ConnectStateType_Unknow = 0,
    ConnectStateType_Login,
    ConnectStateType_CreateActor,
    ConnectStateType_Queue,
    ConnectStateType_Wait,
    ConnectStateType_Build,
    ConnectStateType_Play,
    ConnectStateType_Logout,
    ConnectStateType_Max
};

// Ids of the data parts of an entity, one for each feature that stores data on the player or on a hero card.
// Messages never contain these ids.
enum EntityPartType : int {
    EntityPartType_Invalid,
    EntityPartType_Arena,
    EntityPartType_Barrier,
    EntityPartType_Buff,
    EntityPartType_Card,
    EntityPartType_Chat,
    EntityPartType_Corps,
    EntityPartType_DrawCard,
    EntityPartType_EquipPart,
    EntityPartType_FishGift,
    EntityPartType_Friend,
    EntityPartType_Growth,
    EntityPartType_HeroSoul,
    EntityPartType_Lineup,
    EntityPartType_Mail,
    EntityPartType_NightShadow,
    EntityPartType_Occupy,
    EntityPartType_Pay,
    EntityPartType_PeopleGift,
    EntityPartType_ProtectXian,
    EntityPartType_Quest,
    EntityPartType_Race,
    EntityPartType_Rank,
    EntityPartType_Shop,
    EntityPartType_Sign,
    EntityPartType_SingleCharge,
    EntityPartType_Skep,
    EntityPartType_Skill,
    EntityPartType_Treasure,
    EntityPartType_TreasureOccupy,
    EntityPartType_VIP,
    EntityPartType_Virtrial,
};

namespace BATTLE_TYPE {
enum Kind : int {
    Normal = 0,
    Elite = 1,
    Area = 2,   // arena
    Strong = 3, // this and the next two are the trials
    Limits = 4,
    Goddess = 5,
    FORTFIELD = 6,   // raid boss
    Occupy = 7,      // fight for a place in the guild territory
    ProtectXian = 8, // gauntlet, a series of twelve fights
    Show = 9         // battle of the tutorial; not used in messages
};
}

namespace LineupType {
// LEVEL is the main line-up, for most fights, also for attacks in the arena. ARENA only defends the player's
// rank there.
enum Kind : int { LEVEL = 0, ARENA, OCCUPY, PROTECTXIAN, LINEUPMAX };
} // namespace LineupType
constexpr int LineupCells = 9, LineupSkills = 3;

enum {
    GoodsType_Invalid = 0,
    GoodsType_Card,
    GoodsType_CardChip,
    GoodsType_Equipment,
    GoodsType_EquipmentChip,
    GoodsType_Material,
    GoodsType_MaterialChip,
    GoodsType_Goods
};
enum { ShopType_Hacker = 1, ShopType_Mystery, ShopType_Secret, ShopType_Arena, ShopType_Xian };
enum {
    OccupyState_Lock = 0,
    OccupyState_Challenge,
    OccupyState_CanOccupy,
    OccupyState_Occupying,
    OccupyState_Reward
};
enum { CardType_Actor = 0, CardType_Monster, CardType_Dummy };
// Kinds of trials, numbered as in BATTLE_TYPE.
enum { VIRTRIAL_STRONG = 3, VIRTRIAL_LIMITS = 4, VIRTRIAL_GODDESS = 5 };
enum { God_List_Sort = 1, Sell_List_Sort = 2 };
// Seconds until the next free summon, for the two kinds of summons that can be free.
constexpr int FreeSummonCD_Common = 600, FreeSummonCD_InterMediate = 172800;

enum {
    BarrierInfo_BarrierBuyNums = 1,
    BarrierInfo_BarrierGetSFlag,
    BarrierInfo_BarrierStarFlag,
    BarrierInfo_BarrierhasTimes,
    BarrierInfo_EliteBarrierBuyNums,
    BarrierInfo_EliteBarrierGetSFlag,
    BarrierInfo_EliteBarrierStarFlag,
    BarrierInfo_EliteBarrierhasTimes,
    BarrierInfo_SingleBarrierBuyNums,
    BarrierInfo_SingleBarrierGetSFlag,
    BarrierInfo_SingleBarrierStarFlag,
    BarrierInfo_SingleBarrierhasTimes,
    BarrierInfo_SingleEliteBarrierBuyNums,
    BarrierInfo_SingleEliteBarrierGetSFlag,
    BarrierInfo_SingleEliteBarrierStarFlag,
    BarrierInfo_SingleEliteBarrierhasTimes,
};

constexpr int BARRIERINFO_LEN = 111, ELITEBARRIERINFO_LEN = 37, MAX_BARRIER_SFLAG_LEN = 19;
constexpr int MAX_PAY_LEVEL = 8, MAX_VIRTRIAL_LEN = 5, MAX_FISHGIFT_LEN = 6, MAX_COMMON_FREE_TIMES = 5;

// Everything from here to the end of the file is used only by battles and their display.
namespace BATTLE_PROGRESS_STATE {
enum Kind : int { Init = 1, Ready, Combat, Interlude, Over, AllOver };
}
namespace BATTLEVIDEO_TYPE {
enum Kind : int { Normal = 1, OnlyShow, Count };
}
namespace BATTLE_APPEAR_TYPE {
enum Kind : int { StaticSreen = 1, DynamicSreen, SideStaticSreen };
}
namespace SKILL_TYPE {
enum Kind : int { Physical = 1, Magic, Cure, Buff, Relive, Passive };
}
namespace HERO_ACTION_STATE {
enum Kind : int { Idle = 1, Appear, Move, Atk, Hit, Dead, Exit };
}
namespace HERO_DEAD_STATE {
enum Kind : int { Live = 1, Dead, Over };
}
namespace HERO_SURVIVAL_STATE {
// Whether a fighter lives. Ghost: it is dying, but may still cast a last skill. Substitute is not used.
enum Kind : int { Live = 0, Ghost, Dead, Substitute };
} // namespace HERO_SURVIVAL_STATE
enum {
    EAttackResultType_None = 0,
    EAttackResultType_Damage,
    EAttackResultType_Hedge,
    EAttackResultType_Fatal
};
enum { EffectState_Create = 1, EffectState_Update, EffectState_Destroy };
enum {
    EffectType_SkillLevelAttrChange = 1,
    EffectType_LevelAttrChange,
    EffectType_SimpleAttrChange,
    EffectType_Speed,
    EffectType_CXSS, // damage or healing over time
    EffectType_ZM,   // changes one stat by a fixed amount
    EffectType_SHXS, // shield that absorbs damage
    EffectType_SHFT, // reflects damage to the attacker
    EffectType_SHFJ, // damages the buffed fighter once, when the buff begins
    EffectType_XX,   // life steal
    EffectType_FH    // revival
};
enum { BuffFlags_Helpful = 1, BuffFlags_Overlapped = 2, BuffFlags_BoutBuff = 4 };

// Buffs of a type below BuffStatusType run effects, such as damage over time. The others are statuses, such
// as a stun: they run no effects, but restrict or change what the fighter with the buff does.
enum {
    BuffType_Passive = 1,
    BuffType_BuffStatusType = 100,
    BuffType_BuffStatusXY,   // stunned
    BuffType_BuffStatusJG,   // imprisoned
    BuffType_BuffStatusMB,   // paralysed
    BuffType_BuffStatusXJ,   // trapped
    BuffType_BuffStatusCM,   // hypnotised
    BuffType_BuffStatusKJ,   // afraid
    BuffType_BuffStatusHL,   // confused
    BuffType_BuffStatusYB,   // entangled
    BuffType_BuffStatusFK,   // floating
    BuffType_BuffStatusBF,   // frozen
    BuffType_BuffStatusSH,   // petrified
    BuffType_BuffStatusBY,   // turned into a sheep
    BuffType_BuffStatusJM,   // silenced: can use only its basic attack
    BuffType_BuffStatusMH,   // charmed: attacks its own side
    BuffType_BuffStatusYS,   // invisible
    BuffType_BuffStatusMYKZ, // immune to harmful statuses
    BuffType_BuffStatusWD,   // immune to all skills
    BuffType_BuffStatusWLMY, // immune to physical skills
    BuffType_BuffStatusMFMY, // immune to magic skills
};
static_assert(BuffType_BuffStatusXY == 101 && BuffType_BuffStatusMFMY == 119);

// States that buffs cause, such as a stun. Each card counts its buffs for every state. The Buff... states are
// the statuses above, with the same numbers. The Effect... states count running effects, such as life steal;
// no code reads their counters.
enum BuffEffectState : int {
    BuffEffectState_Unknow = 0,
    // With BuffXY to BuffBY the fighter cannot act. BuffFK to BuffBY also change how the fighter looks.
    BuffEffectState_BuffXY = BuffType_BuffStatusXY,
    BuffEffectState_BuffJG = BuffType_BuffStatusJG,
    BuffEffectState_BuffMB = BuffType_BuffStatusMB,
    BuffEffectState_BuffXJ = BuffType_BuffStatusXJ,
    BuffEffectState_BuffCM = BuffType_BuffStatusCM,
    BuffEffectState_BuffKJ = BuffType_BuffStatusKJ,
    BuffEffectState_BuffHL = BuffType_BuffStatusHL,
    BuffEffectState_BuffYB = BuffType_BuffStatusYB,
    BuffEffectState_BuffFK = BuffType_BuffStatusFK,
    BuffEffectState_BuffBF = BuffType_BuffStatusBF,
    BuffEffectState_BuffSH = BuffType_BuffStatusSH,
    BuffEffectState_BuffBY = BuffType_BuffStatusBY,
    BuffEffectState_BuffJM = BuffType_BuffStatusJM,
    BuffEffectState_BuffMYKZ = BuffType_BuffStatusMYKZ,
    BuffEffectState_BuffWD = BuffType_BuffStatusWD,
    BuffEffectState_BuffWLMY = BuffType_BuffStatusWLMY,
    BuffEffectState_BuffMFMY = BuffType_BuffStatusMFMY,
    BuffEffectState_EffectCXSS,
    BuffEffectState_EffectFH,
    BuffEffectState_EffectSHFT,
    BuffEffectState_EffectSHXS,
    BuffEffectState_EffectSpeed,
    BuffEffectState_EffectXX,
    BuffEffectState_EffectZM,
    BuffEffectState_MAX,
};

namespace ShowTextType { // texts that appear above a fighter
enum Kind : int {
    WD = 1,  // immune to all skills
    WLMY,    // immune to physical skills
    FSMY,    // immune to magic skills
    XISHOU,  // damage absorbed
    MYKZ,    // immune to harmful statuses, such as a stun
    JIASU,   // faster
    JIANSU,  // slower
    JINMO,   // silenced
    ZHIMANG, // blinded
    YINSHEN, // invisible
    MIHUO,   // charmed
    NIAO,    // a leading hero has gained anger, because a fighter of his side has died
    HEADSHOT // the fighter has killed another one
};
}
