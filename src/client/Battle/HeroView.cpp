#include "client/Battle/HeroView.h"
#include "client/Battle/BattleSceneParts.h"
#include "core/Log.h"
#include "game/Battle/BattleLogic.h"
#include "game/Battle/HeroController.h"
#include "ui/AnimationManager.h"
#include "ui/Global.h"

namespace {
constexpr auto slots = HeroControllerState::CardIndex;

// Returns the name of a fighter's figure. Bosses, and enemies who look like heroes, have a darker variant.
std::string figureOf(const Card& card, int slot) {
    constexpr int boss = 2;
    const HeroRow* row = card.getHeroEntry();
    if (!row) return "";
    const auto* monster =
        !slots.isOwn(slot) && card.isMonsterCard() ? findRow<MonsterRow>(card.getId()) : nullptr;
    const bool isHeroFigure = row->BoneRes.starts_with("hero_"),
               isMonsterFigure = row->BoneRes.starts_with("monster_");
    return monster && (isHeroFigure || (isMonsterFigure && monster->Type == boss))
               ? SkeletonManager_PossessedName(row->BoneRes)
               : row->BoneRes;
}

bool walksIn(bool own) { return own || HeroController->WalkType == BATTLE_APPEAR_TYPE::StaticSreen; }
bool appearsInPlace(bool own) {
    return HeroController->WalkType ==
           (own ? BATTLE_APPEAR_TYPE::DynamicSreen : BATTLE_APPEAR_TYPE::SideStaticSreen);
}
} // namespace

HeroView* HeroView::viewAt(int slot) {
    BattleHero* hero = HeroController_Get(slot);
    return hero ? dynamic_cast<HeroView*>(&hero->getModel()) : nullptr;
}

// --- the figure

HeroView::HeroView(const std::shared_ptr<BattleHero>& itsHero)
    : hero(itsHero), card(itsHero->card), slot(itsHero->getPos()), zOrder(CardPos(slot).zOrder),
      home(CardPos(slot).pos) {}

void HeroView::init() {
    squeeze = Squeeze::Evenly; // keeps the figure's proportions on every screen
    const HeroRow* row = card->getHeroEntry();
    fullScale = 0.85 * (row ? row->scale : 100) / 100;
    boneHeight = row ? row->BoneHeight : 0;
    const auto handler = [this](const FigureEvent& event) { EventHandler(event); };
    skeletonNode = SkeletonManager_New({.name = figureOf(*card, slot),
                                        .src = self(),
                                        .showAnimation = !isOwn(), // own heroes don't start idle: they run in
                                        .completeFunc = handler,
                                        .eventFunc = handler});
    skeletonNode->update(0);
    // The first call of length() loads an animation, which takes time. Loads "move" now, and "idle" for each
    // fighter at another moment, so that no single frame takes too long.
    if (walksIn(isOwn())) {
        skeletonNode->length("move");
        after(steadyClock(), 0.1 + slot / 30.0, [this] { skeletonNode->length("idle"); });
    }
    if (appearsInPlace(isOwn())) skeletonNode->setOpacity(0);
    skeletonNode->setMix("move", "idle", 0);
    skeletonNode->setMix("idle", "move", 0);
    facing = side() * skeletonNode->scaleX();
    reSetFacing();
    skeletonNodeSize = skeletonNode->boundingBox();
    setPosition(home.x - 0.2958 * Global.winSize.width * side(), home.y);
    setScale(fullScale);
    resetZOrder();
    buildBar();
    if (BattleLogic->battleType == BATTLE_TYPE::Area) add(ring = createFeetLight("kit/ring", 150), -2);
}

void HeroView::grow(double factor) { setScale(fullScale *= factor); }

BattleHero* HeroView::fighter() const {
    const auto living = hero.lock();
    return living && HeroController_Get(slot) == living.get() ? living.get() : nullptr;
}
const BattleSkill* HeroView::skill() const {
    const BattleHero* current = fighter();
    return current && current->curSkill ? &*current->curSkill : nullptr;
}
const HitTarget* HeroView::target() const {
    const BattleHero* current = fighter();
    return current && current->hitTarget ? &*current->hitTarget : nullptr;
}
bool HeroView::isImmobile() const {
    const BattleHero* current = fighter();
    return current && current->CheckState(CheckState::Hit) == HitState::Stop;
}

Node& HeroView::fieldClock() { return *BattleScene_GetLayer(); }
Node& HeroView::steadyClock() { return *BattleScene_GetRunLayer(); }
Node& HeroView::castClock() const { return castsUltimate() ? *skeletonNode : fieldClock(); }

