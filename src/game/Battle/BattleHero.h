// One fighter on the battlefield. It waits for its first attack, goes through its skill cycle, winds up
// skills, picks targets, lands and takes hits, and dies. It acts only in its turn, once in each combat step.
//
// Times are doubles, in milliseconds of battle time, and change by one step at a time. Never replace that by
// a multiplication or a step counter: it would round differently, and battles would end differently.
#pragma once
#include "game/Battle/BattleViewHooks.h"
#include "game/Battle/CycleList.h"
#include "game/Entity/Card.h"
#include <algorithm>

namespace TimeState {
// pause: frozen. skill: the fighter casts a skill that freezes the field, and other freezes don't stop it.
// justSkill: the fighter's turn skips buffs and think hooks; never set.
enum Kind : int { resume = 0, pause, skill, justSkill };
} // namespace TimeState
namespace CheckState { // questions for BattleHero::CheckState; the next three enums are the answers
enum Kind : int { Cycle = 1, Attack, Hit };
}
namespace CycleState { // GeneralAttack: silenced, only the basic skill is left
enum Kind : int { Normal = 0, GeneralAttack, Stop };
}
namespace AttackState { // Change: charmed, aims as if it stood on the other side
enum Kind : int { Normal = 0, Stop, Change };
}
namespace HitState { // Stop: shows no hit pose
enum Kind : int { Normal = 0, Stop };
}
// Shortest skill interval after a change of speed, in milliseconds.
constexpr double BATTLE_HERO_MININTERVAL = 1000;

// One use of a skill.
struct BattleSkill {
    const SkillRow* skillcfg = nullptr;
    const AnimationRow* animationcfg = nullptr; // an empty row when there is none
    bool isStart = false;                       // targets are chosen
    bool isChoose = false;                      // the wind-up is over
    bool isOver = false;
    bool isSpecialOver = false; // the first hit's hook has run
    bool willStop = false;      // ends after the hit that is due
    bool replaceable = true;    // an automatically cast skill may replace this one
    double curAccelerate = 1;   // speed factor, used only while a skill of the leading hero recharges
    int curCountAttack = 0;     // hits that are left
    double curIntervalAttack = 0, curInertval = 0, curCoolTime = 0, curAccumulate = 0, curFlyTime = 0;
    int anger = 0; // cost of a skill of the leading hero
};
std::optional<BattleSkill> BattleHero_CreateSkill(double accelerate, int skillId);

class BattleHero : public std::enable_shared_from_this<BattleHero> {
  public:
    explicit BattleHero(const CardPtr& card);

    void Handle(); // the fighter's turn in a combat step

    // Cast a skill outside the cycle. True if the fighter accepts it.
    bool AddMySkill(const BattleSkill& record);
    bool AddUltimateSkill();
    bool CheckUltimateSkillId() const; // true if the fighter has an ultimate skill
    int getUltimateSkillId() const;
    void AddSkill2Queue(const BattleSkill& skill);
    void SkillOver();
    void StopAttack(); // cancels the hits that are not due yet

    // Called by hits, effects and statuses.
    void Hit(const HitTarget& use, TargetEntry& entry, const HeroActionArg& pose, double recoil);
    void AddHp(const DamageResult& result, bool show, bool apply, double delay = 0);
    int updateCurHp(double delta, Card* attacker);
    HERO_DEAD_STATE::Kind Dead();
    void buffCallback(const BuffRow& buff, int step);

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
    double getHpPercent() const; // 0 to 1
    int getShownPercent() const; // 0 to 100, whole, at least 1 while alive
    void setChoose(bool choose) { canChoose = choose; }
    bool getChoose() const { return canChoose; }
    void setSurvivalState(HERO_SURVIVAL_STATE::Kind now) { survivalState = now; }
    HERO_SURVIVAL_STATE::Kind getSurvivalState() const { return survivalState; }
    void setTimeState(TimeState::Kind now) { timeState = now; }
    TimeState::Kind getTimeState() const { return timeState; }
    void setHitStopTime(double time) { hitStopTime = std::max(hitStopTime, time); }
    double getHitStopTime() const { return hitStopTime; }
    void setFrameRate(double step) { frameRate = step; }
    void resetFrameRate(); // sets frameRate back to the battle's step length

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
    void StopForOrigin(); // stops the animation of a skill that is cast from the fighter's own place

    const CardPtr card;
    const HeroRow* heroEntry;       // never null: an empty row if the table lacks it
    const HeroCrackRow* crackEntry; // never null: an empty row if the table lacks it
    std::shared_ptr<BattleHeroView> model;
    HERO_SURVIVAL_STATE::Kind survivalState = HERO_SURVIVAL_STATE::Live;
    TimeState::Kind timeState = TimeState::resume;
    double curAccelerate = 1; // speed of all countdowns except the recoil
    double frameRate;         // milliseconds per step; the battle's value at creation
    double hitStopTime = 0;   // milliseconds of recoil left
    bool canChoose = true;    // false while invisible
    double beginAttack;       // delay before the first skill
    std::optional<CycleList> skillCycle;
    std::optional<BattleSkill> curSkill;
    std::optional<BattleSkill> skillQueue;
    std::optional<HitTarget> hitTarget; // of the current skill

    struct ThinkFunc {
        int lv;
        bool (*func)(BattleHero& hero, std::size_t index); // true if it has queued a skill
    };
    std::vector<ThinkFunc> thinkFuncs;
    void (*deadFunc)(BattleHero& hero) = nullptr; // called once, when the fighter dies: casts its last skill

  private:
    friend void BattleHero_ResetHero(BattleHero& hero);
    double step() const { return frameRate * curAccelerate; }
    void Think();
    void AddSkill();
    void CycleSkill();
    std::optional<BattleSkill> nextSkill();
    void replaceSkill(const BattleSkill& skill); // casts `skill` in place of the current and the queued one
    void UseSkill();
    void Choose();
    void Attack();
    bool landHit(int hit); // false if a chain skill has no target left for this hit
    BattleHero* strike(TargetEntry& target, int hit);
    bool isFreezing(const BattleSkill& skill) const;
    void statusBegins(int type);
    void statusEnds(int type);

    bool isCycling = false; // the fighter has chosen its first skill
    BuffPart* buffPart;
};

std::shared_ptr<BattleHero> BattleHero_Create(const CardPtr& card);
void BattleHero_ResetHero(BattleHero& hero);      // prepares the fighter for the next wave; hp and anger stay
void BattleHero_ChangeCycleFun(BattleHero& hero); // switches from the opening skills to the cycle
