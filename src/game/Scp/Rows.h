// Structs for the rows of design tables that code reads often. Their fields are named like the columns.
// findRow<SkillRow>(id) costs one hash access and returns null if there is no such row.
#pragma once
#include <string>
#include <vector>

struct HeroRow {
    int Id;
    std::string Name, Desc;
    int StarLevel, Vocation, HeroSoulId, HeroSoulCount;
    std::string BoneRes;
    int BoneHeight, scale, StandID;
    std::string ImgSmallCard;
    std::vector<int> GetWay;
    int energy;
    // The hero's stats, with one value for each star level. Those with a K are percentages of the stats in
    // HeroBasePropRow.
    std::vector<int> HpK, AttackK, SuperAttackK, DefendK, SuperDefendK, Present, Hedge, Fatal, Tough;
    std::vector<int> SkillGiftId, // skill ids: the basic attack, then one for each skill slot
        HeroCrackId,              // keys of HeroCrackRow, one for each advance level (rank) from 0
        ConnectId;                // keys of AssembleRow: equipment sets for this hero
};

struct HeroBasePropRow { // the basic stats of all heroes at one level
    int Level, Hp, Attack, SuperAttack, Defend, SuperDefend, UpgradeExp;
};

// A hero's skills and bonuses at one advance level (his rank). Id is the hero's id * 100 + the advance level,
// which counts from 1 here.
struct HeroCrackRow {
    int Id;
    std::string Name, Desc;
    int BeginAtkTime;
    std::vector<int> FirstSkillId, CycleSkill, CurEffect, LevelDemand, MaterialDemand;
    std::vector<int> SealEffect1, SealEffect2, SealEffect3, SealEffect4, SealEffect5;
};

struct AssembleRow { // an equipment set: its pieces, and the effects that they give
    int Id;
    std::vector<int> AssembleReq, EffectList;
};

struct MonsterRow {
    int Id;
    std::string Name;
    int Type, Level, HeroId, HeroCrackId;
    int Hp, Attack, SuperAttack, Defend, SuperDefend, Present, Hedge, Fatal, Tough, CreatePower;
};

struct SkillRow {
    int Id;
    std::string Name, Desc, Icon, ImgType;
    int Type, Target, Damage, AttackK, SuperAttackK, CountAttack;
    std::vector<int> IntervalAttack, HitDelay;
    int AccumulateTime, SustainedTime, FlyTime, IntervalTime, CoolTime, Power, Effect, SkillAction;
    std::vector<int> Buff;
    int BuffProb;
    std::vector<int> ParamEffect;
    int Param1, Param2, Param3, Param4, LevelMax, ReqMoney;
    std::vector<int> DescType;

    bool isUltimate() const { return Id >= 2000 && Id < 3000; } // also true for a leading hero's skills
    bool isChain() const { return Target >= 700; }              // strikes one target after another
};

struct BuffRow {
    int Id;
    std::string Name;
    int Type, Level, Bouts, EndType, Helpful, Overlapped;
    std::vector<int> EffectList;
    int EffectAdd, EffectLyer;
};

struct EffectRow {
    int Id;
    std::string Name, TypeDesc;
    int Level, Type, Param1, Param2, Param3, Param4, Param5, Param6;
};

struct AnimationRow { // how a skill or a buff is displayed
    int Id;
    std::string Name;
    int MoveType, ActionPosition, AtkSpan, MoveTime, MoveBackTime;
    std::string AmStart;
    int AmStartDelay, AmStartRotation;
    std::vector<int> AmStartSpan;
    std::string AmEnd;
    int AmEndDelay, AmEndRotation;
    std::vector<int> AmEndSpan;
    std::string AmFly;
    int FlyDelay, FlyTime, FlyType, FlyRotation, Flynumber, IntervalFlyTime;
    std::vector<int> FlySpan;
    std::string AmHit;
    int AmHitDelay, HitRotation, HitType, HitPosition;
    std::string FollowAmHit;
    int FollowAmHitDelay, HurtNum;
    std::vector<int> HitAction, FrameTime;
    int Shake;
    std::string soundStart, soundName;
    int soundNum, PostTime;
};

// A stage: a fight against monsters. The last two fields exist only in cfg_barrier, the normal campaign; for
// stages from cfg_elitebarrier they are 0.
struct BarrierRow {
    int Id;
    std::string Name;
    int BeChapter, BarrierType, Stamina, ActorExp, CardExp, Money, Diamond, BarrierDayNum, BarrierNum,
        GroupNum, ZoneCall;
    std::vector<int> MonsterGroup1, MonsterGroup2, MonsterGroup3, MonsterInfo, DropShow;
    std::string Depict;
    int FailureStamina;
    int DropProbability1, DropProbability2, DropProbability3, DropProbability4, DropProbability5; // percent
    std::vector<int> DropCardGroup1, DropCardGroup2, DropCardGroup3, DropCardGroup4, DropCardGroup5;
    std::vector<int> FirstPerfectPastDrop, AddedDrop;
    int AddedDropProbability;
    int BigBarrierSequence, SmallBarrierNum;
};

struct EquipmentRow {
    int Id;
    std::string Name, Desc;
    int Type, Quality;
    std::string ResourceId;
    int MinLevel, Money;
    int MaxHP, PhysicalAttack, SpellAttack, PhysicalDefense, SpellDefense;
    int GrowMaxHP, GrowPhysicalAttack, GrowSpellAttack, GrowPhysicalDefense, GrowSpellDefense;
    std::vector<int> AddiAttr1;
    int Energy, StrAddLimit;
    std::vector<int> Career;
};

struct LeechdomRow { // an item that is not equipment, such as a soul crystal, a recipe material or a fragment
    int Id;
    std::string Name, Desc;
    int Type, UseType, Quality, Price;
    std::string ResourceId;
    int TargetItemId, GainGold, GainCardExp, GainActorExp, GainStamina, LevelLimit, PairItemId;
};

// Returns the table row with this key, or null if there is none. `Row` is one of the structs above.
template <class Row>
const Row* findRow(int key);
// Finds a stage of the campaign by the id that other tables use: up to 1000 in cfg_barrier, above that in
// cfg_elitebarrier. If you know the kind of battle, use findStage() in game/Stage.h, which also knows the ids
// of trials.
const BarrierRow* findStage(int stageId);