// Sets the figure's shader. Does nothing while a status makes the fighter invisible to his enemies: the
// shader that draws him translucent must stay.
void HeroView::setShader(ProgramType program) {
    const BattleHero* current = fighter();
    if (!current || current->getChoose()) skeletonNode->setProgram(program);
}

void HeroView::gotoAndPlay(const std::string& animation, bool loop) {
    SkeletonManager_SetAnimation(*skeletonNode, animation, loop);
    if (animation != "idle") skeletonNode->setTimeScale((animation == "move" ? 0.7 : 1) * timeScale);
    setShader(animation == "hit" ? ProgramType::BlendRed : ProgramType::Normal);
    // This delay must not stop with the fighter, who may be paused until the player has read a text.
    if (animation == "hit")
        after(steadyClock(), 0.2, [this] {
            if (skeletonNode->program() == ProgramType::BlendRed) setShader(ProgramType::Normal);
        });
}

void HeroView::ActionStateChange(HERO_ACTION_STATE::Kind state, const HeroActionArg& arg) {
    if (heroSurvivalState != HERO_SURVIVAL_STATE::Live) return;
    // A charm may have ended during the last attack, see setTurn(). Hits don't interrupt attacks.
    if (!toTurn && state != HERO_ACTION_STATE::Hit) reSetFacing();
    switch (state) {
    case HERO_ACTION_STATE::Appear:
        AppearAction();
        break;
    case HERO_ACTION_STATE::Exit:
        ExitAction();
        break;
    case HERO_ACTION_STATE::Idle:
        gotoAndPlay("idle", true);
        break;
    case HERO_ACTION_STATE::Atk:
        AttackAction(arg.skillAction);
        break;
    case HERO_ACTION_STATE::Hit:
        if (!HitAction(arg)) return;
        break;
    case HERO_ACTION_STATE::Dead:
        DeadAction();
        break;
    case HERO_ACTION_STATE::Move:
        move(false);
        break;
    }
    heroActionState = state;
}

void HeroView::EventHandler(const FigureEvent& event) {
    if (event.type == "event") {
        if (event.name == "moveTarget") move(false);
        if (event.name == "moveBackTarget") move(true);
    } else if (event.animation == "dead") {
        SurvivalStateChange(HERO_SURVIVAL_STATE::Dead);
    } else if (event.animation == "hit" ||
               (event.animation.starts_with("atk") && event.animation <= "atk5")) {
        ActionStateChange(HERO_ACTION_STATE::Idle);
    }
}

// --- coming and going

void HeroView::AppearAction() {
    const bool dynamic = HeroController->WalkType == BATTLE_APPEAR_TYPE::DynamicSreen;
    const double time = (dynamic ? HeroController->WalkInTime2 : HeroController->WalkInTime) / 1000;
    const double entryDistance = appearsInPlace(isOwn()) ? 0 : dynamic ? 0.5 : 0.2958;
    setHome();
    leavePlace(); // he may still walk off the field after the previous wave
    setPosition(home.x - entryDistance * Global.winSize.width * side(), home.y);
    if (walksIn(isOwn())) gotoAndPlay("move", true);
    if (entryDistance == 0) return appear(time);
    run(act::sequence({act::moveTo(time, home), act::call([this] {
                           ActionStateChange(HERO_ACTION_STATE::Idle);
                           timeScale = 1;
                       })}));
}

void HeroView::appear(double seconds) {
    skeletonNode->setOpacity(0);
    after(fieldClock(), seconds, [this] {
        playAnimation({.animationName = "battleshow_01", .pos = position(), .zOrder = 100});
        after(fieldClock(), 0.2, [this] {
            skeletonNode->setOpacity(125);
            skeletonNode->run(act::fadeTo(0.3, 255));
            ActionStateChange(HERO_ACTION_STATE::Idle);
        });
    });
}

void HeroView::ExitAction() {
    stopActions();
    pushed = 0; // but keeps attackPlace, and so his z-order
    gotoAndPlay("move", true);
    run(act::sequence(
        {act::moveTo(HeroController->WalkOutTime / 1000, {Global.winSize.width + 500, position().y}),
         act::call([this] { timeScale = 1; })}));
}

// --- attacks and moves

bool HeroView::castsUltimate() const {
    const BattleSkill* current = skill();
    return current && current->skillcfg->isUltimate();
}

