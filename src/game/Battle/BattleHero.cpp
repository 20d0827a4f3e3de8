// A fighter's turn: the delay before its first skill, the order of its skills, casting, and the timing of
// hits. What a hit does is in BattleHeroHit.cpp.
#include "game/Battle/BattleHero.h"
#include "game/Battle/BattleHeroAI.h"
#include "game/Battle/BattleLog.h"
#include "game/Battle/BattleLogic.h"
#include "game/Battle/BuffPart.h"
#include "game/Battle/HeroController.h"
#include "game/Battle/SkillManager.h"
#include <algorithm>

namespace {
const HeroRow noHero{};
const HeroCrackRow noCrack{};
const AnimationRow noAnimation{};

const BuffPart::States disabling = [] {
    BuffPart::States states;
    for (int state = BuffEffectState_BuffXY; state <= BuffEffectState_BuffBY; ++state) states.set(state);
    return states;
}();

int valueAt(const std::vector<int>& list, int place, int fallback = 0) { // `place` counts from 1
    return place >= 1 && place <= static_cast<int>(list.size()) ? list[place - 1] : fallback;
}
// Returns the pause before a hit of the skill, in milliseconds. Hits without a value in the table row use the
// first hit's value.
double pauseBefore(const SkillRow& skill, int hit) {
    return valueAt(skill.IntervalAttack, hit, valueAt(skill.IntervalAttack, 1));
}
template <class Row>
const Row* orEmpty(const Row* row, const Row& none) {
    return row ? row : &none;
}
} // namespace

std::optional<BattleSkill> BattleHero_CreateSkill(double accelerate, int skillId) {
    if (accelerate < 0) {
        BattleLog_Once(LogLevel_Emphasis, "BattleHero_CreateSkill,战斗加速小于0！！");
        accelerate = 1;
    }
    const auto* row = findRow<SkillRow>(skillId);
    if (!row) {
        BattleLog_Once(LogLevel_Emphasis, "BattleHero_CreateSkill,skillConfig is  nil {}", skillId);
        return std::nullopt;
    }
    const auto* animation = Global_IsServer ? &noAnimation : findRow<AnimationRow>(row->Effect);
    if (!animation) // only logs the missing row: the battle must go on, as it does on the server
        BattleLog_Once(LogLevel_Emphasis, "BattleHero_CreateSkill,aniConfig is  nil {}", row->Effect);
    BattleSkill skill;
    skill.skillcfg = row;
    skill.animationcfg = orEmpty(animation, noAnimation);
    skill.curCountAttack = row->CountAttack;
    skill.curIntervalAttack = valueAt(row->IntervalAttack, 1);
    skill.curInertval = row->IntervalTime;
    skill.curCoolTime = row->CoolTime;
    skill.curAccumulate = row->AccumulateTime == 0 ? BattleLogic->frameRate : row->AccumulateTime;
    skill.curFlyTime = row->FlyTime;
    if (accelerate != 0) {
        const bool tooShort = row->IntervalTime < BATTLE_HERO_MININTERVAL ||
                              row->IntervalTime / accelerate < BATTLE_HERO_MININTERVAL;
        skill.curAccelerate = tooShort ? row->IntervalTime / BATTLE_HERO_MININTERVAL : accelerate;
    }
    return skill;
}

BattleHero::BattleHero(const CardPtr& heroCard)
    : card(heroCard), heroEntry(orEmpty(card->getHeroEntry(), noHero)),
      crackEntry(orEmpty(card->getHeroCrackEntry(), noCrack)), frameRate(BattleLogic->frameRate),
      beginAttack(crackEntry->BeginAtkTime), buffPart(card->buffPart()) {}

std::shared_ptr<BattleHero> BattleHero_Create(const CardPtr& card) {
    auto hero = std::make_shared<BattleHero>(card);
    tellView([&] { hero->model = BattleLogic->hooks->newHeroView(hero); });
    if (!hero->model) hero->model = std::make_shared<BattleHeroView>();
    BattleHeroAI_SetAI(*hero);
    return hero;
}

void BattleHero_ResetHero(BattleHero& hero) {
    if (hero.survivalState == HERO_SURVIVAL_STATE::Ghost) return; // dying: it must still cast its last skill
    hero.survivalState = HERO_SURVIVAL_STATE::Live;
    hero.curAccelerate = 1;
    hero.beginAttack = hero.crackEntry->BeginAtkTime;
    hero.curSkill.reset();
    hero.skillQueue.reset();
    hero.isCycling = false;
}

