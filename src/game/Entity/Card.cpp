#include "game/Entity/Card.h"
#include "core/Log.h"
#include "game/Battle/BattleLogic.h"
#include "game/Battle/BuffPart.h"
#include "game/Battle/Effect.h"
#include "game/Battle/HeroController.h"
#include "game/Entity/Equip.h"
#include "game/Entity/SkillPart.h"
#include "game/Scp/Scp.h"
#include <algorithm>
#include <cmath>

namespace {
constexpr int StatCount = 9; // the computed stats, Card_MaxHP to Card_Tough

constexpr CardAttrField fields[] = {{"id", Card_Id},
                                    {"starLevel", Card_StarLevel},
                                    {"level", Card_Level},
                                    {"advance", Card_AdvanceLevel},
                                    {"curHp", Card_CurHP},
                                    {"maxHp", Card_MaxHP},
                                    {"attack", Card_Attack},
                                    {"superAttack", Card_SuperAttack},
                                    {"defend", Card_Defend},
                                    {"superDefend", Card_SuperDefend},
                                    {"present", Card_Present},
                                    {"hedge", Card_Hedge},
                                    {"fatal", Card_Fatal},
                                    {"tough", Card_Tough},
                                    {"cure", Card_Cure},
                                    {"maxHp_b", Card_MaxHP_B},
                                    {"attack_b", Card_Attack_B},
                                    {"superAttack_b", Card_SuperAttack_B},
                                    {"defend_b", Card_Defend_B},
                                    {"superDefend_b", Card_SuperDefend_B},
                                    {"present_b", Card_Present_B},
                                    {"hedge_b", Card_Hedge_B},
                                    {"fatal_b", Card_Fatal_B},
                                    {"tough_b", Card_Tough_B},
                                    {"cure_b", Card_Cure_B},
                                    {"maxHp_v", Card_MaxHP_Plus_V},
                                    {"attack_v", Card_Attack_Plus_V},
                                    {"superAttack_v", Card_SuperAttack_Plus_V},
                                    {"defend_v", Card_Defend_Plus_V},
                                    {"superDefend_v", Card_SuperDefend_Plus_V},
                                    {"present_v", Card_Present_Plus_V},
                                    {"hedge_v", Card_Hedge_Plus_V},
                                    {"fatal_v", Card_Fatal_Plus_V},
                                    {"tough_v", Card_Tough_Plus_V},
                                    {"maxHp_p", Card_MaxHP_Plus_P},
                                    {"attack_p", Card_Attack_Plus_P},
                                    {"superAttack_p", Card_SuperAttack_Plus_P},
                                    {"defend_p", Card_Defend_Plus_P},
                                    {"superDefend_p", Card_SuperDefend_Plus_P},
                                    {"present_p", Card_Present_Plus_P},
                                    {"hedge_p", Card_Hedge_Plus_P},
                                    {"fatal_p", Card_Fatal_Plus_P},
                                    {"tough_p", Card_Tough_Plus_P},
                                    {"skill1lv", Card_Skill1},
                                    {"skill2lv", Card_Skill2},
                                    {"skill3lv", Card_Skill3},
                                    {"skill4lv", Card_Skill4},
                                    {"skill5lv", Card_Skill5},
                                    {"skill6lv", Card_Skill6}};
static_assert(std::size(fields) == 49);
} // namespace

std::span<const CardAttrField> cardAttrFields() { return fields; }

Card::Record Card::readRecord(CLgcIBuff& reader) {
    Record record;
    const CLgcBitSet present = reader.inputLgcBitSet();
    reader.inputInt(); // length of the attributes, unused
    for (int attr = 0; attr < Card_AttrCount && !reader.failed(); ++attr)
        if (present.at(attr))
            record.values.emplace_back(attr, attr == Entity_Uid ? reader.inputInt64() : reader.inputInt());
    return record;
}

void Card::updateAttrs(const Record& record) {
    for (const auto& [attr, value] : record.values)
        if (attr == Entity_Uid)
            setInt64(attr, value);
        else
            setInt(attr, value);
}

void Card::start(int flag, const std::shared_ptr<Entity>& player) {
    init();
    for (int attr = 0; attr < Card_AttrCount; ++attr) setInt(attr, 0);
    makePart<BuffPart>();
    makePart<SkillPart>();
    mTypeId = Type_Card;
    mPlayer = player;
    mPos = 0;
    mFlag = flag;
    mBattleDamage = 0;
}

void Card::initForRecord(const Record& record, const std::shared_ptr<Entity>& player) {
    start(CardType_Actor, player);
    updateAttrs(record);
    calc();
}

void Card::initForMonster(int monsterId, const std::shared_ptr<Entity>& player) {
    start(CardType_Monster, player);
    setInt(Card_Id, monsterId);
    calc();
}

void Card::InitForAttrs(const CardAttrs& table) {
    start(CardType_Dummy, nullptr);
    mPos = table.pos;
    for (const auto& field : fields) {
        setInt(field.attr, table[field.attr]);
        if (field.attr == Card_Id)
            if (const auto* hero = getHeroEntry()) setInt(Card_Vocation, hero->Vocation);
    }
    setSkillLevel();
}

