// The interface through which a battle is displayed. The two classes below show nothing, so that the
// simulation can always call them; the client derives its scene and its views of fighters from them. The
// simulation never reads anything back, so the display cannot change the outcome.
//
// The simulation calls these functions inside a battle step: start the animation and return without waiting
// for its end. Fighters may be read at any time (HeroController_Get and the fields of BattleHero), but the
// player's input may be applied only between steps.
#pragma once
#include "core/Callback.h"
#include "game/Battle/HitTarget.h"
#include <memory>
#include <string>

class BattleHero;

// Wraps every call to the two classes below. If the display throws an
// exception, it is logged and the battle goes on.
template <class Call>
void tellView(const Call& call) {
    guarded(call);
}

// Details of a change of action. For Atk: the number of the attack pose. For Hit: how the target reacts,
// and for how long. Unused for the others.
struct HeroActionArg {
    int skillAction = 0;
    int hittype = 0, hittime = 0;
};

// The view of one fighter, from its placement until after its death. A view that sets a survival state must
// keep the fighter that it was made for, and not look it up by slot: another one may stand there by then.
class BattleHeroView {
  public:
    virtual ~BattleHeroView() = default;
    virtual void ActionStateChange(HERO_ACTION_STATE::Kind /*state*/, const HeroActionArg& /*arg*/ = {}) {}
    virtual void NeedToFacing(const HitTarget& /*target*/, const AnimationRow& /*row*/) {}
    virtual void starTime() {} // resumes after a freeze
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
    // `percent`: hp left, at least 1 while alive. `delay` in seconds.
    virtual void ShowDamge(const DamageResult& /*result*/, int /*percent*/, double /*delay*/ = 0) {}
    virtual void ShowTotalDamage(double /*total*/) {}
    virtual void ShowText(ShowTextType::Kind /*type*/) {}

    virtual void Invisible(bool /*begins*/) {}
    virtual void Floating(bool /*begins*/) {}
    virtual void Frozen(bool /*begins*/) {}
    virtual void Petrifaction(bool /*begins*/) {}
    virtual void Sheep(bool /*begins*/) {}
    virtual void setTurn(bool /*begins*/) {} // charmed: faces its own side
    virtual void addBuffAnimation(const BuffRow& /*buff*/) {}
    virtual void removeBuffAnimation(const BuffRow& /*buff*/) {}
};

// The battle scene around the fighters, with its controls.
class BattleViewHooks {
  public:
    virtual ~BattleViewHooks() = default;
    // Called when a fighter is placed. Returns its new view, already on
    // the field and registered with the scene.
    virtual std::shared_ptr<BattleHeroView> newHeroView(const std::shared_ptr<BattleHero>& hero);

    virtual void Battle_SetAllHeroState() {} // a wave is set up: shows the hp and anger of all fighters
    virtual void BattleScene_ShowDialogue() {}
    virtual void BattleScene_SetMySkillTouchEnable(bool /*on*/) {}
    virtual void BattleScene_SetTime(double /*milliseconds*/) {} // called at the end of every combat step
    // Called when an ultimate freezes the field. Pauses the battlefield layer and its children except the
    // fighters' views, and darkens it if `overlay` is set. BattleScene_StarTime is called after the last
    // freeze, resumes everything and hides the overlay.
    virtual void BattleScene_StopTime(bool /*overlay*/) {}
    virtual void BattleScene_StarTime() {}

    struct SkillCool {      // why a skill of the leading hero is not ready
        double left, total; // milliseconds
        bool angerEnough;
    };
    // Updates the leading hero's skill button 1 or 2. `cool` is null if the skill is ready or that hero is
    // dead.
    virtual void BattleScene_SetMySkillGray(int /*button*/, bool /*ready*/,
                                            const SkillCool* /*cool*/ = nullptr) {}
    virtual void BattleScene_ShowSkillDialogue(int /*control*/) {} // tutorial: points at a skill button
    virtual void BattleScene_SetHeroAnger(int /*anger*/) {}        // of the player's leading hero
    // `direction`: 1 if the anger has risen, -1 if it has fallen, otherwise 0.
    virtual void BattleScene_SetAnger(int /*slot*/, int /*anger*/, int /*direction*/) {}
    virtual void BattleScene_SetHeroHp(int /*slot*/, int /*percent*/) {}
    virtual void BattleScene_SetAngerAnimation(int /*slot*/, bool /*on*/) {}
    virtual void BattleScene_SetBuffState(int /*slot*/, const char* /*icon*/, bool /*on*/) {}

    // Called when an enemy has died: chests may drop where it stood.
    virtual void BattleScene_Chest(BattleHeroView& /*fallen*/) {}
    virtual void BattleScene_GetAllChest() {}
    virtual void BattleScene_LastAttack(BattleHero& /*killer*/, BattleHero& /*fallen*/,
                                        const AnimationRow& /*row*/) {}
    virtual void BattleScene_ShowNextButton() {} // lets the player call the next wave

    // For traces and tests: a random number was drawn; a card's stored hp have changed.
    virtual void onDraw(std::int64_t /*a*/, std::int64_t /*b*/, std::int64_t /*value*/) {}
    virtual void onHpChanged(int /*slot*/, int /*change*/, int /*hp*/) {}
};