void BattleHero_ChangeCycleFun(BattleHero& hero) { hero.skillCycle->Init(hero.crackEntry->CycleSkill); }

void BattleHero::Handle() {
    if (timeState != TimeState::justSkill) {
        buffPart->update();
        if (survivalState == HERO_SURVIVAL_STATE::Dead) return; // a buff has killed the fighter
        Think();
    }
    isCycling ? CycleSkill() : AddSkill();
    hitStopTime = hitStopTime <= 0 ? 0 : hitStopTime - BattleLogic->frameRate;
    UseSkill();
}

void BattleHero::Think() {
    if (skillQueue && !skillQueue->replaceable) return;
    for (std::size_t i = 0; i < thinkFuncs.size(); ++i)
        if (thinkFuncs[i].func(*this, i)) return;
}

std::optional<BattleSkill> BattleHero::nextSkill() {
    const auto id = skillCycle->GetObject();
    return id ? BattleHero_CreateSkill(curAccelerate, *id) : std::nullopt;
}

void BattleHero::AddSkill() {
    if (beginAttack > 0) {
        if (CheckState(CheckState::Cycle) != CycleState::Stop) beginAttack -= stepLength();
        return;
    }
    if (hitStopTime > 0) { // the fighter was just hit: its first skill waits for the end of the recoil
        beginAttack = hitStopTime;
        return;
    }
    skillCycle.emplace();
    if (std::ranges::all_of(crackEntry->FirstSkillId, [](int id) { return id == 0; }))
        BattleHero_ChangeCycleFun(*this);
    else {
        skillCycle->Init(crackEntry->FirstSkillId);
        skillCycle->SetCycle(false);
        skillCycle->SetOwner(this);
        skillCycle->SetMaxCallBack(BattleHero_ChangeCycleFun);
    }
    // Casts the first skill, or queues it if the fighter has already cast another one, such as its ultimate.
    (curSkill ? skillQueue : curSkill) = nextSkill();
    isCycling = true;
    beginAttack -= stepLength();
}

void BattleHero::CycleSkill() {
    if (skillQueue) return;
    const int state = CheckState(CheckState::Cycle);
    if (state == CycleState::Stop) return;
    if (curSkill && curSkill->curInertval >= 0) {
        curSkill->curInertval -= stepLength();
        return;
    }
    if (hitStopTime > 0) return;
    if (state == CycleState::GeneralAttack) {
        // A silenced fighter uses its basic attack in place of the next skill, which GetObject() skips.
        skillCycle->GetObject();
        skillQueue = BattleHero_CreateSkill(curAccelerate, valueAt(heroEntry->SkillGiftId, 1));
    } else if (BattleLogic->battleType != BATTLE_TYPE::Area && !isOwnSide() && IsMaxAnger() &&
               CheckUltimateSkillId()) {
        if (AddUltimateSkill()) setAnger(0);
    } else
        skillQueue = nextSkill();
}

bool BattleHero::isOwnSide() const { return HeroController->CardIndex.isOwn(getPos()); }

bool BattleHero::pausesOthers(const BattleSkill& skill) const {
    return skill.skillcfg->isUltimate() && (isOwnSide() || BattleLogic->battleType == BATTLE_TYPE::Area);
}

void BattleHero::UseSkill() {
    if (!curSkill) return;
    BattleSkill& skill = *curSkill;
    if (!skill.isStart) {
        Choose();
        if (CheckState(CheckState::Attack) == AttackState::Change)
            tellView([&] { model->NeedToFacing(*hitTarget, *skill.animationcfg); });
        tellView([&] {
            model->ActionStateChange(HERO_ACTION_STATE::Atk, {.skillAction = skill.skillcfg->SkillAction});
        });
        skill.isStart = true;
        if (pausesOthers(skill)) {
            starTime();
            timeState = TimeState::skill;
            HeroController_StopTimeWithOutPos(getPos());
        }
    }
    if (skill.curAccumulate > 0)
        skill.curAccumulate -= stepLength();
    else {
        if (!skill.isChoose) {
            if (pausesOthers(skill)) {
                timeState = TimeState::pause;
                stopTime();
                HeroController_StarTimeWithOutPos();
            }
            skill.isChoose = true;
        }
        Attack();
    }
    if (skillQueue && skill.isOver) {
        curSkill = skillQueue;
        skillQueue.reset();
    }
}