// Draws the caster of an ultimate above the darkened field, with a light in his side's colour, because both
// sides may have the same heroes.
void HeroView::isUltimateSkill() {
    if (!castsUltimate() || (!isOwn() && BattleLogic->battleType != BATTLE_TYPE::Area)) return;
    setZ(aboveDarkField);
    if (ultimateLight) return;
    add(ultimateLight = std::make_shared<Node>(), -2);
    ultimateLight->add(createFeetLight("kit/glow", 300));
    ultimateLight->add(createFeetLight("kit/ring", 190));
}

// Creates a light for the feet, in the colour of the fighter's side.
NodePtr HeroView::createFeetLight(const char* picture, double width) const {
    constexpr Color green{120, 235, 90}, red{255, 80, 70};
    const auto light = Sprite::create(std::string(Dir::Effect) + picture);
    light->setScale(width / light->size().width, 0.36 * width / light->size().height);
    light->setColor(isOwn() ? green : red);
    return light;
}

// In the arena, both sides may have the same heroes. So a fighter who is away from his slot gets a ring in
// the colour of his side.
void HeroView::showSide() {
    if (!ring) return;
    constexpr double near = 40, far = 110;
    const double distance = std::hypot(position().x - home.x, position().y - home.y);
    const bool isAway = distance > near && !ultimateLight && heroSurvivalState == HERO_SURVIVAL_STATE::Live &&
                        heroActionState != HERO_ACTION_STATE::Appear;
    ring->setVisible(isAway);
    if (isAway) ring->setOpacity(static_cast<int>(255 * std::min(1.0, (distance - near) / (far - near))));
}

void HeroView::resetZOrder() {
    setZ(attackPlace ? attackPlace->zOrder : zOrder);
    removeNode(ultimateLight);
}

void HeroView::AttackAction(int number) {
    const BattleSkill* current = skill();
    if (!current) return Log_PrintInfo("HeroView:AttackAction hero return nil");
    const AnimationRow& row = *current->animationcfg;
    if (row.MoveType == MoveType::Walks)
        move(false, [this, number] { ReportAttack(number); });
    else if (row.MoveType != MoveType::Appears)
        ReportAttack(number); // attacks at once; if he has to leap, events in the animation call move()
    isUltimateSkill();
    attackName();
    amStart();
    amEnd();
    PlaySound(row.soundStart);
}

void HeroView::move(bool back, const std::function<void()>& onComplete) {
    const BattleSkill* current = skill();
    if (!current) return Log_PrintInfo("HeroView:MoveAction hero return nil");
    const AnimationRow& row = *current->animationcfg;
    leavePlace();
    setScale(fullScale); // a hit may have squashed the figure
    if (back) {
        resetZOrder();
        reSetFacing();
        run(act::moveTo(row.MoveBackTime / 1000.0, home));
        return;
    }
    auto to = target() ? needMoveToPos(row) : std::nullopt;
    if (!to) {
        Log_PrintError("HeroView:move() needMoveToPos return nil");
        return StopAnimation();
    }
    const HeroView* first = viewAt(firstTarget(*target()));
    const int newZ = first && row.MoveType != MoveType::Walks ? first->zOrder + 2 : zOrder;
    if (*to != home) {
        to = placeBesideOthers(*to);
        attackPlace = Place{*to, newZ};
    }
    const bool isAboveDarkField = z() >= aboveDarkField; // only true while the fighter casts an ultimate
    if (!isAboveDarkField) setZ(newZ);
    run(act::sequence({act::moveTo(row.MoveTime / 1000.0, *to), act::call([this, onComplete] {
                           if (onComplete) onComplete();
                           amFly();
                       })}));
}

void HeroView::leavePlace() {
    stopActions();
    pushed = 0;
    attackPlace.reset();
}

void HeroView::StopAnimation() {
    stopActions();
    skeletonNode->stopActions();
    skeletonNode->setOpacity(255); // the figure may have been fading in
    ActionStateChange(HERO_ACTION_STATE::Idle);
    reSetFacing();
    resetZOrder();
    setScale(fullScale);
}

void HeroView::resetPos() {
    leavePlace();
    resetZOrder();
    setPosition(home);
}

void HeroView::stopTime() {
    for (const NodePtr& child : children()) child->setPaused(true);
    setPaused(true);
}

void HeroView::starTime() {
    for (const NodePtr& child : children()) child->setPaused(false);
    if (isImmobile()) skeletonNode->setPaused(true);
    setPaused(false);
}

void HeroView::NeedToFacing(const HitTarget& hitTarget, const AnimationRow& row) {
    std::optional<Vec2> point;
    if (row.HitType == HitType::Area)
        point = areaPoint(row, hitTarget);
    else if (const int first = firstTarget(hitTarget); viewAt(first))
        point = getHitPosition(row.HitPosition, first);
    if (point) skeletonNode->setScale(side() * (point->x < position().x ? -1 : 1) * facing, std::abs(facing));
}

