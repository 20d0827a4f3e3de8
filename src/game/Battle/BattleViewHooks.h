// The interface through which a battle is displayed. The two classes below show nothing, so that the
// simulation can always call them; the client derives its scene and its views of fighters from them. The
// simulation never reads anything back, so the display cannot change the outcome.
//
// For derived classes: the simulation calls these functions in the middle of a battle step, so they should
// only start an animation and return without waiting for its end. They may read the fighters at any time
// (HeroController_Get and the fields of BattleHero), but must apply the player's input only between two
// steps.
#pragma once
#include "core/Callback.h"
#include "game/Battle/HitTarget.h"
#include <memory>
#include <string>

class BattleHero;

// Every call to the two classes below must go through this function: if the display throws an exception, it
// is logged, and the battle goes on.
template <class Call>
void tellView(const Call& call) {
    guarded(call);
}

// Which animation a fighter shows when it attacks or is hit, for BattleHeroView::ActionStateChange().
struct HeroActionArg {
    int skillAction = 0; // number of the attack pose
    int hittype = 0,     // reaction to a hit: 1 to 3: flinches, 4: is squashed for a moment, others: none
        hittime = 0;     // how long the reaction to a hit lasts, in milliseconds
};

// Displays one fighter, from its arrival on the field until after its death. A view must remember its
// fighter, not only the slot: at the end of the death animation, another fighter may already stand on this
// slot.
class BattleHeroView {
  public:
    virtual ~BattleHeroView() = default;
    virtual void ActionStateChange(HERO_ACTION_STATE::Kind /*state*/, const HeroActionArg& /*arg*/ = {}) {}
    virtual void NeedToFacing(const HitTarget& /*target*/, const AnimationRow& /*row*/) {}
    virtual void starTime() {} // resumes the fighter's animations, which stopTime() has paused
    virtual void stopTime() {}
    virtual void resetZOrder() {}
    virtual void resetPos() {}
    virtual void StopAnimation() {}
    virtual void stopAllTimers() {}
    virtual void setTimeScale(double /*factor*/) {}

    virtual void HitTargetAnimation() {} // shows the current skill's effects on its targets
    virtual void Shake() {}
    virtual void PlaySound(const std::string& /*name*/) {}
    virtual void setCurHp(int /*hp*/) {}
    // Shows the lost or regained hp as a number, after `delay` seconds, and updates the hp bar to `percent`,
    // which is at least 1 while the fighter lives.
    virtual void ShowDamge(const DamageResult& /*result*/, int /*percent*/, double /*delay*/ = 0) {}
    virtual void ShowTotalDamage(double /*total*/) {}
    virtual void ShowText(ShowTextType::Kind /*type*/) {}

    virtual void Invisible(bool /*begins*/) {}
    virtual void Floating(bool /*begins*/) {}
    virtual void Frozen(bool /*begins*/) {}
    virtual void Petrifaction(bool /*begins*/) {}
    virtual void Sheep(bool /*begins*/) {}
    virtual void setTurn(bool /*begins*/) {} // turns a charmed fighter towards its own side
    virtual void addBuffAnimation(const BuffRow& /*buff*/) {}
    virtual void removeBuffAnimation(const BuffRow& /*buff*/) {}
};

// The simulation calls these functions to display the battlefield around the fighters, and the controls.
class BattleViewHooks {
  public:
    virtual ~BattleViewHooks() = default;
    // Creates the view of a fighter that comes to the battlefield. The view that it returns already stands
    // there and is registered with the scene.
    virtual std::shared_ptr<BattleHeroView> newHeroView(const std::shared_ptr<BattleHero>& hero);

    virtual void Battle_SetAllHeroState() {} // shows the hp and anger of all fighters when a wave begins
    virtual void BattleScene_ShowDialogue() {}
    virtual void BattleScene_SetMySkillTouchEnable(bool /*on*/) {}
    // Updates the clock after every step. The parameter is the time since the fight with this wave began.
    virtual void BattleScene_SetTime(double /*milliseconds*/) {}
    // Pauses the battlefield, but not the fighters' views, while a fighter winds up an ultimate. `overlay`:
    // also darkens the battlefield. BattleScene_StarTime() ends both; if several ultimates overlap, it is
    // called after the last one.
    virtual void BattleScene_StopTime(bool /*overlay*/) {}
    virtual void BattleScene_StarTime() {}

    struct SkillCool {      // why a skill of the leading hero is not ready
        double left, total; // the rest of its cooldown and the whole cooldown, in milliseconds
        bool angerEnough;
    };
    // Updates the leading hero's skill button 1 or 2. `cool` is null if the skill is ready, or if the leading
    // hero is dead.
    virtual void BattleScene_SetMySkillGray(int /*button*/, bool /*ready*/,
                                            const SkillCool* /*cool*/ = nullptr) {}
    virtual void BattleScene_ShowSkillDialogue(int /*control*/) {} // tutorial: points at a skill button
    virtual void BattleScene_SetHeroAnger(int /*anger*/) {}        // shows the anger of the own leading hero
    // Shows the anger of another fighter. `direction`: 1 if it has risen, -1 if it has fallen, otherwise 0.
    virtual void BattleScene_SetAnger(int /*slot*/, int /*anger*/, int /*direction*/) {}
    virtual void BattleScene_SetHeroHp(int /*slot*/, int /*percent*/) {}
    virtual void BattleScene_SetAngerAnimation(int /*slot*/, bool /*on*/) {}
    virtual void BattleScene_SetBuffState(int /*slot*/, const char* /*icon*/, bool /*on*/) {}

    // Called when an enemy has died: decides whether treasure chests drop there, and shows them.
    virtual void BattleScene_Chest(BattleHeroView& /*fallen*/) {}
    virtual void BattleScene_GetAllChest() {} // collects the dropped chests between two waves
    virtual void BattleScene_LastAttack(BattleHero& /*killer*/, BattleHero& /*fallen*/,
                                        const AnimationRow& /*row*/) {}
    virtual void BattleScene_ShowNextButton() {} // shows the button that starts the next wave

    // For traces and tests. Called when MATH_RANDOM(a, b) returns `value`.
    virtual void onRandomNumber(std::int64_t /*a*/, std::int64_t /*b*/, std::int64_t /*value*/) {}
    // For traces and tests. Called when a card's hp have changed by `change` to `hp`.
    virtual void onHpChanged(int /*slot*/, int /*change*/, int /*hp*/) {}
};
