#include "game/Battle/HeroController.h"
#include "game/Battle/BattleLogic.h"
#include <algorithm>

static HeroControllerState mainController;
constinit thread_local HeroControllerState* currentHeroController = &mainController;

namespace {
using State = HeroControllerState;
constexpr auto CardIndex = State::CardIndex;

// Calls `visit` for each fighter on the given slots, in ascending order. If the call removes a fighter from
// the field, he stays in memory until the next step.
template <class Visit>
void eachHero(SlotRange slots, Visit visit) {
    for (int slot = slots.Begin; slot <= slots.End; ++slot)
        if (BattleHero* hero = HeroController_Get(slot)) visit(*hero);
}
template <class Visit>
void eachHero(Visit visit) {
    eachHero({1, CardIndex.allMax}, visit);
}

bool isArena() { return BattleLogic->battleType == BATTLE_TYPE::Area; }

void HeroController_InitHeroByGroup(SlotRange side) {
    for (const auto& [slot, card] : HeroController->heroInfos) {
        if (slot < side.Begin || slot > side.End || HeroController_Get(slot)) continue;
        const auto hero = BattleHero_Create(card);
        HeroController->HeroBase[slot] = hero;
        hero->ShowAnger();
        if (hero->CheckUltimateSkillId()) HeroController->HeroBaseWithUltimateSkill.push_back(hero);
        if (hero->isOwnSide()) {
            ++HeroController->friendNum;
            ++HeroController->totalFriendNum;
        } else
            ++HeroController->enemyNum;
    }
}

CardMap cardsOn(SlotRange side) {
    CardMap cards;
    eachHero(side, [&](BattleHero& hero) { cards[hero.getPos()] = hero.card; });
    return cards;
}

std::optional<BattleSkill> leaderSkill(double accelerate, int id) {
    auto skill = id == 0 ? std::nullopt : BattleHero_CreateSkill(accelerate, id);
    if (skill) skill->anger = skill->skillcfg->Power;
    return skill;
}

void HeroController_InitMySkills(const std::array<int, 3>& ids,
                                 std::array<std::optional<BattleSkill>, State::skillNum>& skills) {
    for (std::size_t i = 0; i < skills.size(); ++i) {
        skills[i] = leaderSkill(1, ids[i]);
        if (skills[i]) skills[i]->curInertval = skills[i]->curCoolTime = 0; // the skill is ready at once
    }
}

void HeroController_CheckExtraPower() {
    const auto level = HeroController->playerLevel ? HeroController->playerLevel() : std::nullopt;
    HeroController->extraPower = !isArena() && level && *level <= BattleLogic->config.ExtraPower ? 10 : 0;
}

// Delays first attacks, so that several copies of the same hero don't attack at the same time: the enemy's
// copies start one after another, and after those of the own side.
void HeroController_CheckBeginAttack() {
    if (!isArena())
        eachHero(CardIndex.enemy, [](BattleHero& hero) {
            int sameHeroCount = 0;
            eachHero({CardIndex.enemy.Begin, hero.getPos() - 1}, [&](const BattleHero& other) {
                if (other.heroEntry->Id == hero.heroEntry->Id) ++sameHeroCount;
            });
            hero.beginAttack += 500 * sameHeroCount;
        });
    eachHero(CardIndex.self, [](const BattleHero& own) {
        eachHero(CardIndex.enemy, [&](BattleHero& enemy) {
            if (enemy.heroEntry->Id == own.heroEntry->Id) enemy.beginAttack += 1000;
        });
    });
    bool allWait = true;
    eachHero([&](const BattleHero& hero) { allWait = allWait && hero.beginAttack >= 2000; });
    if (allWait) eachHero([](BattleHero& hero) { hero.beginAttack -= 2000; });
}

// Handles the skills of one side's leading hero in a step of the battle: counts the cooldowns down, and casts
// a skill that is ready.
void leaderTurn(BattleHero& hero, double& cool,
                std::array<std::optional<BattleSkill>, State::skillNum>& skills) {
    if (cool > 0) cool -= Battle_FrameRate;
    for (std::size_t i = 0; i < skills.size(); ++i) {
        if (!skills[i]) continue;
        const bool isReady = skills[i]->curInertval <= 0 && skills[i]->curCoolTime <= 0 && cool <= 0;
        const bool hasCast = isReady && hero.getAnger() >= skills[i]->anger && HeroController->mySkillAuto &&
                             HeroController_AddMySkill(&hero, static_cast<int>(i) + 1, false);
        // A cast never restarts the timers in enemySkillInfos, see HeroController_AddMySkill(): they run on.
        if (hasCast && &skills == &HeroController->mySkillInfos)
            continue; // the cast has restarted this skill's timers; they run from the next step on
        skills[i]->curInertval -= hero.frameRate * skills[i]->curAccelerate;
        skills[i]->curCoolTime -= hero.frameRate;
    }
}

void HeroController_MySkill() {
    const auto clockRuns = [] { return BattleLogic->battleTimeFrameRate != 0; };
    if (auto* hero = HeroController_GetProtagonistHero(); hero && clockRuns()) {
        leaderTurn(*hero, HeroController->myskillcool, HeroController->mySkillInfos);
        HeroController_RefreshMySkills();
    }
    if (auto* hero = isArena() ? HeroController_GetEnemyHero() : nullptr; hero && clockRuns())
        leaderTurn(*hero, HeroController->enemyskillcool, HeroController->enemySkillInfos);
    for (const int maxAnger = BattleLogic->config.MaxPower;
         const auto& hero : HeroController->HeroBaseWithUltimateSkill)
        if (hero->getAnger() >= maxAnger && (hero->isOwnSide() ? HeroController->mySkillAuto : isArena()))
            HeroController_AddHeroSkill(hero->getPos(), false);
}

void HeroController_DeadHandle() {
    auto& pending = HeroController->HeroDeadAnger;
    for (std::size_t i = pending.size(); i-- > 0;) {
        pending[i].time -= BattleLogic->frameRate;
        BattleHero* hero = HeroController_Get(pending[i].slot);
        if (!hero || pending[i].time > 0) continue;
        hero->addAnger(BattleLogic->config.DeadPower);
        hero->ShowText(ShowTextType::NIAO);
        pending.erase(pending.begin() + static_cast<std::ptrdiff_t>(i));
    }
}
} // namespace