void HeroView::setTurn(bool begins) {
    toTurn = begins;
    // The fighter may still face the teammate whom it attacked last. If that attack is still under way, the
    // fighter turns back only afterwards: ActionStateChange() does that.
    if (!begins && heroActionState != HERO_ACTION_STATE::Atk) reSetFacing();
}

// --- being hit

bool HeroView::HitAction(const HeroActionArg& arg) {
    const bool ready =
        heroActionState == HERO_ACTION_STATE::Idle || heroActionState == HERO_ACTION_STATE::Hit;
    if (arg.hittype <= 0 || !ready) return false;
    constexpr int squashHit = 4;
    if (arg.hittype >= squashHit) {
        if (arg.hittype == squashHit)
            run(act::sequence({act::scaleTo(0.05, fullScale, 0.8 * fullScale),
                               act::call([this] { ActionStateChange(HERO_ACTION_STATE::Idle); }),
                               act::delay(0.1), act::scaleTo(0.05, fullScale, fullScale)}));
        reSetFacing();
        return false;
    }
    gotoAndPlay("hit");
    if (arg.hittime < 33) return true;
    // The hit stops the figure for a moment and pushes it back a little.
    after(fieldClock(), 0.033, [this, time = arg.hittime / 1000.0] {
        if (heroActionState != HERO_ACTION_STATE::Hit || heroSurvivalState != HERO_SURVIVAL_STATE::Live)
            return;
        const double push = -10 * side();
        skeletonNode->setPaused(true);
        pushed += push;
        setX(position().x + push);
        after(fieldClock(), time, [this, push] {
            if (!isImmobile()) skeletonNode->setPaused(false);
            if (pushed == 0) return; // the fighter has been repositioned meanwhile
            pushed -= push;
            setX(position().x - push);
        });
    });
    return true;
}

void HeroView::DeadAction() {
    SurvivalStateChange(HERO_SURVIVAL_STATE::Ghost);
    starTime(); // another fighter's ultimate may have paused him
    stopActions();
    gotoAndPlay("dead");
    BattleScene_LetSpectatorsCheer();
    if (!isOwn() || !HeroController_GetProtagonistHero()) return;
    // A light flies from the fallen hero to the leading hero's panel.
    const NodePtr display = BattleScene_GetWidget();
    playAnimation({.animationName = "skill_energy_cs", .src = display, .pos = position(), .zOrder = 100});
    after(fieldClock(), 0.5, [this, display] {
        const NodePtr light = playAnimation(
            {.animationName = "skill_Par_energy", .src = display, .pos = position(), .zOrder = 100});
        const Vec2 panel{0.85 * Global.winSize.width, 0.2 * Global.winSize.height};
        light->run(
            act::sequence({act::moveTo(BattleLogic->config.DeadPowerTime / 1000.0, panel), act::remove()}));
    });
}

void HeroView::SurvivalStateChange(HERO_SURVIVAL_STATE::Kind state) {
    heroSurvivalState = state;
    if (BattleHero* current = fighter()) current->setSurvivalState(state);
    if (state != HERO_SURVIVAL_STATE::Dead) return;
    constexpr double lyingTime = 2, fadeTime = 0.5;
    after(fieldClock(), lyingTime, [this] {
        setShader(ProgramType::Gray);
        skeletonNode->run(act::fadeOut(fadeTime));
        after(*this, fadeTime, [this] { setVisible(false); });
    });
}

// After a victory, lets the fighter hop and strike again and again. If he is still attacking, waits for the
// end of his attack.
void HeroView::cheer() {
    if (heroSurvivalState != HERO_SURVIVAL_STATE::Live || isImmobile()) return;
    if (heroActionState != HERO_ACTION_STATE::Idle) return after(steadyClock(), 0.1, [this] { cheer(); });
    heroActionState = HERO_ACTION_STATE::Atk; // EventHandler() sets Idle when the animation ends
    timeScale = 1;
    gotoAndPlay("atk3");
    const auto hop = [](double height) {
        return act::sequence({act::ease(Ease::QuadOut, act::moveBy(0.14, {0, height})),
                              act::ease(Ease::QuadIn, act::moveBy(0.14, {0, -height}))});
    };
    run(act::sequence({hop(46), hop(28), act::delay(0.2), hop(46), hop(28)}));
    after(steadyClock(), 1.5, [this] { cheer(); });
}
