#include "game/Scp/Rows.h"
#include "game/Scp/CfgReader.h"

namespace {

template <class Row>
struct Field {
    const char* column;
    std::variant<int Row::*, std::string Row::*, std::vector<int> Row::*> place;
};

template <class Row>
std::unordered_map<int, Row> rowsById;

template <class Row>
void fill(int tableId, const std::vector<Field<Row>>& fields, std::vector<CfgProblem>& problems,
          bool columnsMayLack = false) {
    const CfgTable& table = *GetCfg(tableId);
    std::vector<int> columnIndexes;
    for (const Field<Row>& field : fields) {
        columnIndexes.push_back(table.column(field.column));
        if (columnIndexes.back() < 0 && !columnsMayLack && table.count() > 0)
            problems.push_back(
                {table.name() + ".csv", 1, 0, std::string("the column ") + field.column + " is missing"});
    }
    for (const CfgRow& source : table.rows()) {
        auto key = std::get_if<std::int64_t>(&source.key().value);
        if (!key) continue;
        Row& row = rowsById<Row>[static_cast<int>(*key)];
        const auto cells = CfgReader::cells(source);
        for (std::size_t i = 0; i < fields.size(); ++i)
            if (columnIndexes[i] >= 0)
                std::visit(
                    [&]<class Kind>(Kind Row::*member) {
                        if (const auto value = std::get_if<Kind>(&cells[columnIndexes[i]]))
                            row.*member = *value;
                    },
                    fields[i].place);
    }
}

} // namespace