void HeroController_SetStarIndex(int order) {
    if (order == 1) HeroController->starIndex = {CardIndex.self, CardIndex.enemy};
    if (order == 2) HeroController->starIndex = {CardIndex.enemy, CardIndex.self};
}
void HeroController_SetWalkType(int type) { HeroController->WalkType = type; }
void HeroController_AutoMySkill(bool on) { HeroController->mySkillAuto = on; }
bool HeroController_GetAutoMySkill() { return HeroController->mySkillAuto; }
void HeroController_SetSkillAutoState(bool on) { HeroController->skillAutoState = on; }
bool HeroController_GetSkillAutoState() { return HeroController->skillAutoState; }

void HeroController_Init() {
    auto& state = *HeroController;
    state.HeroBase = {};
    state.removedHeroes.clear();
    state.HeroBaseWithUltimateSkill.clear();
    state.HeroDeadAnger.clear();
    state.mySkillInfos = {};
    state.enemySkillInfos = {};
    state.myBattleCard.clear();
    state.allEnemyBattleCard.clear();
    state.friendNum = state.enemyNum = state.totalFriendNum = state.skiilNum = 0;
    state.myskillcool = state.enemyskillcool = 0;
}

void HeroController_Reset() { HeroController->enemyNum = HeroController->skiilNum = 0; }

void HeroController_DataInit(CardMap cards, const std::array<int, 3>& ownSkills,
                             const std::array<int, 3>& enemySkills) {
    HeroController->heroInfos = std::move(cards);
    HeroController->mySkillIds = ownSkills;
    HeroController->enemySkillIds = enemySkills;
    HeroController_InitMySkills(ownSkills, HeroController->mySkillInfos);
    HeroController_InitMySkills(enemySkills, HeroController->enemySkillInfos);
    HeroController_InitHeroByGroup(CardIndex.self);
    HeroController_InitHeroByGroup(CardIndex.enemy);
    HeroController->myBattleCard = cardsOn(CardIndex.self);
    HeroController->allEnemyBattleCard.push_back(cardsOn(CardIndex.enemy));
    HeroController_CheckExtraPower();
    HeroController_CheckBeginAttack();
}

void HeroController_DataReset(CardMap cards) {
    HeroController->heroInfos = std::move(cards);
    eachHero(CardIndex.self, [](BattleHero& hero) {
        BattleHero_ResetHero(hero);
        if (hero.CheckUltimateSkillId())
            HeroController->HeroBaseWithUltimateSkill.push_back(hero.shared_from_this());
    });
    HeroController_InitHeroByGroup(CardIndex.enemy);
    HeroController->allEnemyBattleCard.push_back(cardsOn(CardIndex.enemy));
    HeroController_CheckBeginAttack();
}