CardAttrs Card::getAttrs() const {
    CardAttrs table;
    table.pos = mPos;
    table.isMonster = mFlag;
    for (const auto& field : fields) table[field.attr] = getInt(field.attr);
    return table;
}

BuffPart* Card::buffPart() const { return static_cast<BuffPart*>(getPart(EntityPartType_Buff)); }
SkillPart* Card::skillPart() const { return static_cast<SkillPart*>(getPart(EntityPartType_Skill)); }
BattleHero* Card::getBattleHero() const { return HeroController_Get(mPos); }

const HeroRow* Card::getHeroEntry() const {
    if (!isMonsterCard()) return findRow<HeroRow>(getId());
    const auto* monster = findRow<MonsterRow>(getId());
    return monster ? findRow<HeroRow>(monster->HeroId) : nullptr;
}

const HeroCrackRow* Card::getHeroCrackEntry() const {
    if (isMonsterCard()) {
        const auto* monster = findRow<MonsterRow>(getId());
        return monster ? findRow<HeroCrackRow>(monster->HeroCrackId) : nullptr;
    }
    const auto* hero = getHeroEntry();
    const auto advanceLevel = static_cast<std::size_t>(getInt(Card_AdvanceLevel));
    return hero && advanceLevel < hero->HeroCrackId.size()
               ? findRow<HeroCrackRow>(hero->HeroCrackId[advanceLevel])
               : nullptr;
}

void Card::setCurHp(double hp) {
    setInt(Card_CurHP, static_cast<std::int64_t>(std::min<double>(hp, getMaxHp())));
}

int Card::addHp(double delta, Card* source) {
    const int max = getMaxHp(), before = getCurHp();
    double hp = before + delta;
    if (hp < 0) {
        hp = 0;
        delta = -before;
    }
    setInt(Card_CurHP, static_cast<std::int64_t>(std::min<double>(hp, max)));
    if (source && delta < 0) source->addBattleDamage(delta);
    return getCurHp();
}

void Card::addBattleDamage(double amount) { mBattleDamage += static_cast<std::int64_t>(std::abs(amount)); }

void Card::setSkillLevel() {
    mSkillLevels.clear();
    const auto* hero = getHeroEntry();
    if (!hero) return;
    const std::size_t count = std::min<std::size_t>(hero->SkillGiftId.size(), 7);
    for (std::size_t i = 0; i < count; ++i)
        mSkillLevels.emplace_back(hero->SkillGiftId[i],
                                  i == 0 ? 1 : getInt(Card_Skill1 + static_cast<int>(i) - 1));
}

std::optional<int> Card::getSkillLevel(int skillId) const {
    // If the hero has the same skill in two slots, the later slot counts.
    const auto found = std::find_if(mSkillLevels.rbegin(), mSkillLevels.rend(),
                                    [&](const auto& skill) { return skill.first == skillId; });
    if (found == mSkillLevels.rend()) return std::nullopt;
    return found->second;
}

int Card::getSkillLevel4Id(int skillId) const {
    const auto level = getSkillLevel(skillId);
    if (!level) return 0;
    return isMonsterCard() ? getInt(Card_Level) : *level;
}

void Card::onIntAttrChanged(int id, std::int64_t before, std::int64_t after) {
    if (id == Card_CurHP)
        tellView([&] {
            BattleLogic->hooks->onHpChanged(mPos, static_cast<int>(after - before), static_cast<int>(after));
        });
    else if (id == Card_AdvanceLevel || (id == Card_Level && before != 0 && before < after))
        calc();
}

void Card::calc() {
    beginCalc();
    endCalc();
}

void Card::beginCalc() {
    buffPart()->removeBuffByType(BuffType_Passive);
    calcBaseProp();
    calcPlusProp();
}

void Card::endCalc() {
    calcForPercent();
    calcFightPower();
    setSkillLevel();
}