void BattleHero::Choose() {
    const BattleSkill& skill = *curSkill;
    const int ownSlot = getPos();
    const bool charmed = CheckState(CheckState::Attack) == AttackState::Change;
    const int actingSlot = !charmed ? ownSlot : isOwnSide() ? ownSlot + 9 : ownSlot - 9;
    hitTarget = SkillManager_SelectTarget({actingSlot, ownSlot, skill.skillcfg->Id});
    hitTarget->skillCfg = skill.skillcfg;
    hitTarget->srcIdxReal = ownSlot;
    if (!hitTarget->dst || hitTarget->dst->empty()) {
        // SkillOver() does nothing before isStart is set, so the skill runs through all its hits without
        // targets. Don't correct that, or battles would end differently than on the game server.
        SkillOver();
        if (!hitTarget->dst) tellView([&] { model->StopAnimation(); });
        return;
    }
    std::ranges::stable_sort(*hitTarget->dst, {}, &TargetEntry::dstIdx);
    const double hits = std::max(1, skill.skillcfg->CountAttack);
    for (TargetEntry& target : *hitTarget->dst) target.damage = std::trunc(target.damage / hits);
    if (skill.animationcfg->HurtNum == 0 && skill.curCountAttack == skill.skillcfg->CountAttack)
        tellView([&] { model->HitTargetAnimation(); });
}

void BattleHero::Attack() {
    BattleSkill& skill = *curSkill;
    if (skill.curCountAttack <= 0) return;
    const int hit = skill.skillcfg->CountAttack - skill.curCountAttack + 1;
    if (skill.curIntervalAttack < pauseBefore(*skill.skillcfg, hit)) {
        skill.curIntervalAttack += stepLength();
        return;
    }
    if (skill.curFlyTime > 0) { // the flight of the projectile delays only the first hit
        skill.curFlyTime -= stepLength();
        return;
    }
    if (hit == 1 && !skill.isSpecialOver)
        if (const auto special = BattleHeroAI_CheckSpecialFunc(skill.skillcfg->Id)) {
            skill.isSpecialOver = true;
            special(*this);
        }
    if (!landHit(hit)) return;

    tellView([&] { model->Shake(); });
    if (skill.animationcfg->soundNum == 1) tellView([&] { model->PlaySound(skill.animationcfg->soundName); });
    if (skill.animationcfg->HurtNum == 1) tellView([&] { model->HitTargetAnimation(); });
    if (hit == 1 && skill.skillcfg->Id >= 1 && skill.skillcfg->Id < 2000) {
        const bool gainsExtra = isOwnSide() && BattleLogic->battleType != BATTLE_TYPE::Area;
        addAnger(BattleLogic->config.AttackPower + (gainsExtra ? HeroController->extraPower : 0));
    }
    skill.curCountAttack = skill.willStop ? 0 : skill.curCountAttack - 1;
    skill.curIntervalAttack = 0;
    if (skill.curCountAttack > 0) return;
    SkillOver();
    if (survivalState != HERO_SURVIVAL_STATE::Ghost) return;
    if (getCurHp() <= 0)
        Dead();
    else
        survivalState = HERO_SURVIVAL_STATE::Live;
}

bool BattleHero::landHit(int hit) {
    if (!hitTarget->dst || hitTarget->dst->empty()) return true;
    auto& targets = *hitTarget->dst;
    // Each hit of a chain skill strikes another target. If no target is left for a hit, the skill keeps
    // waiting until something interrupts it, such as a stun or the end of the wave.
    if (curSkill->skillcfg->isChain()) {
        if (hit > static_cast<int>(targets.size())) return false;
        strike(targets[hit - 1], hit);
        return true;
    }
    const bool lastOfMany = curSkill->curCountAttack == 1 && curSkill->skillcfg->CountAttack > 1;
    for (TargetEntry& target : targets) {
        BattleHero* struck = strike(target, hit);
        if (struck && lastOfMany && target.flag != EAttackResultType_Hedge && target.damage < 0 &&
            target.totalDamage != 0)
            tellView([&] { struck->model->ShowTotalDamage(target.totalDamage); });
    }
    return true;
}

BattleHero* BattleHero::strike(TargetEntry& target, int hit) {
    BattleHero* hero = HeroController_Get(target.dstIdx);
    if (!hero) return nullptr;
    const auto& row = *curSkill->animationcfg;
    hero->Hit(*hitTarget, target,
              {.hittype = valueAt(row.HitAction, hit), .hittime = valueAt(row.FrameTime, hit)},
              valueAt(curSkill->skillcfg->HitDelay, hit));
    return hero;
}

void BattleHero::SkillOver() {
    if (curSkill && curSkill->isStart) curSkill->isOver = true;
}

