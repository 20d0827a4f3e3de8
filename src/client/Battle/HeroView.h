// Shows one fighter: figure, movement, attacks, hits and death, with effects, numbers and hp bar. The battle
// rules call it through BattleHeroView; nothing here influences the outcome.
//
// HeroView.cpp has the figure and its movement, HeroViewPositions.cpp where fighters stand and strike,
// HeroViewEffects.cpp projectiles and hit effects, HeroViewState.cpp numbers, texts, the hp bar and statuses.
#pragma once
#include "engine/Sprite.h"
#include "game/Battle/HeroController.h"
#include "ui/SkeletonManager.h"
#include <cmath>
#include <map>

// The meaning of the codes in cfg_animation, the table that describes how attacks look.
namespace MoveType {
enum : int { OnTheSpot, Walks, Leaps, Appears };
}
namespace ActionPosition { // where the caster moves to
enum : int { Home, Target, LineFront, Group, OwnMiddle, TheirMiddle, LineEnd, TheirRear, SameHeight };
}
// Where an effect appears. At the target's feet it is drawn behind him, at his head in front of him.
namespace HitPosition {
enum : int { Body = 1, Group, Line, TheirMiddle, Caster, Feet, Head, OwnMiddle };
}
namespace HitType {
enum : int { Each, Area }; // shows the hit effect on each target, or once for all targets
}

// Calls `function` after a delay, unless `owner` has been destroyed by then. The delay runs on the node
// `clock`: it stops while that node is paused.
template <class Owner>
void later(Node& clock, double seconds, const std::shared_ptr<Owner>& owner, std::function<void()> function) {
    clock.delay(seconds, [living = std::weak_ptr<Owner>(owner), function = std::move(function)] {
        if (const auto held = living.lock()) function();
    });
}

class HeroView final : public Node, public BattleHeroView {
  public:
    struct Place {
        Vec2 pos;
        int zOrder;
    };
    static const Place& CardPos(int slot);
    static HeroView* viewAt(int slot); // view of the fighter on that slot; null: nobody there

    explicit HeroView(const std::shared_ptr<BattleHero>& hero);
    void init();

    void ActionStateChange(HERO_ACTION_STATE::Kind state, const HeroActionArg& arg = {}) override;
    void NeedToFacing(const HitTarget& target, const AnimationRow& row) override;
    void starTime() override;
    void stopTime() override;
    void resetZOrder() override;
    void resetPos() override;
    void StopAnimation() override;
    void setTimeScale(double factor) override { timeScale = factor; }
    HERO_ACTION_STATE::Kind getActionState() const { return heroActionState; }
    int getPos() const { return slot; }
    bool isOwn() const { return HeroControllerState::CardIndex.isOwn(slot); }
    Figure& figure() const { return *skeletonNode; }
    void grow(double factor);
    void showSide(); // arena only: a ring shows the team of a fighter who is away from his slot
    void cheer();

    void HitTargetAnimation() override;
    void Shake() override;
    void PlaySound(const std::string& file) override;

    void ShowDamge(const DamageResult& result, int percent, double delay = 0) override;
    void ShowTotalDamage(double total) override;
    void ShowText(ShowTextType::Kind type) override;
    void Invisible(bool begins) override;
    void Floating(bool begins) override;
    void Frozen(bool begins) override;
    void Petrifaction(bool begins) override;
    void Sheep(bool begins) override;
    void setTurn(bool begins) override;
    void addBuffAnimation(const BuffRow& buff) override;
    void removeBuffAnimation(const BuffRow& buff) override;

    static constexpr int aboveDarkField = 101; // z-order: above the field that an ultimate darkens

    struct Effect {
        std::string animationName;
        NodePtr src = nullptr; // parent; null: the battlefield
        Vec2 pos;
        int zOrder = 0;
        bool isClean = true, loop = false;
        double rotation = 0;
        bool mirrored = false;
    };
    static NodePtr playAnimation(const Effect& effect);

  private:
    BattleHero* fighter() const; // null if the fighter is no longer on his slot
    const BattleSkill* skill() const;
    const HitTarget* target() const;
    int side() const { return isOwn() ? 1 : -1; }
    bool isImmobile() const; // petrified, frozen or floating: its figure stands still
    std::shared_ptr<HeroView> sharedThis() { return std::static_pointer_cast<HeroView>(self()); }
    void after(Node& clock, double seconds, std::function<void()> function) {
        later(clock, seconds, sharedThis(), std::move(function));
    }
    // The clocks for after(). An ultimate pauses the battlefield, and so the delays that run on its nodes.
    static Node& fieldClock();  // stops during ultimates
    static Node& steadyClock(); // goes on during ultimates
    Node& castClock() const;    // for the current skill: goes on during the fighter's own ultimate