void Card::calcBaseProp() {
    std::array<std::int64_t, StatCount> base{};
    if (isMonsterCard()) {
        if (const auto* row = findRow<MonsterRow>(getId())) {
            setInt(Card_Level, row->Level);
            base = {row->Hp,      row->Attack, row->SuperAttack, row->Defend, row->SuperDefend,
                    row->Present, row->Hedge,  row->Fatal,       row->Tough};
        } else
            Log_PrintError("Card: no monster row", getId());
    } else {
        const auto* hero = getHeroEntry();
        const auto* prop = findRow<HeroBasePropRow>(getInt(Card_Level));
        const auto star = static_cast<std::size_t>(getInt(Card_StarLevel) - 1);
        const auto advanceLevel = static_cast<std::size_t>(getInt(Card_AdvanceLevel));
        if (hero && prop && star < hero->HpK.size() && advanceLevel < hero->HeroCrackId.size()) {
            const auto valueForStar = [star](const std::vector<int>& list) {
                return star < list.size() ? list[star] : 0;
            };
            // Keep the order of the multiplications, or the stats would differ from those on the game server:
            // (0.01 * 29) * 100 is 28.999... and gives 28, but 0.01 * (29 * 100) would give 29.
            const auto scaled = [&](const std::vector<int>& factors, int value) {
                return static_cast<std::int64_t>(std::floor((0.01 * valueForStar(factors)) * value));
            };
            base = {scaled(hero->HpK, prop->Hp),
                    scaled(hero->AttackK, prop->Attack),
                    scaled(hero->SuperAttackK, prop->SuperAttack),
                    scaled(hero->DefendK, prop->Defend),
                    scaled(hero->SuperDefendK, prop->SuperDefend),
                    valueForStar(hero->Present),
                    valueForStar(hero->Hedge),
                    valueForStar(hero->Fatal),
                    valueForStar(hero->Tough)};
        } else if (getId() != 0)
            Log_PrintError("Card: hero, star, level or advance level without a row", getId(),
                           getInt(Card_StarLevel), getInt(Card_Level), getInt(Card_AdvanceLevel));
    }
    for (int i = 0; i < StatCount; ++i) setInt(Card_MaxHP_B + i, base[i]);
}

void Card::wearEquipment() {
    if (!Equip.worn) return;
    const auto* hero = getHeroEntry();
    const std::vector<int> sets = hero ? hero->ConnectId : std::vector<int>();
    std::int64_t hp = 0, phyAttack = 0, spellAttack = 0, phyDefense = 0, spellDefense = 0;
    for (const EquipRecord* piece : Equip.worn(getGuid())) {
        if (const auto attr = Equip_GetAttr(*piece)) {
            hp += attr->Hp;
            phyAttack += attr->phyAttack;
            spellAttack += attr->spellAttack;
            phyDefense += attr->phyDefense;
            spellDefense += attr->spellDefense;
        }
        for (const auto& extra : piece->attrs)
            EffectSimpleAttrChange::onEquip(*this, static_cast<int>(extra.index));
        // The effects of an equipment set apply once for every worn piece that belongs to the set.
        for (int id : sets) {
            const auto* set = findRow<AssembleRow>(id);
            if (!set || std::ranges::count(set->AssembleReq, piece->resId) == 0) continue;
            for (int effect : set->EffectList) EffectSimpleAttrChange::onEquip(*this, effect);
        }
    }
    updateInt(Card_MaxHP_Plus_V, std::max<std::int64_t>(hp, 0));
    updateInt(Card_Attack_Plus_V, std::max<std::int64_t>(phyAttack, 0));
    updateInt(Card_SuperAttack_Plus_V, std::max<std::int64_t>(spellAttack, 0));
    updateInt(Card_Defend_Plus_V, std::max<std::int64_t>(phyDefense, 0));
    updateInt(Card_SuperDefend_Plus_V, std::max<std::int64_t>(spellDefense, 0));
}

void Card::calcPlusProp() {
    if (mFlag != CardType_Actor) return;
    for (int i = 0; i < StatCount; ++i) {
        setInt(Card_MaxHP_Plus_V + i, 0);
        setInt(Card_MaxHP_Plus_P + i, 0);
    }
    wearEquipment();
    const std::int64_t rowId = std::int64_t{getId()} * 100 + getInt(Card_AdvanceLevel) + 1;
    const auto* row = findRow<HeroCrackRow>(static_cast<int>(rowId));
    if (!row) return;
    for (int effect : row->CurEffect) EffectSimpleAttrChange::onEquip(*this, effect);
    const std::vector<int>* seals[] = {&row->SealEffect1, &row->SealEffect2, &row->SealEffect3,
                                       &row->SealEffect4, &row->SealEffect5};
    for (int i = 0; i < 5; ++i) {
        if (seals[i]->empty()) return;
        if (getInt(Card_Seal1 + i) != 1) continue;
        for (int effect : *seals[i]) EffectSimpleAttrChange::onEquip(*this, effect);
    }
}

void Card::calcForPercent() {
    for (int i = 0; i < StatCount; ++i) {
        const int base = getInt(Card_MaxHP_B + i), bonusRate = getInt(Card_MaxHP_Plus_P + i);
        std::int64_t total = std::int64_t{base} + getInt(Card_MaxHP_Plus_V + i);
        if (bonusRate != 0) total += static_cast<std::int64_t>(std::floor(double(base) * bonusRate * 0.0001));
        setInt(Card_MaxHP + i, total);
    }
}

void Card::calcFightPower() {
    const double strength = double(getInt(Card_Attack)) + getInt(Card_SuperAttack) + getInt(Card_Defend) +
                            getInt(Card_SuperDefend);
    setInt(Card_Power, static_cast<std::int64_t>(std::floor(strength / 5 + getInt(Card_MaxHP) / 20.0 +
                                                            getInt(Card_Present) + getInt(Card_Hedge) +
                                                            getInt(Card_Fatal) + getInt(Card_Tough))));
}
