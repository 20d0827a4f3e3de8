// One fighter on the battlefield: a card going through a battle. It waits for its first attack, walks its
// skill cycle, winds a skill up, picks targets, lands hits, takes them, dies. It acts only in its turn, once
// a combat step.
//
// Times are milliseconds of battle time in doubles that grow and fall by the same step again and again: never
// replace that by a product or a count, the sums round differently and the battle would take another course.
#pragma once
#include "game/Battle/BattleViewHooks.h"
#include "game/Battle/CycleList.h"
#include "game/Entity/Card.h"
#include <algorithm>

namespace TimeState {
// skill: casts a freezing skill and is not held by others; justSkill: skips buffs and think hooks, nothing
// sets it.
enum Kind : int { resume = 0, pause, skill, justSkill };
} // namespace TimeState
namespace CheckState { // the questions of BattleHero::CheckState, and its answers
enum Kind : int { Cycle = 1, Attack, Hit };
}
namespace CycleState { // silenced, a fighter has only its basic skill
enum Kind : int { Normal = 0, GeneralAttack, Stop };
}
namespace AttackState { // charmed, it aims as if it stood on the other side
enum Kind : int { Normal = 0, Stop, Change };
}
namespace HitState { // Stop: shows no hit pose
enum Kind : int { Normal = 0, Stop };
}
constexpr double BATTLE_HERO_MININTERVAL = 1000; // the shortest skill interval after a change of speed

// One use of a skill.
struct BattleSkill {
    const SkillRow* skillcfg = nullptr;
    const AnimationRow* animationcfg = nullptr; // an empty row when there is none
    bool isStart = false;                       // targets chosen
    bool isChoose = false;                      // wound up
    bool isOver = false;
    bool isSpecialOver = false; // the first hit's hook has run
    bool willStop = false;      // no hit after the one that is due
    bool replaceable = true;    // an automatic cast may take its place
    double curAccelerate = 1;   // only protagonist skills on their buttons use it
    int curCountAttack = 0;     // hits to land
    double curIntervalAttack = 0, curInertval = 0, curCoolTime = 0, curAccumulate = 0, curFlyTime = 0;
    int anger = 0; // what a protagonist skill costs
};
std::optional<BattleSkill> BattleHero_CreateSkill(double accelerate, int skillId);

class BattleHero : public std::enable_shared_from_this<BattleHero> {
  public:
    explicit BattleHero(const CardPtr& card);

    void Handle(); // its turn

    // Casting from outside the cycle; true when the fighter took the skill.
    bool AddMySkill(const BattleSkill& record);
    bool AddUltimateSkill();
    bool CheckUltimateSkillId() const; // does it have an ultimate?
    int getUltimateSkillId() const;
    void AddSkill2Queue(const BattleSkill& skill);
    void SkillOver();
    void StopAttack(); // cuts the hits that are not due yet

    // What hits, effects and statuses do to it.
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
    void resetFrameRate(); // to the battle's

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
    void StopForOrigin(); // stops a skill's animation that plays on the spot

    const CardPtr card;
    const HeroRow* heroEntry;       // an empty row when the card's is missing
    const HeroCrackRow* crackEntry; // the same
    std::shared_ptr<BattleHeroView> model;
    HERO_SURVIVAL_STATE::Kind survivalState = HERO_SURVIVAL_STATE::Live;
    TimeState::Kind timeState = TimeState::resume;
    double curAccelerate = 1; // every countdown but the recoil runs at this speed
    double frameRate;         // its step: that of the wave it was made in
    double hitStopTime = 0;   // recoil left
    bool canChoose = true;    // false while invisible
    double beginAttack;       // delay before the first skill
    std::optional<CycleList> skillCycle;
    std::optional<BattleSkill> curSkill;
    std::optional<BattleSkill> skillQueue;
    std::optional<HitTarget> hitTarget; // of the current skill

    struct ThinkFunc {
        int lv;
        bool (*func)(BattleHero& hero, std::size_t index); // true when it acted
    };
    std::vector<ThinkFunc> thinkFuncs;
    void (*deadFunc)(BattleHero& hero) = nullptr; // lets it cast a last skill; used up by its first death

  private:
    friend void BattleHero_ResetHero(BattleHero& hero);
    double step() const { return frameRate * curAccelerate; }
    void Think();
    void AddSkill();
    void CycleSkill();
    std::optional<BattleSkill> nextSkill();
    void castOver(const BattleSkill& skill); // in the place of whatever it was about to do
    void UseSkill();
    void Choose();
    void Attack();
    bool landHit(int hit); // false when a chain has run out of targets
    BattleHero* strike(TargetEntry& target, int hit);
    bool isFreezing(const BattleSkill& skill) const;
    void statusBegins(int type);
    void statusEnds(int type);

    bool isCycling = false; // its first skill has come
    BuffPart* buffPart;
};

std::shared_ptr<BattleHero> BattleHero_Create(const CardPtr& card);
void BattleHero_ResetHero(BattleHero& hero);      // for the next wave; hp and anger stay
void BattleHero_ChangeCycleFun(BattleHero& hero); // from the opening skills to the cycle