BattleHero* HeroController_Get(int slot) {
    return slot >= 1 && slot <= CardIndex.allMax ? HeroController->HeroBase[slot].get() : nullptr;
}
BattleHero* HeroController_GetProtagonistHero() {
    return HeroController_Get(HeroController->protagonistHeroIdx);
}
BattleHero* HeroController_GetEnemyHero() { return HeroController_Get(State::enemyHeroIdx); }
std::pair<int, int> HeroController_GetOnBattleNum() {
    return {HeroController->friendNum, HeroController->enemyNum};
}
int HeroController_GetDeadFriendNum() { return HeroController->totalFriendNum - HeroController->friendNum; }

void HeroController_Ready() {
    eachHero([](BattleHero& hero) { hero.WalkIn(); });
}
void HeroController_Stop() {
    eachHero([](BattleHero& hero) { hero.StopForOrigin(); });
}
void HeroController_Exit() {
    eachHero([](BattleHero& hero) { hero.WalkOut(); });
}

void HeroController_Combat() {
    HeroController->removedHeroes.clear();
    HeroController_MySkill();
    HeroController_DeadHandle();
    const auto& field = HeroController->HeroBase;
    for (const SlotRange side : HeroController->starIndex)
        for (int slot = side.Begin; slot <= side.End; ++slot) {
            BattleHero* hero = field[slot].get(); // also null if the fighter has died in this loop
            if (!hero || hero->timeState == TimeState::pause) continue;
            hero->Handle();
            // If a replay has used up its saved random numbers, the battle ends at once.
            if (BattleLogic->mainState == BATTLE_PROGRESS_STATE::AllOver) return;
        }
}

void HeroController_AddBarrierAnger(int battleType) {
    const auto& config = BattleLogic->config;
    const int anger = battleType == BATTLE_TYPE::Normal  ? config.NormalBarrierPower
                      : battleType == BATTLE_TYPE::Elite ? config.EliteBarrierPower
                                                         : 0;
    eachHero([anger](BattleHero& hero) { hero.addAnger(anger); });
}

void HeroController_RemoveAll() {
    eachHero([](BattleHero& hero) {
        tellView([&] { hero.model->stopAllTimers(); });
        HeroController_RemoveHero(hero.getPos());
    });
    if (BattleLogic->inStep) return; // the fighter whose turn it is must stay in memory
    HeroController->removedHeroes.clear();
    HeroController->HeroBaseWithUltimateSkill.clear();
}

bool HeroController_AddMySkill(BattleHero* caster, int button, bool force) {
    if (!caster || button < 1 || button > State::skillNum) return false;
    const bool isOwnLeader = HeroController_IsProtagonistHero(caster->getPos());
    const bool isEnemyLeader = caster->getPos() == State::enemyHeroIdx;
    if ((isOwnLeader && HeroController->myskillcool > 0) ||
        (isEnemyLeader && HeroController->enemyskillcool > 0))
        return false;
    // In an arena battle, the enemy's leading hero casts the skills of the own side's leading hero, because
    // this line doesn't distinguish them. The game server does the same, and every replay record relies on
    // it.
    auto& skill = HeroController->mySkillInfos[button - 1];
    if (!skill) return false;
    if (caster->curSkill && !caster->curSkill->replaceable && !force) return false;
    if (BattleLogic->battleType == BATTLE_TYPE::Show) { // resumes the battle, which the tutorial has paused
        HeroController_StarTimeWithOutPos();
        BattleLogic_SetTimeState(Battle_Time_State::Resume);
    }
    if (caster->timeState == TimeState::skill) HeroController_StarTimeWithOutPos();
    if (caster->getAnger() < skill->anger || !caster->AddMySkill(*skill)) return false;

    const int cost = skill->anger;
    skill = leaderSkill(caster->GetAccelerate(), HeroController->mySkillIds[button - 1]);
    caster->addAnger(-cost);
    caster->starTime();
    caster->timeState = TimeState::skill;
    if (isOwnLeader) {
        tellView([&] { BattleLogic->hooks->BattleScene_SetHeroAnger(caster->getAnger()); });
        HeroController->myskillcool = BattleLogic->config.SkillCoolTime;
    }
    if (isEnemyLeader) HeroController->enemyskillcool = BattleLogic->config.SkillCoolTime;
    return true;
}

void HeroController_AddHeroSkill(int slot, bool force) {
    BattleHero* hero = HeroController_Get(slot);
    if (!hero || (hero->curSkill && !hero->curSkill->isOver && !force) || !hero->IsMaxAnger()) return;
    if (hero->timeState == TimeState::skill) HeroController_StarTimeWithOutPos();
    if (!hero->AddUltimateSkill()) return;
    hero->setAnger(0);
    if ((force && hero->isOwnSide()) || isArena()) {
        hero->starTime();
        hero->timeState = TimeState::skill;
    }
}

