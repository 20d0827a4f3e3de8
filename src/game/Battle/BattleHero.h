// One fighter on the battlefield. After a first delay, it casts the skills of its list one after another, in
// a loop (the skill cycle): it picks the targets, winds up the skill, and lands the hits. It acts only in its
// turn, once in each step of the battle.
//
// Times are doubles, in milliseconds of battle time, and change by the length of one step at a time. Never
// replace that by a multiplication or a step counter: it would round differently, and battles would end
// differently than on the game server.
#pragma once
#include "game/Battle/BattleViewHooks.h"
#include "game/Battle/CycleList.h"
#include "game/Entity/Card.h"
#include <algorithm>

namespace TimeState {
enum Kind : int {
    resume = 0, // the fighter acts normally
    pause,      // it stands still, because another fighter casts an ultimate or a leading hero's skill
    skill,      // it casts such a skill itself, so the skills of others don't stop it
    justSkill   // not used: the fighter's buffs and conditional skills (thinkFuncs) would pause
};
} // namespace TimeState
// Selects what BattleHero::CheckState() returns: a CycleState, an AttackState or a HitState.
namespace CheckState {
enum Kind : int { Cycle = 1, Attack, Hit };
}
// Can the fighter begin its next skill? GeneralAttack: only its basic attack, because it is silenced.
namespace CycleState {
enum Kind : int { Normal = 0, GeneralAttack, Stop };
}
// Can the fighter attack? Change: yes, but it is charmed and aims as if it stood on the other side.
namespace AttackState {
enum Kind : int { Normal = 0, Stop, Change };
}
// Does the fighter flinch when it is hit? Stop: no, for example because it is frozen.
namespace HitState {
enum Kind : int { Normal = 0, Stop };
}
// A leading hero can repeat a skill only after both its IntervalTime and its CoolTime. Speed effects shorten
// only the IntervalTime, and not below this value in milliseconds.
constexpr double BATTLE_HERO_MININTERVAL = 1000;

// One use of a skill.
struct BattleSkill {
    const SkillRow* skillcfg = nullptr;
    const AnimationRow* animationcfg = nullptr; // its animation; an empty row if missing or on servers
    bool isStart = false;                       // the targets are picked, and the wind-up has begun
    bool isChoose = false;                      // the wind-up is over
    bool isOver = false;        // the skill has ended or was interrupted: the queued one may begin
    bool isSpecialOver = false; // the first hit's extra effect, such as a buff for the caster, has happened
    bool willStop = false;      // the next hit is the last one, because the others were cancelled
    // False: conditional skills (thinkFuncs) and a leading hero's automatic casts don't replace this skill.
    bool replaceable = true;
    double curAccelerate = 1; // speed factor of the timer curInertval, only for a leading hero's skills
    int curCountAttack = 0;   // hits that are left
    // Timers in milliseconds.
    double curIntervalAttack = 0, // since the last hit
        curInertval = 0,          // until the fighter's next skill
        curCoolTime = 0,          // until the end of the cooldown
        curAccumulate = 0,        // until the end of the wind-up
        curFlyTime = 0;           // until the projectile arrives
    int anger = 0;                // anger that a cast costs; set only for a leading hero's skills
};
std::optional<BattleSkill> BattleHero_CreateSkill(double accelerate, int skillId);

class BattleHero : public std::enable_shared_from_this<BattleHero> {
  public:
    explicit BattleHero(const CardPtr& card);

    void Handle(); // runs the fighter's turn; called once in each step of the battle

    // These two cast a skill at once, in place of the current one. Afterwards the fighter goes on with the
    // skills of its list. They return false if the fighter cannot cast the skill now.
    bool AddMySkill(const BattleSkill& leaderSkill);
    bool AddUltimateSkill();
    bool CheckUltimateSkillId() const; // true if the fighter has an ultimate skill
    int getUltimateSkillId() const;
    void AddSkill2Queue(const BattleSkill& skill);
    void SkillOver();
    void StopAttack(); // cancels the hits that are not due yet

    // Applies one hit of a skill to this fighter. Unless it dodges or is immune, it then waits at least
    // `recoil` milliseconds before it begins the next skill of its list.
    void Hit(const HitTarget& use, TargetEntry& entry, const HeroActionArg& pose, double recoil);
    // Updates the fighter after a change of hp that no hit has caused, for example by a buff; it dies if no
    // hp are left. `apply`: the caller has not changed the card's hp yet, so this function does. `show`:
    // displays the lost or regained hp as a number, after `delay` seconds.
    void AddHp(const DamageResult& result, bool show, bool apply, double delay = 0);
    int updateCurHp(double delta, Card* attacker); // changes the card's hp and returns the new value
    // Lets the fighter die. Returns Live if it still casts a last skill, Over if its death ends the wave.
    HERO_DEAD_STATE::Kind Dead();
    // Called when a buff of the fighter begins, updates or ends (`phase`, an EffectState_*). Displays the
    // buff, and applies statuses: a stun interrupts the fighter's skill, invisibility hides it from enemies.
    void buffCallback(const BuffRow& buff, int phase);

