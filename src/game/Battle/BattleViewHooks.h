// The seam between a battle and its picture: every call that the rules make to show something. The rules
// always have both objects, so that they never ask whether a picture exists: these two show nothing, the
// client's views and scene derive from them. Nothing that is shown is read back, and the outcome is the same
// with any of them.
//
// A call runs inside a battle step: start what is to be seen and return. Fighters may be read at any time
// (HeroController_Get and the fields of BattleHero); the player's inputs go in between steps only.
#pragma once
#include "core/Callback.h"
#include "game/Battle/HitTarget.h"
#include <memory>
#include <string>

class BattleHero;

// The rules make every call of the two classes below inside this one: what is shown can fail, and the battle goes on as
// if it had not.
template <class Call>
void tellView(const Call& call) {
    guarded(call);
}

// What goes along with a change of action: Atk the number of the attack pose, Hit how and how long the target
// reacts, the others nothing.
struct HeroActionArg {
    int skillAction = 0;
    int hittype = 0, hittime = 0;
};

// The view of one fighter, from its placement on, and on after its death. A view may pass a survival state to
// the fighter that it was made for and to no other: hold that fighter, do not look it up by its slot.
class BattleHeroView {
  public:
    virtual ~BattleHeroView() = default;
    virtual void ActionStateChange(HERO_ACTION_STATE::Kind /*state*/, const HeroActionArg& /*arg*/ = {}) {}
    virtual void NeedToFacing(const HitTarget& /*target*/, const AnimationRow& /*row*/) {}
    virtual void starTime() {} // goes on after a freeze
    virtual void stopTime() {}
    virtual void resetZOrder() {}
    virtual void resetPos() {}
    virtual void StopAnimation() {}
    virtual void stopAllTimers() {}
    virtual void setTimeScale(double /*factor*/) {}

    virtual void HitTargetAnimation() {} // the current skill's effects on its targets
    virtual void Shake() {}
    virtual void PlaySound(const std::string& /*name*/) {}
    virtual void setCurHp(int /*hp*/) {}
    // percent: hp left, 1 at least while alive; delay in seconds.
    virtual void ShowDamge(const DamageResult& /*result*/, int /*percent*/, double /*delay*/ = 0) {}
    virtual void ShowTotalDamage(double /*total*/) {}
    virtual void ShowText(ShowTextType::Kind /*type*/) {}

    virtual void Invisible(bool /*begins*/) {}
    virtual void Floating(bool /*begins*/) {}
    virtual void Frozen(bool /*begins*/) {}
    virtual void Petrifaction(bool /*begins*/) {}
    virtual void Sheep(bool /*begins*/) {}
    virtual void setTurn(bool /*begins*/) {} // charmed: stands against its own side
    virtual void addBuffAnimation(const BuffRow& /*buff*/) {}
    virtual void removeBuffAnimation(const BuffRow& /*buff*/) {}
};

// The scene around the fighters and its display.
class BattleViewHooks {
  public:
    virtual ~BattleViewHooks() = default;
    // A fighter has been placed: its view, put on the field and registered with the scene.
    virtual std::shared_ptr<BattleHeroView> newHeroView(const std::shared_ptr<BattleHero>& hero);

    virtual void Battle_SetAllHeroState() {} // a wave stands: show everybody's hp and anger
    virtual void BattleScene_ShowDialogue() {}
    virtual void BattleScene_SetMySkillTouchEnable(bool /*on*/) {}
    virtual void BattleScene_SetTime(double /*milliseconds*/) {} // ends every combat step
    // An ultimate holds the field: pause the battlefield layer and its children but the fighters' views, and
    // darken it when asked to. The end of the last freeze resumes them all and hides the overlay.
    virtual void BattleScene_StopTime(bool /*overlay*/) {}
    virtual void BattleScene_StarTime() {}

    // A protagonist's skill button, 1 or 2. What is known of its cooldown comes only with a skill that is not
    // ready.
    struct SkillCool {
        double left, total; // milliseconds
        bool angerEnough;
    };
    virtual void BattleScene_SetMySkillGray(int /*button*/, bool /*ready*/,
                                            const SkillCool* /*cool*/ = nullptr) {}
    virtual void BattleScene_ShowSkillDialogue(int /*control*/) {} // tutorial: points at a skill button
    virtual void BattleScene_SetHeroAnger(int /*anger*/) {}        // the own protagonist's
    virtual void BattleScene_SetAnger(int /*slot*/, int /*anger*/, int /*direction*/) {}
    virtual void BattleScene_SetHeroHp(int /*slot*/, int /*percent*/) {}
    virtual void BattleScene_SetAngerAnimation(int /*slot*/, bool /*on*/) {}
    virtual void BattleScene_SetBuffState(int /*slot*/, const char* /*icon*/, bool /*on*/) {}

    // An enemy died: chests may drop where it stood.
    virtual void BattleScene_Chest(BattleHeroView& /*fallen*/) {}
    virtual void BattleScene_GetAllChest() {}
    virtual void BattleScene_LastAttack(BattleHero& /*killer*/, BattleHero& /*fallen*/,
                                        const AnimationRow& /*row*/) {}
    virtual void BattleScene_ShowNextButton() {} // the player calls the next wave

    // For traces and tests: a number was drawn; a card's stored hp has changed.
    virtual void onDraw(std::int64_t /*a*/, std::int64_t /*b*/, std::int64_t /*value*/) {}
    virtual void onHpChanged(int /*slot*/, int /*change*/, int /*hp*/) {}
};