void BattleHero::StopAttack() {
    if (!curSkill || curSkill->curCountAttack <= 0) return;
    BattleSkill& skill = *curSkill;
    const int hit = skill.skillcfg->CountAttack - skill.curCountAttack + 1;
    if (skill.curAccumulate > 0 || skill.curIntervalAttack < pauseBefore(*skill.skillcfg, hit))
        skill.curCountAttack = 0;
    else if (skill.curCountAttack > 1)
        skill.willStop = true; // the next hit still lands, because it is already due
}

void BattleHero::replaceSkill(const BattleSkill& skill) {
    curSkill = skill;
    if (beginAttack > 0)
        beginAttack = skill.skillcfg->IntervalTime;
    else if (skillQueue) {
        skillQueue.reset();
        if (skillCycle) skillCycle->SubIndex();
    }
}

bool BattleHero::AddMySkill(const BattleSkill& leaderSkill) {
    if (CheckState(CheckState::Attack) == AttackState::Stop ||
        CheckState(CheckState::Cycle) == CycleState::GeneralAttack)
        return false;
    auto skill = BattleHero_CreateSkill(curAccelerate, leaderSkill.skillcfg->Id);
    if (!skill) return false;
    tellView([&] { model->StopAnimation(); });
    skill->replaceable = false;
    replaceSkill(*skill);
    return true;
}

bool BattleHero::AddUltimateSkill() {
    if (CheckState(CheckState::Attack) == AttackState::Stop ||
        CheckState(CheckState::Cycle) == CycleState::GeneralAttack)
        return false;
    const int openingSkill = valueAt(crackEntry->FirstSkillId, 1);
    if (beginAttack == 0 && openingSkill >= 3000 && openingSkill < 4000)
        return false; // the fighter must cast its opening aura first
    if (!IsMaxAnger()) return false;
    const auto skill = BattleHero_CreateSkill(curAccelerate, getUltimateSkillId());
    if (!skill) return false;
    tellView([&] { model->StopAnimation(); });
    tellView([&] { model->resetPos(); });
    replaceSkill(*skill);
    return true;
}

bool BattleHero::CheckUltimateSkillId() const {
    return getPos() != HeroController->protagonistHeroIdx && heroEntry->energy == 1 &&
           !(getPos() == HeroController->enemyHeroIdx && BattleLogic->battleType == BATTLE_TYPE::Area);
}

int BattleHero::getUltimateSkillId() const { return valueAt(heroEntry->SkillGiftId, 2); }

void BattleHero::AddSkill2Queue(const BattleSkill& skill) {
    if (skillQueue && skillCycle) skillCycle->SubIndex();
    skillQueue = skill;
}

int BattleHero::CheckState(CheckState::Kind question) const {
    const auto hasState = [this](int state) { return buffPart->isExistBuffEffectState(state); };
    if (question == CheckState::Hit) {
        const bool cannotFlinch = hasState(BuffEffectState_BuffSH) || hasState(BuffEffectState_BuffBF) ||
                                  hasState(BuffEffectState_BuffFK);
        return cannotFlinch ? HitState::Stop : HitState::Normal;
    }
    const bool disabled = buffPart->carriesAny(disabling);
    if (question == CheckState::Cycle) {
        if (disabled) return CycleState::Stop;
        return hasState(BuffEffectState_BuffJM) ? CycleState::GeneralAttack : CycleState::Normal;
    }
    if (disabled) return AttackState::Stop;
    return hasState(BuffType_BuffStatusMH) ? AttackState::Change : AttackState::Normal;
}

void BattleHero::SetAccelerate(double factor) {
    if (factor < 0) {
        BattleLog_Once(LogLevel_Emphasis, "BattleHero:SetAccelerate,战斗加速小于0！！");
        return;
    }
    curAccelerate = factor;
    tellView([&] { model->setTimeScale(factor); });
    if (getPos() != HeroController->protagonistHeroIdx) return;
    for (auto& skill : HeroController->mySkillInfos) {
        if (!skill) continue;
        const double interval = skill->skillcfg->IntervalTime;
        if (factor == 0)
            skill->curAccelerate = 0;
        else if (interval / factor < BATTLE_HERO_MININTERVAL)
            skill->curAccelerate = interval / BATTLE_HERO_MININTERVAL;
    }
}

void BattleHero::resetFrameRate() { frameRate = BattleLogic->frameRate; }

void BattleHero::StopForOrigin() {
    if (curSkill && curSkill->animationcfg->ActionPosition == 0) tellView([&] { model->StopAnimation(); });
}