// Connects a struct field with the table column of the same name.
#define AT(field)                                                                                            \
    { #field, &Row::field }

static void fillHeroes(std::vector<CfgProblem>& problems) {
    {
        using Row = HeroRow;
        fill<Row>(cfg_hero,
                  {AT(Id),         AT(Name),          AT(Desc),    AT(StarLevel),    AT(Vocation),
                   AT(HeroSoulId), AT(HeroSoulCount), AT(BoneRes), AT(BoneHeight),   AT(scale),
                   AT(StandID),    AT(ImgSmallCard),  AT(GetWay),  AT(energy),       AT(HpK),
                   AT(AttackK),    AT(SuperAttackK),  AT(DefendK), AT(SuperDefendK), AT(Present),
                   AT(Hedge),      AT(Fatal),         AT(Tough),   AT(SkillGiftId),  AT(HeroCrackId),
                   AT(ConnectId)},
                  problems);
    }
    {
        using Row = HeroBasePropRow;
        fill<Row>(
            cfg_herobaseprop,
            {AT(Level), AT(Hp), AT(Attack), AT(SuperAttack), AT(Defend), AT(SuperDefend), AT(UpgradeExp)},
            problems);
    }
    {
        using Row = HeroCrackRow;
        fill<Row>(cfg_herocrack,
                  {AT(Id), AT(Name), AT(Desc), AT(BeginAtkTime), AT(FirstSkillId), AT(CycleSkill),
                   AT(CurEffect), AT(LevelDemand), AT(MaterialDemand), AT(SealEffect1), AT(SealEffect2),
                   AT(SealEffect3), AT(SealEffect4), AT(SealEffect5)},
                  problems);
    }
    {
        using Row = AssembleRow;
        fill<Row>(cfg_assemble, {AT(Id), AT(AssembleReq), AT(EffectList)}, problems);
    }
    {
        using Row = MonsterRow;
        fill<Row>(cfg_monster,
                  {AT(Id), AT(Name), AT(Type), AT(Level), AT(HeroId), AT(HeroCrackId), AT(Hp), AT(Attack),
                   AT(SuperAttack), AT(Defend), AT(SuperDefend), AT(Present), AT(Hedge), AT(Fatal), AT(Tough),
                   AT(CreatePower)},
                  problems);
    }
}

static void fillSkills(std::vector<CfgProblem>& problems) {
    {
        using Row = SkillRow;
        fill<Row>(cfg_skill,
                  {AT(Id),          AT(Name),           AT(Desc),     AT(Icon),           AT(ImgType),
                   AT(Type),        AT(Target),         AT(Damage),   AT(AttackK),        AT(SuperAttackK),
                   AT(CountAttack), AT(IntervalAttack), AT(HitDelay), AT(AccumulateTime), AT(SustainedTime),
                   AT(FlyTime),     AT(IntervalTime),   AT(CoolTime), AT(Power),          AT(Effect),
                   AT(SkillAction), AT(Buff),           AT(BuffProb), AT(ParamEffect),    AT(Param1),
                   AT(Param2),      AT(Param3),         AT(Param4),   AT(LevelMax),       AT(ReqMoney),
                   AT(DescType)},
                  problems);
    }
    {
        using Row = AnimationRow;
        fill<Row>(cfg_animation, {AT(Id),           AT(Name),
                                  AT(MoveType),     AT(ActionPosition),
                                  AT(AtkSpan),      AT(MoveTime),
                                  AT(MoveBackTime), AT(AmStart),
                                  AT(AmStartDelay), AT(AmStartRotation),
                                  AT(AmStartSpan),  AT(AmEnd),
                                  AT(AmEndDelay),   AT(AmEndRotation),
                                  AT(AmEndSpan),    AT(AmFly),
                                  AT(FlyDelay),     AT(FlyTime),
                                  AT(FlyType),      AT(FlyRotation),
                                  AT(Flynumber),    AT(IntervalFlyTime),
                                  AT(FlySpan),      AT(AmHit),
                                  AT(AmHitDelay),   AT(HitRotation),
                                  AT(HitType),      AT(HitPosition),
                                  AT(FollowAmHit),  AT(FollowAmHitDelay),
                                  AT(HurtNum),      AT(HitAction),
                                  AT(FrameTime),    AT(Shake),
                                  AT(soundStart),   AT(soundName),
                                  AT(soundNum),     AT(PostTime)},
                  problems);
    }
    {
        using Row = BuffRow;
        fill<Row>(cfg_buff,
                  {AT(Id), AT(Name), AT(Type), AT(Level), AT(Bouts), AT(EndType), AT(Helpful), AT(Overlapped),
                   AT(EffectList), AT(EffectAdd), AT(EffectLyer)},
                  problems);
    }
    {
        using Row = EffectRow;
        fill<Row>(cfg_effect,
                  {AT(Id), AT(Name), AT(TypeDesc), AT(Level), AT(Type), AT(Param1), AT(Param2), AT(Param3),
                   AT(Param4), AT(Param5), AT(Param6)},
                  problems);
    }
}

static void fillStagesAndItems(std::vector<CfgProblem>& problems) {
    {
        using Row = BarrierRow;
        const std::vector<Field<Row>> fields = {AT(Id),
                                                AT(Name),
                                                AT(BeChapter),
                                                AT(BarrierType),
                                                AT(Stamina),
                                                AT(ActorExp),
                                                AT(CardExp),
                                                AT(Money),
                                                AT(Diamond),
                                                AT(BarrierDayNum),
                                                AT(BarrierNum),
                                                AT(GroupNum),
                                                AT(ZoneCall),
                                                AT(MonsterGroup1),
                                                AT(MonsterGroup2),
                                                AT(MonsterGroup3),
                                                AT(MonsterInfo),
                                                AT(DropShow),
                                                AT(Depict),
                                                AT(FailureStamina),
                                                AT(DropProbability1),
                                                AT(DropProbability2),
                                                AT(DropProbability3),
                                                AT(DropProbability4),
                                                AT(DropProbability5),
                                                AT(DropCardGroup1),
                                                AT(DropCardGroup2),
                                                AT(DropCardGroup3),
                                                AT(DropCardGroup4),
                                                AT(DropCardGroup5),
                                                AT(FirstPerfectPastDrop),
                                                AT(AddedDrop),
                                                AT(AddedDropProbability),
                                                AT(BigBarrierSequence),
                                                AT(SmallBarrierNum)};
        fill<Row>(cfg_barrier, fields, problems);
        fill<Row>(cfg_elitebarrier, fields, problems, true);
    }
    {
        using Row = EquipmentRow;
        fill<Row>(cfg_equipment,
                  {AT(Id),
                   AT(Name),
                   AT(Desc),
                   AT(Type),
                   AT(Quality),
                   AT(ResourceId),
                   AT(MinLevel),
                   AT(Money),
                   AT(MaxHP),
                   AT(PhysicalAttack),
                   AT(SpellAttack),
                   AT(PhysicalDefense),
                   AT(SpellDefense),
                   AT(GrowMaxHP),
                   AT(GrowPhysicalAttack),
                   AT(GrowSpellAttack),
                   AT(GrowPhysicalDefense),
                   AT(GrowSpellDefense),
                   AT(AddiAttr1),
                   AT(Energy),
                   AT(StrAddLimit),
                   AT(Career)},
                  problems);
    }
    {
        using Row = LeechdomRow;
        fill<Row>(cfg_leechdom,
                  {AT(Id), AT(Name), AT(Desc), AT(Type), AT(UseType), AT(Quality), AT(Price), AT(ResourceId),
                   AT(TargetItemId), AT(GainGold), AT(GainCardExp), AT(GainActorExp), AT(GainStamina),
                   AT(LevelLimit), AT(PairItemId)},
                  problems);
    }
}
#undef AT

void fillRows(std::vector<CfgProblem>& problems) {
    [](auto&... tables) {
        (tables.clear(), ...);
    }(rowsById<HeroRow>, rowsById<HeroBasePropRow>, rowsById<HeroCrackRow>, rowsById<AssembleRow>,
      rowsById<MonsterRow>, rowsById<SkillRow>, rowsById<AnimationRow>, rowsById<BuffRow>,
      rowsById<EffectRow>, rowsById<BarrierRow>, rowsById<EquipmentRow>, rowsById<LeechdomRow>);
    fillHeroes(problems);
    fillSkills(problems);
    fillStagesAndItems(problems);
}

template <class Row>
const Row* findRow(int key) {
    auto place = rowsById<Row>.find(key);
    return place == rowsById<Row>.end() ? nullptr : &place->second;
}
template const HeroRow* findRow<HeroRow>(int);
template const HeroBasePropRow* findRow<HeroBasePropRow>(int);
template const HeroCrackRow* findRow<HeroCrackRow>(int);
template const AssembleRow* findRow<AssembleRow>(int);
template const MonsterRow* findRow<MonsterRow>(int);
template const SkillRow* findRow<SkillRow>(int);
template const AnimationRow* findRow<AnimationRow>(int);
template const BuffRow* findRow<BuffRow>(int);
template const EffectRow* findRow<EffectRow>(int);
template const BarrierRow* findRow<BarrierRow>(int);
template const EquipmentRow* findRow<EquipmentRow>(int);
template const LeechdomRow* findRow<LeechdomRow>(int);

const BarrierRow* findStage(int stageId) { return findRow<BarrierRow>(stageId); }