    // --- figure and moves
    void EventHandler(const FigureEvent& event);
    void gotoAndPlay(const std::string& animation, bool loop = false);
    void ReportAttack(int number) { gotoAndPlay("atk" + std::to_string(number)); }
    void setShader(ProgramType program);
    void release(); // lets the figure move again after a status such as frozen, if no other status holds it
    void reSetFacing() { skeletonNode->setScale(facing, std::abs(facing)); }
    void SurvivalStateChange(HERO_SURVIVAL_STATE::Kind state);
    void AppearAction();
    void appear(double seconds);
    void ExitAction();
    void AttackAction(int number);
    bool HitAction(const HeroActionArg& arg);
    void DeadAction();
    void move(bool back, const std::function<void()>& onComplete = {});
    void leavePlace();      // stops the fighter's movement; the caller then gives him a new place
    void isUltimateSkill(); // shows the caster of an ultimate above the dark field, with lights
    NodePtr createFeetLight(const char* picture, double width) const;
    bool castsUltimate() const; // true if the current skill is an ultimate, which pauses the battlefield

    // --- positions on the field
    static int firstTarget(const HitTarget& hitTarget); // slot; 0: none
    void setHome();
    Vec2 placeBesideOthers(Vec2 place) const;
    bool aimsFromOwnSide() const;
    double getWidthOffset(double x) const;
    std::optional<Vec2> getRangePos(int code) const;
    std::optional<Vec2> needMoveToPos(const AnimationRow& row) const;
    Vec2 getHitPosition(int kind, int index) const;
    Vec2 areaPoint(const AnimationRow& row, const HitTarget& hitTarget) const;

    // --- effects
    void attackName();
    void amStart();
    void amEnd();
    void amFly();
    void launchMissiles(const AnimationRow& row);
    void fly(const AnimationRow& row, Vec2 from, Vec2 to, int z);
    void amHit();
    void playHitEffects(const AnimationRow& row);
    void playHitEffect(const AnimationRow& row, int at); // on one slot, even if its fighter has just died
    void followAmHit();
    void playFollowUpEffects(const AnimationRow& row);
    Vec2 getOffset(const std::vector<int>& span) const;
    bool stillUses(const AnimationRow& row) const;

    // --- numbers, words, hp bar
    struct Number {
        NodePtr text = nullptr, mark = nullptr; // mark: the sign of a critical hit
        double amount = 0;
    };
    static constexpr int aboveFighters = 50; // z-order of numbers and texts
    NodePtr playSign(const char* effect) const;
    void showNumber(double change, bool critical);
    NodePtr showStatusText(const char* effect);
    void buildBar();
    void showBar(bool on);
    void AddBlood();
    void SubBlood();

    const std::weak_ptr<BattleHero> hero;
    const CardPtr card;
    const int slot;
    const int zOrder;
    Vec2 home;
    double fullScale = 1, boneHeight = 0, timeScale = 1;
    FigurePtr skeletonNode;
    Rect skeletonNodeSize;            // bounding box of the figure at rest
    double facing = 1;                // the figure's horizontal scale when it looks at its enemies
    bool toTurn = false;              // charmed: fights its own side
    double pushed = 0;                // x offset by which hits push the figure back for a moment
    std::optional<Place> attackPlace; // where the fighter attacks or moves to attack; empty on his own slot
    HERO_ACTION_STATE::Kind heroActionState{};
    HERO_SURVIVAL_STATE::Kind heroSurvivalState = HERO_SURVIVAL_STATE::Live;
    std::map<int, NodePtr> buffAnimations; // by buff id
    Number lost, gained;                   // the latest damage and healing shown
    std::vector<NodePtr> statusTexts;
    std::shared_ptr<Sprite> uiBloodBg;
    std::shared_ptr<Indicator> uiBlood, uiBloodFrame; // uiBloodFrame shows the hp, uiBlood follows it slowly
    int uiBloodNum = 0;    // how many damage numbers are on screen; if any, the hp bar is shown
    NodePtr ultimateLight; // at the fighter's feet during his ultimate
    NodePtr ring;          // arena: shows the fighter's team while he is away from his slot
};