void HeroController_RefreshMySkills() {
    BattleHero* hero = HeroController_GetProtagonistHero();
    if (Global_IsServer || !hero) return;
    const double sharedCooldown = HeroController->myskillcool;
    for (int button = 1; button <= State::skillNum; ++button) {
        const auto& skill = HeroController->mySkillInfos[button - 1];
        if (!skill) continue;
        const bool angerEnough = hero->getAnger() >= skill->skillcfg->Power;
        if (skill->curInertval <= 0 && skill->curCoolTime <= 0 && angerEnough && sharedCooldown <= 0 &&
            hero->CheckState(CheckState::Cycle) == CycleState::Normal) {
            tellView([&] { BattleLogic->hooks->BattleScene_SetMySkillGray(button, true); });
            if (BattleLogic->battleType == BATTLE_TYPE::Show && !BattleLogic->ShowFlag) {
                tellView([&] { BattleLogic->hooks->BattleScene_ShowSkillDialogue(button + 5); });
                BattleLogic->ShowFlag = true;
            }
            continue;
        }
        BattleViewHooks::SkillCool cooldown{skill->curCoolTime, double(skill->skillcfg->CoolTime),
                                            angerEnough};
        if (sharedCooldown > 0 && skill->curCoolTime <= 0) {
            cooldown.left = sharedCooldown;
            cooldown.total = BattleLogic->config.SkillCoolTime;
        }
        tellView([&] { BattleLogic->hooks->BattleScene_SetMySkillGray(button, false, &cooldown); });
    }
}

void HeroController_StopTimeWithOutPos(int exemptSlot, bool overlay) {
    ++HeroController->skiilNum;
    eachHero([exemptSlot](BattleHero& hero) {
        if (hero.getPos() == exemptSlot || hero.timeState == TimeState::skill) return;
        hero.stopTime();
        hero.timeState = TimeState::pause;
    });
    BattleLogic->battleTimeFrameRate = 0;
    BattleLogic->MaxStopTime = 0;
    tellView([&] { BattleLogic->hooks->BattleScene_StopTime(overlay); });
}

void HeroController_StarTimeWithOutPos() {
    if (--HeroController->skiilNum > 0) return;
    HeroController->skiilNum = 0;
    eachHero([](BattleHero& hero) {
        hero.starTime();
        hero.timeState = TimeState::resume;
    });
    BattleLogic->battleTimeFrameRate = Battle_FrameRate;
    tellView([&] { BattleLogic->hooks->BattleScene_StarTime(); });
    eachHero([](BattleHero& hero) { tellView([&] { hero.model->resetZOrder(); }); });
}

void HeroController_AddDeadAnger(int leaderSlot) {
    if (HeroController_Get(leaderSlot))
        HeroController->HeroDeadAnger.push_back({leaderSlot, double(BattleLogic->config.DeadPowerTime)});
}

void HeroController_RemoveHero(int slot) {
    if (!HeroController_Get(slot)) return;
    HeroController->removedHeroes.push_back(std::move(HeroController->HeroBase[slot]));
    --(CardIndex.isOwn(slot) ? HeroController->friendNum : HeroController->enemyNum);
    if (!HeroController_IsProtagonistHero(slot)) return;
    for (int button = 1; button <= State::skillNum; ++button)
        tellView([&] { BattleLogic->hooks->BattleScene_SetMySkillGray(button, false); });
}

void HeroController_SetProtagonistHero(int slot) { HeroController->protagonistHeroIdx = slot; }
bool HeroController_IsProtagonistHero(int slot) { return slot == HeroController->protagonistHeroIdx; }
void HeroController_SetExtraPower(int anger) { HeroController->extraPower = anger; }
int HeroController_GetExtraPower() { return HeroController->extraPower; }
void HeroController_SetHeroFrameRate(double step) {
    eachHero([step](BattleHero& hero) { hero.setFrameRate(step); });
}
void HeroController_SetLeftHeroDeadState() {
    eachHero([](BattleHero& hero) {
        hero.card->setAnger(0);
        hero.card->setCurHp(0);
    });
}
bool HeroController_CheckSideHeroIsGhost(int slot) {
    bool allGhosts = true;
    eachHero(CardIndex.isOwn(slot) ? CardIndex.self : CardIndex.enemy, [&allGhosts](const BattleHero& hero) {
        allGhosts = allGhosts && hero.getSurvivalState() == HERO_SURVIVAL_STATE::Ghost;
    });
    return allGhosts;
}