    int CheckState(CheckState::Kind question) const;
    void SetAccelerate(double factor);
    double GetAccelerate() const { return curAccelerate; }

    void setAnger(int anger);
    void addAnger(int delta) { setAnger(getAnger() + delta); }
    int getAnger() const { return card->getAnger(); }
    bool IsMaxAnger() const;
    void ShowAnger(int direction = 0);

    Card& getCard() const { return *card; }
    BattleHeroView& getModel() const { return *model; }
    int getPos() const { return card->getPos(); }
    bool isOwnSide() const;
    int getCurHp() const { return card->getCurHp(); }
    int getMaxHp() const { return card->getMaxHp(); }
    double getHpPercent() const; // share of the maximum hp that is left, from 0 to 1
    int getShownPercent() const; // for hp bars: whole number from 0 to 100, at least 1 while alive
    void setChoose(bool choose) { canChoose = choose; }
    bool getChoose() const { return canChoose; }
    void setSurvivalState(HERO_SURVIVAL_STATE::Kind state) { survivalState = state; }
    HERO_SURVIVAL_STATE::Kind getSurvivalState() const { return survivalState; }
    void setTimeState(TimeState::Kind state) { timeState = state; }
    TimeState::Kind getTimeState() const { return timeState; }
    void setHitStopTime(double time) { hitStopTime = std::max(hitStopTime, time); }
    double getHitStopTime() const { return hitStopTime; }
    void setFrameRate(double step) { frameRate = step; }
    void resetFrameRate(); // sets frameRate back to that of the battle (BattleLogic)

    void starTime() {
        tellView([&] { model->starTime(); });
    }
    void stopTime() {
        tellView([&] { model->stopTime(); });
    }
    void ShowText(ShowTextType::Kind type) {
        tellView([&] { model->ShowText(type); });
    }
    void WalkIn() {
        tellView([&] { model->ActionStateChange(HERO_ACTION_STATE::Appear); });
    }
    void WalkOut() {
        tellView([&] { model->ActionStateChange(HERO_ACTION_STATE::Exit); });
    }
    // Stops the animation of the current skill, unless the fighter has left its place for this skill.
    void StopForOrigin();

    const CardPtr card;
    const HeroRow* heroEntry; // never null: an empty row if cfg_hero lacks the hero
    // The hero's skills at his advance level (rank). An empty row if cfg_herocrack has none; never null.
    const HeroCrackRow* crackEntry;
    std::shared_ptr<BattleHeroView> model;
    HERO_SURVIVAL_STATE::Kind survivalState = HERO_SURVIVAL_STATE::Live;
    TimeState::Kind timeState = TimeState::resume;
    double curAccelerate = 1; // speed of all timers of the fighter except hitStopTime; 1 is normal
    double frameRate;         // milliseconds per step, taken from BattleLogic when the fighter is created
    double hitStopTime = 0;   // recoil after a hit: milliseconds until the skill cycle may go on
    bool canChoose = true;    // false while invisible: enemies can hit the fighter only with area skills
    double beginAttack;       // milliseconds until the first skill
    std::optional<CycleList> skillCycle;
    std::optional<BattleSkill> curSkill;
    std::optional<BattleSkill> skillQueue; // the next skill, which begins when curSkill is over
    std::optional<HitTarget> hitTarget;    // the targets of curSkill

    struct ThinkFunc {
        int lv;
        // Queues a skill if its condition is met, such as low hp, and returns true then. `index` is the
        // position in thinkFuncs.
        bool (*func)(BattleHero& hero, std::size_t index);
    };
    std::vector<ThinkFunc> thinkFuncs;            // called one by one in each turn, until one queues a skill
    void (*deadFunc)(BattleHero& hero) = nullptr; // called once, when the fighter dies: casts its last skill

  private:
    friend void BattleHero_ResetHero(BattleHero& hero);
    double stepLength() const { return frameRate * curAccelerate; }
    void Think();
    void AddSkill();
    void CycleSkill();
    std::optional<BattleSkill> nextSkill();
    void replaceSkill(const BattleSkill& skill); // casts `skill` in place of the current and the queued one
    void UseSkill();
    void Choose();
    void Attack();
    // Applies a hit of the current skill to its targets; `hit` counts from 1. A chain skill strikes another
    // target with each hit: returns false if there is none left.
    bool landHit(int hit);
    BattleHero* strike(TargetEntry& target, int hit);
    bool pausesOthers(const BattleSkill& skill) const; // do the other fighters stop during its wind-up?
    void onStatusBegin(int type);
    void onStatusEnd(int type);

    bool isCycling = false; // false while the fighter still waits for its first skill in this wave
    BuffPart* buffPart;
};

std::shared_ptr<BattleHero> BattleHero_Create(const CardPtr& card);
void BattleHero_ResetHero(BattleHero& hero); // prepares the fighter for the next wave; hp and anger stay
// Called after the opening skills (FirstSkillId), which a fighter casts once in each wave: switches to the
// skills that it repeats (CycleSkill).
void BattleHero_ChangeCycleFun(BattleHero& hero);
