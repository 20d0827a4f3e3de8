#include "client/Battle/HeroView.h"
#include "client/Battle/BattleSceneParts.h"
#include "core/Log.h"
#include "game/Battle/BattleLogic.h"
#include "game/Battle/HeroController.h"
#include "ui/AnimationManager.h"
#include "ui/Global.h"

namespace {
constexpr double girth = 60; // so much farther others stay away from a giant

constexpr auto slots = HeroControllerState::CardIndex;

int firstOfSide(int slot) { return slots.isOwn(slot) ? slots.self.Begin : slots.enemy.Begin; }
// The front slot of its line: a line is the slots s, s + 3 and s + 6 of a side.
int frontOfLine(int slot) { return firstOfSide(slot) + (slot - firstOfSide(slot)) % slots.rowNum; }

// Of the enemy's monsters.
enum Rank { Follows, Leads, Boss };
int rankOf(const Card& card, int slot) {
    const auto* row =
        slot >= slots.enemy.Begin && card.isMonsterCard() ? findRow<MonsterRow>(card.getId()) : nullptr;
    return row ? row->Type : Follows;
}

bool isRaid() { return BattleLogic->battleType == BATTLE_TYPE::FORTFIELD; }

// The one of the wave who stands above all others; 0: nobody does. In a raid it is he whose hp the long bar shows.
int leader() {
    if (isRaid() && HeroController->heroInfos.contains(BattleScene_Giant)) return BattleScene_Giant;
    int highest = Follows, found = 0;
    for (const auto& [slot, card] : HeroController->heroInfos) {
        const int rank = rankOf(*card, slot);
        if (rank >= highest) found = rank > highest ? slot : 0;
        highest = std::max(highest, rank);
    }
    return found;
}

// Bosses, and heroes whom the mist has taken.
bool isDark(const Card& card, int slot) {
    const HeroRow* row = card.getHeroEntry();
    if (!row || slot < slots.enemy.Begin || !card.isMonsterCard()) return false;
    return row->BoneRes.starts_with("hero_") || rankOf(card, slot) == Boss;
}

// With whom the fight ends; 0: the last wave has nobody who stands above all others.
int lastBoss() {
    if (isRaid()) return leader();
    const int slot = BattleLogic->curBattleCount == 1 ? leader() : 0;
    return slot != 0 && isDark(*HeroController->heroInfos.at(slot), slot) ? slot : 0;
}
} // namespace

// Own side 1 to 9, the front row first; then the enemy.
const HeroView::Place& HeroView::CardPos(int slot) {
    static constexpr Place places[] = {{{478, 319}, 3},  {{508, 269}, 6}, {{418, 185}, 8}, {{237, 327}, 2},
                                       {{337, 279}, 5},  {{267, 178}, 9}, {{157, 309}, 1}, {{187, 269}, 4},
                                       {{117, 188}, 7},  {{740, 260}, 3}, {{740, 245}, 6}, {{800, 195}, 8},
                                       {{855, 285}, 1},  {{855, 270}, 5}, {{940, 185}, 9}, {{1000, 275}, 2},
                                       {{1000, 265}, 4}, {{1060, 210}, 7}};
    return places[std::clamp(slot, 1, slots.allMax) - 1];
}

// The raid's giant stands behind his followers: he and the one there change places.
const HeroView::Place& HeroView::seenAt(int slot) {
    constexpr int giant = BattleScene_Giant, behind = 17;
    const bool changes = isRaid() && (slot == giant || slot == behind);
    return CardPos(changes ? giant + behind - slot : slot);
}

HeroView* HeroView::on(int slot) {
    BattleHero* hero = HeroController_Get(slot);
    return hero ? dynamic_cast<HeroView*>(&hero->getModel()) : nullptr;
}

HeroView* HeroView::seenOn(int slot) {
    const auto& views = battleLayer->heroViews;
    const auto last =
        std::find_if(views.rbegin(), views.rend(), [slot](auto& it) { return it->slot == slot; });
    return last == views.rend() ? nullptr : last->get();
}

Vec2 HeroView::homeOf(int slot) {
    const HeroView* view = seenOn(slot);
    return view ? view->home : seenAt(slot).pos;
}

std::string HeroView::figureOf(const Card& card, int slot) {
    const HeroRow* row = card.getHeroEntry();
    if (!row) return "";
    if (!isDark(card, slot)) return row->BoneRes;
    const bool giant = isRaid() && rankOf(card, slot) == Boss;
    return SkeletonManager_Taken(row->BoneRes, giant ? "boss" : "foe");
}

HeroView::HeroView(const std::shared_ptr<BattleHero>& itsHero)
    : hero(itsHero), card(itsHero->card), slot(itsHero->getPos()), zOrder(seenAt(slot).zOrder),
      home(seenAt(slot).pos) {}

void HeroView::init() {
    squeeze = Squeeze::Evenly; // on every screen it keeps its shape
    const HeroRow* row = card->getHeroEntry();
    fullScale = 0.85 * (row ? row->scale : 100) / 100;
    boneHeight = row ? row->BoneHeight : 0;
    const auto handler = [this](const FigureEvent& event) { EventHandler(event); };
    skeletonNode = SkeletonManager_New({.name = figureOf(*card, slot),
                                        .src = self(),
                                        .showAnimation = !own(), // who is on the player's side runs in
                                        .completeFunc = handler,
                                        .eventFunc = handler});
    skeletonNode->update(0);
    if (walksIn()) skeletonNode->length("move"); // read now: all of them begin to walk in one frame
    const int walk = HeroController->WalkType;
    if (own() ? walk == BATTLE_APPEAR_TYPE::DynamicSreen : walk == BATTLE_APPEAR_TYPE::SideStaticSreen)
        skeletonNode->setOpacity(0); // it appears in its place
    skeletonNode->setMix("move", "idle", 0);
    skeletonNode->setMix("idle", "move", 0);
    const int first = own() ? 0 : leader(); // who is seen at once: the others stand back
    leads = first == slot;
    ends = leads && lastBoss() == slot;
    giant = ends && isRaid();
    bulk = !leads ? (first != 0 ? 0.88 : 1) : giant ? 2 : ends ? 1.35 : 1.2;
    boneHeight *= bulk;
    facing = side() * skeletonNode->scaleX() * bulk;
    reSetFacing();
    takePlace();
    setPosition(home.x - 0.2958 * Global.winSize.width * side(), home.y);
    setScale(fullScale);
    resetZOrder();
    buildBar();
    if (BattleLogic->battleType == BATTLE_TYPE::Area) add(ring = atFeet("kit/ring", 150), -2);
}

// That of the table, unless the screen's edge cuts him off there, or the other side is too near.
void HeroView::takePlace() {
    const double most = giant ? 200 : leads ? 90 : 60, mist = giant ? -16 : 0;
    const Rect box = skeletonNode->boundingBox();
    const double left = home.x + box.x * fullScale, right = left + box.width * fullScale;
    home.x += std::clamp(-left - mist, 0.0, most) - std::clamp(right - DesignWidth - mist, 0.0, most);
    // Where heroes meet heroes both have large ones in front: they don't touch.
    constexpr double middle = 630, gap = 40;
    const int mode = BattleLogic->battleType;
    if (mode == BATTLE_TYPE::Area || mode == BATTLE_TYPE::ProtectXian) {
        double back = std::clamp(gap + side() * ((own() ? right : left) - middle), 0.0, 40.0);
        // The enemies' third stands close before them and would hide a face: he goes back with them.
        constexpr int front = slots.enemy.Begin, third = front + 2;
        for (const auto& other : battleLayer->heroViews)
            if (slot == third && other->slot >= front && other->slot < third)
                back = std::max(back, other->home.x - seenAt(other->slot).pos.x);
        home.x -= side() * back;
    }
    tall = (box.y + box.height) * fullScale;
    constexpr double belowHisBar = 560;
    if (giant) home.y = std::min(home.y, belowHisBar - tall);
}

// He comes nearer as he grows, so far that his bar and the numbers above it stay below the counters.
void HeroView::grow(double factor) {
    constexpr double highest = 530;
    setScale(fullScale *= factor);
    home.y = std::min(home.y, highest - barHeight() * fullScale);
    setY(std::min(position().y, home.y));
}

BattleHero* HeroView::fighter() const {
    const auto living = hero.lock();
    return living && HeroController_Get(slot) == living.get() ? living.get() : nullptr;
}
const BattleSkill* HeroView::skill() const {
    const BattleHero* it = fighter();
    return it && it->curSkill ? &*it->curSkill : nullptr;
}
const HitTarget* HeroView::target() const {
    const BattleHero* it = fighter();
    return it && it->hitTarget ? &*it->hitTarget : nullptr;
}
bool HeroView::held() const {
    const BattleHero* it = fighter();
    return it && it->CheckState(CheckState::Hit) == HitState::Stop;
}

void HeroView::gotoAndPlay(const std::string& animation, bool loop) {
    SkeletonManager_SetAnimation(*skeletonNode, animation, loop);
    if (animation != "idle") skeletonNode->setTimeScale(timeScale);
    if (animation != "hit" || unseen) return recolour();
    constexpr Color blushes{255, 175, 165}; // all of a large one in plain red would be an alarm
    if (ends)
        skeletonNode->setColor(blushes);
    else
        colour(ColorProgram::BlendRed);
    after(*BattleScene_GetRunLayer(), 0.2, [this] { recolour(); }); // whatever befalls it, also in the dark
}

// With its feet where they touch the ground: a figure's steps are drawn for so many units a second.
void HeroView::goRunning(double speed) {
    constexpr double drawn = 634.5;
    gotoAndPlay("move", true);
    skeletonNode->setTimeScale(speed / (drawn * fullScale * std::abs(facing)));
}

void HeroView::ActionStateChange(HERO_ACTION_STATE::Kind state, const HeroActionArg& arg) {
    if (heroSurvivalState != HERO_SURVIVAL_STATE::Live) return;
    switch (state) {
    case HERO_ACTION_STATE::Appear:
        AppearAction();
        break;
    case HERO_ACTION_STATE::Exit:
        ExitAction();
        break;
    case HERO_ACTION_STATE::Idle:
        gotoAndPlay(stuns > 0 ? "stunned" : "idle", true);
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
        if (event.name == "lands") lands();
    } else if (event.animation == "dead") {
        SurvivalStateChange(HERO_SURVIVAL_STATE::Dead);
    } else if (event.animation == "hit" ||
               (event.animation.starts_with("atk") && event.animation <= "atk5")) {
        ActionStateChange(HERO_ACTION_STATE::Idle);
    }
}

// --- coming and going

bool HeroView::walksIn() const {
    return own() || HeroController->WalkType == BATTLE_APPEAR_TYPE::StaticSreen;
}

void HeroView::AppearAction() {
    const double width = Global.winSize.width;
    const bool dynamic = HeroController->WalkType == BATTLE_APPEAR_TYPE::DynamicSreen;
    const bool inPlace = own() ? dynamic : HeroController->WalkType == BATTLE_APPEAR_TYPE::SideStaticSreen;
    const double time = dynamic ? HeroController->WalkInTime2 : HeroController->WalkInTime;
    if (!own()) home += givesWay();
    stopActions(); // the way out of the wave before may not be at its end
    pushed = 0;
    timeScale = 1;
    setPosition(home.x - (inPlace ? 0 : dynamic ? 0.5 : 0.2958) * width * side(), home.y);
    if (walksIn()) {
        constexpr double inPlaceSpeed = 380; // the ground runs below it
        goRunning(inPlace ? inPlaceSpeed : std::abs(home.x - position().x) / (time / 1000));
    }
    if (inPlace) return appear(time);
    run(act::sequence({act::moveTo(time / 1000, home), act::call([this] {
                           arrive();
                           timeScale = 1;
                       })}));
}

// Enemies stand close together: so far one gives way that nobody before him, nor a leader's bar, hides his face.
Vec2 HeroView::givesWay() const {
    constexpr double reach = 75, face = 0.35, bar = 30, most = 40;
    const Vec2 place = seenAt(slot).pos;
    Vec2 way{0, 0};
    if (giant) return way;
    for (const auto& other : battleLayer->heroViews) {
        const double beside = place.x - other->home.x;
        if (other->own() || other->zOrder <= zOrder || std::abs(beside) > reach) continue;
        const double hidden = other->home.y + other->tall + (other->leads ? bar : 0) - place.y - face * tall;
        way.y = std::max(way.y, std::min(hidden, most));
        if (hidden > most) way.x = std::copysign(most, beside);
    }
    return way;
}

void HeroView::arrive() {
    ActionStateChange(HERO_ACTION_STATE::Idle);
    if (leads) after(*BattleScene_GetLayer(), ends ? 0.1 : 0.5, [this] { comeForward(ends); });
}

void HeroView::appear(double milliseconds) {
    skeletonNode->setOpacity(0);
    Node& field = *BattleScene_GetLayer();
    const int boss = own() ? 0 : lastBoss();
    const double begins = boss == 0 ? 0.5 : boss == slot ? 0.75 : 0.25; // he comes last
    // The mist is gone when the fight begins: an ultimate would hold it, and hide them all.
    after(field, begins * milliseconds / 1000, [this, &field, large = boss == slot] {
        const double size = large ? 1.11 * bulk : 1;
        playAnimation({.animationName = "battleshow_01", .pos = position(), .zOrder = 100})->setScale(size);
        if (large) BattleScene_Jolt(2);
        after(field, 0.2, [this] {
            skeletonNode->setOpacity(125);
            skeletonNode->run(act::fadeTo(0.3, 255));
            arrive();
        });
    });
}

void HeroView::ExitAction() {
    stopActions();
    pushed = 0;
    const double time = HeroController->WalkOutTime / 1000, to = Global.winSize.width + 500;
    goRunning((to - position().x) / time);
    run(act::sequence({act::moveTo(time, {to, position().y}), act::call([this] { timeScale = 1; })}));
}

// --- attacks and moves

// How long a part of its attack takes. Blows fall at the fighter's own speed: what it throws arrives with them.
double HeroView::seconds(double milliseconds) const { return milliseconds / 1000 / std::max(0.1, timeScale); }

bool HeroView::castsUltimate() const {
    const BattleSkill* it = skill();
    return it && it->skillcfg->isUltimate();
}

// Both sides may have the same heroes: the light in which one stands alone has the colour of his side.
void HeroView::isUltimateSkill() {
    if (!castsUltimate() || (!own() && BattleLogic->battleType != BATTLE_TYPE::Area)) return;
    setZ(aboveTheDark);
    inShade = false;
    // What befell him before seems to befall him now.
    after(*BattleScene_GetRunLayer(), 0.15, [this] { texts.fadeOut(); });
    if (spot) return;
    add(spot = std::make_shared<Node>(), -2);
    spot->add(atFeet("kit/glow", 300));
    spot->add(atFeet("kit/ring", 190));
}

// In the colour of its side.
NodePtr HeroView::atFeet(const char* picture, double width) const {
    constexpr Color green{120, 235, 90}, red{255, 80, 70};
    const auto light = Sprite::create(std::string(Dir::Effect) + picture);
    light->setScale(width / light->size().width, 0.36 * width / light->size().height);
    light->setColor(own() ? green : red);
    return light;
}

// Among the others' ranks nobody knows whose he is, if both sides have the same heroes.
void HeroView::showSide() {
    if (!ring) return;
    constexpr double near = 40, far = 110;
    const double away = std::hypot(position().x - home.x, position().y - home.y);
    const bool strays = away > near && !spot && heroSurvivalState == HERO_SURVIVAL_STATE::Live &&
                        heroActionState != HERO_ACTION_STATE::Appear;
    ring->setVisible(strays);
    if (strays) ring->setOpacity(static_cast<int>(255 * std::min(1.0, (away - near) / (far - near))));
}

void HeroView::resetZOrder() {
    setZ(zOrder);
    if (spot) std::exchange(spot, nullptr)->remove();
}

void HeroView::AttackAction(int number) {
    const BattleSkill* it = skill();
    if (!it) return Log_PrintInfo("HeroView:AttackAction hero return nil");
    const AnimationRow& row = *it->animationcfg;
    if (row.MoveType == MoveType::Walks)
        move(false, [this, number] { playAttack(number); });
    else if (row.MoveType != MoveType::Appears)
        playAttack(number); // who jumps is carried by the figure's own events
    isUltimateSkill();
    attackName();
    amStart();
    amEnd();
    PlaySound(row.soundStart);
}

void HeroView::move(bool back, const std::function<void()>& onComplete) {
    const BattleSkill* it = skill();
    if (!it) return Log_PrintInfo("HeroView:MoveAction hero return nil");
    const AnimationRow& row = *it->animationcfg;
    stopActions();
    setScale(fullScale); // a blow may have been squashing it
    pushed = 0;
    strikesAt.reset();
    if (back) {
        resetZOrder();
        reSetFacing();
        run(act::moveTo(seconds(row.MoveBackTime), home));
        return;
    }
    auto to = target() ? needMoveToPos(row) : std::nullopt;
    if (!to) {
        Log_PrintInfo("HeroView:move() needMoveToPos return nil");
        return StopAnimation();
    }
    const int nearer = besideOthers(*to);
    if (*to != home) strikesAt = to;
    const auto& targets = target()->dst;
    if (const HeroView* first = targets && !targets->empty() ? on(targets->front().dstIdx) : nullptr;
        first && row.MoveType != MoveType::Walks &&
        z() < aboveTheDark) // a leaping ultimate stays above the dark
        setZ(first->zOrder + 2 + nearer);
    // Also a move of no length onto its own place: what flies starts at its end.
    const bool atOnce = row.MoveTime == 0;
    if (atOnce) goTo(*to);
    run(act::sequence(
        {atOnce ? act::delay(0) : act::moveTo(seconds(row.MoveTime), *to), act::call([this, onComplete] {
             if (onComplete) onComplete();
             amFly();
         })}));
}

// Two who strike the same one would stand on one spot: who comes later leaves the other half a body of room. Who has the
// nearer place stays nearer to us; tells whether that is he (1), the other (-1) or nobody.
int HeroView::besideOthers(Vec2& place) const {
    constexpr double same = 40;
    constexpr Vec2 aside{50, 36};
    int nearer = 0;
    for (const auto& other : battleLayer->heroViews) {
        if (other.get() == this || other->own() != own() || !other->strikesAt || place == home ||
            other->heroSurvivalState != HERO_SURVIVAL_STATE::Live ||
            std::hypot(place.x - other->strikesAt->x, place.y - other->strikesAt->y) > same)
            continue;
        nearer = home.y < other->home.y ? 1 : -1;
        place += Vec2{-aside.x * side(), -aside.y * nearer};
    }
    return nearer;
}

void HeroView::StopAnimation() {
    stopActions();
    skeletonNode->stopActions();
    skeletonNode->setPosition(0, 0); // it may have been dodging
    skeletonNode->setOpacity(255);   // or about to appear
    ActionStateChange(HERO_ACTION_STATE::Idle);
    reSetFacing();
    resetZOrder();
    setScale(fullScale);
    resetPos(); // stunned in a leap, it would stand among its enemies
}

void HeroView::resetPos() {
    pushed = 0;
    strikesAt.reset();
    goTo(home);
}

// At once, but nobody vanishes here and stands there.
void HeroView::goTo(Vec2 place) {
    constexpr int goes = 1;
    constexpr double step = 20;
    stopActions(goes);
    if (std::hypot(place.x - position().x, place.y - position().y) < step) return setPosition(place);
    run(act::moveTo(0.15, place), goes);
}

void HeroView::stopTime() {
    for (const NodePtr& child : children())
        if (child->tag != BattleScene_RunsOn) child->setPaused(true);
    setPaused(true);
}

void HeroView::starTime() {
    for (const NodePtr& child : children()) child->setPaused(false);
    if (held()) skeletonNode->setPaused(true);
    setPaused(false);
}

void HeroView::NeedToFacing(const HitTarget& use, const AnimationRow& row) {
    std::optional<Vec2> point;
    const bool hasTargets = use.dst && !use.dst->empty();
    if (row.HitType == HitType::Area)
        point = areaPoint(row, use);
    else if (hasTargets && on(use.dst->front().dstIdx))
        point = getHitPosition(row.HitPosition, use.dst->front().dstIdx);
    if (point) skeletonNode->setScale(side() * (point->x < position().x ? -1 : 1) * facing, std::abs(facing));
}

// --- being hit

bool HeroView::HitAction(const HeroActionArg& arg) {
    const bool ready =
        heroActionState == HERO_ACTION_STATE::Idle || heroActionState == HERO_ACTION_STATE::Hit;
    if (arg.hittype <= 0 || !ready) return false;
    constexpr int squash = 4;
    if (arg.hittype >= squash) {
        if (arg.hittype == squash)
            run(act::sequence({act::scaleTo(0.05, fullScale, 0.8 * fullScale),
                               act::call([this] { ActionStateChange(HERO_ACTION_STATE::Idle); }),
                               act::delay(0.1), act::scaleTo(0.05, fullScale, fullScale)}));
        reSetFacing();
        return false;
    }
    gotoAndPlay("hit");
    if (arg.hittime < 33) return true;
    // The blow holds it for a moment, a little out of its place.
    Node& field = *BattleScene_GetLayer();
    after(field, 0.033, [this, &field, time = arg.hittime / 1000.0] {
        if (heroActionState != HERO_ACTION_STATE::Hit || heroSurvivalState != HERO_SURVIVAL_STATE::Live)
            return;
        const double push = -10 * side();
        skeletonNode->setPaused(true);
        pushed += push;
        setX(position().x + push);
        after(field, time, [this, push] {
            if (!held()) skeletonNode->setPaused(false);
            if (pushed == 0) return; // meanwhile it has been put somewhere else
            pushed -= push;
            setX(position().x - push);
        });
    });
    return true;
}

void HeroView::DeadAction() {
    SurvivalStateChange(HERO_SURVIVAL_STATE::Ghost);
    skeletonNode->setPaused(false);
    setPaused(false);
    stopActions();
    unseen = stone = false;
    showBar(false);
    texts.dropWords(); // nobody asks what slows him now
    gotoAndPlay("dead");
    BattleScene_Excite();
    if (ends) falls();
    if (slot == battleLayer->boss) BattleLogic->hooks->BattleScene_SetHeroHp(slot, 0);
    // Nobody takes it for one who still fights: it lies behind all of them, in their shadow.
    constexpr Color shadow{110, 112, 165};
    setZ(zOrder -= 10);
    skeletonNode->setColor(shadow);
    pale();
    if (!own() || !HeroController_GetProtagonistHero()) return;
    // Its light flies to the protagonist.
    const NodePtr display = BattleScene_GetWidget();
    playAnimation({.animationName = "skill_energy_cs", .src = display, .pos = position(), .zOrder = 100});
    after(*BattleScene_GetLayer(), 0.5, [this, display] {
        const NodePtr light = playAnimation(
            {.animationName = "skill_Par_energy", .src = display, .pos = position(), .zOrder = 100});
        const Vec2 panel{0.85 * Global.winSize.width, 0.2 * Global.winSize.height};
        light->run(
            act::sequence({act::moveTo(BattleLogic->config.DeadPowerTime / 1000.0, panel), act::remove()}));
    });
}

void HeroView::pale() {
    if (ends) return slideIn(); // his fall is to be seen
    constexpr int pales = 2;
    skeletonNode->run(act::sequence({act::delay(fallTime), act::fadeTo(0.4, 150)}), pales);
}
void HeroView::fallLater(double seconds) {
    fallTime += seconds;
    pale();
}

// Who tips over where the screen ends slides so far that all of him lies on it.
void HeroView::slideIn() {
    constexpr int slides = 3;
    constexpr double lies = 0.85, margin = 12; // of the animation
    const FigurePtr fallen = Figure::create(skeletonNode->name);
    if (!fallen) return;
    fallen->setScale(skeletonNode->scaleX(), skeletonNode->scaleY());
    SkeletonManager_SetAnimation(*fallen, "dead");
    fallen->update(lies * fallen->length("dead"));
    const Rect box = fallen->boundingBox();
    home.x = std::min(position().x, DesignWidth - margin - (box.x + box.width) * fullScale);
    run(act::ease(Ease::QuadOut, act::moveTo(fallTime, {home.x, position().y})), slides);
}

// What he had taken breaks out of him.
void HeroView::falls() {
    playAnimation(
        {.animationName = "boss_falls", .src = self(), .pos = {0, tall / 2 / fullScale}, .zOrder = -1})
        ->setScale(std::max(1.2, tall / 180));
    BattleScene_Jolt(3);
}
void HeroView::lands() {
    constexpr double wide = 330; // who has the effect's own size
    const Rect box = skeletonNode->boundingBox();
    playAnimation(
        {.animationName = "boss_lands", .src = self(), .pos = {box.x + box.width / 2, 0}, .zOrder = -1})
        ->setScale(box.width / wide);
    BattleScene_Jolt(1);
}

void HeroView::SurvivalStateChange(HERO_SURVIVAL_STATE::Kind state) {
    heroSurvivalState = state;
    if (BattleHero* it = fighter()) it->setSurvivalState(state);
    if (state != HERO_SURVIVAL_STATE::Dead) return;
    constexpr double lies = 2, fades = 0.5;
    after(*BattleScene_GetLayer(), lies, [this] {
        colour(ColorProgram::Gray);
        skeletonNode->run(act::fadeOut(fades));
        after(*this, fades, [this] { setVisible(false); });
    });
}

// Who has won shows it, each in the way that is his own. One who still strikes comes home first.
void HeroView::cheer() {
    if (heroSurvivalState != HERO_SURVIVAL_STATE::Live || held() || stuns > 0) return;
    Node& clock = *BattleScene_GetRunLayer();
    if (heroActionState != HERO_ACTION_STATE::Idle) return after(clock, 0.1, [this] { cheer(); });
    heroActionState = HERO_ACTION_STATE::Atk; // its end leads back to rest
    timeScale = 1;
    gotoAndPlay("atk3");
    const auto hop = [](double height) {
        return act::sequence({act::ease(Ease::QuadOut, act::moveBy(0.14, {0, height})),
                              act::ease(Ease::QuadIn, act::moveBy(0.14, {0, -height}))});
    };
    run(act::sequence({hop(46), hop(28), act::delay(0.2), hop(46), hop(28)}));
    after(clock, 1.5, [this] { cheer(); });
}

// --- points of the field

// How far it stays away from a point, on its own side of it.
double HeroView::getWidthOffset(std::optional<double> x) const {
    const BattleSkill* it = skill();
    if (!it) return 0;
    double span =
        it->animationcfg->AtkSpan * fullScale * bulk + (giant ? girth : 0); // his weapon grows with him
    if (toTurn && x) {
        span *= side();
        if (*x < position().x) span = -span;
    }
    return -side() * span;
}

// The middle of a group of slots of the other side, by the code that the target choice gave it.
std::optional<Vec2> HeroView::getRangePos(int code) const {
    static const std::vector<int> groups[] = {{},           {1, 2},       {2, 3}, {1, 2, 4, 5}, {2, 3, 5, 6},
                                              {4, 5, 7, 8}, {5, 6, 8, 9}, {7, 8}, {8, 9},       {5},
                                              {2},          {2, 5},       {5, 8}, {8}};
    if (code < 1 || code >= static_cast<int>(std::size(groups))) return std::nullopt;
    Vec2 sum{0, 0};
    for (const int place : groups[code]) sum += seenAt(place + (own() ? slots.selfMax : 0)).pos;
    return sum / static_cast<double>(groups[code].size());
}

std::optional<Vec2> HeroView::needMoveToPos(const AnimationRow& row) const {
    const HitTarget& use = *target();
    const int first = use.dst && !use.dst->empty() ? use.dst->front().dstIdx : 0;
    const int ownSide = own() ? 0 : slots.selfMax, otherSide = own() ? slots.selfMax : 0;
    const auto before = [this](Vec2 point) { return point + Vec2{getWidthOffset(), 0}; };
    const HeroView* struck = on(first);
    switch (row.ActionPosition) {
    case ActionPosition::Home:
        return home;
    case ActionPosition::Target: {
        if (first == 0) return home;
        if (!struck) return std::nullopt;
        const double away = getWidthOffset(struck->position().x);
        return struck->position() + Vec2{away + (struck->giant ? std::copysign(girth, away) : 0), 0};
    }
    case ActionPosition::LineFront:
        return first == 0 ? home : before(CardPos(frontOfLine(first)).pos);
    case ActionPosition::Group:
        return before(getRangePos(use.rangePos.value_or(0)).value_or(home));
    case ActionPosition::OwnMiddle:
        return before(CardPos(5 + ownSide).pos);
    case ActionPosition::TheirMiddle:
        return before(CardPos(5 + otherSide).pos);
    case ActionPosition::LineEnd:
        return first == 0 ? home : before(CardPos(frontOfLine(first) + 2 * slots.rowNum).pos);
    case ActionPosition::TheirRear:
        return before(CardPos(8 + otherSide).pos);
    case ActionPosition::SameHeight: {
        const auto range = getRangePos(use.rangePos.value_or(0));
        return Vec2{position().x, range ? range->y : struck ? struck->position().y : home.y};
    }
    default:
        Log_PrintInfo("HeroView:needMoveToPos pType is out of range", row.ActionPosition);
        return std::nullopt;
    }
}

Vec2 HeroView::getHitPosition(int kind, int index) const {
    const int ownSide = own() ? 0 : slots.selfMax, otherSide = own() ? slots.selfMax : 0;
    const HeroView* view = on(index);
    switch (kind) {
    case HitPosition::Body:
        return view ? view->position() + Vec2{0, boneHeight * fullScale / 2} : home;
    case HitPosition::Group:
        if (const auto range = getRangePos(index)) return *range;
        break;
    case HitPosition::Line:
        if (index < 1 || index > slots.allMax) break;
        return (CardPos(frontOfLine(index)).pos + CardPos(frontOfLine(index) + 2 * slots.rowNum).pos) / 2.0;
    case HitPosition::TheirMiddle:
        return CardPos(5 + otherSide).pos;
    case HitPosition::Caster:
        return position();
    case HitPosition::Feet:
        return view ? view->position() : home;
    case HitPosition::Head:
        return view ? view->position() + Vec2{0, boneHeight} : home;
    case HitPosition::OwnMiddle:
        return CardPos(5 + ownSide).pos;
    default:
        break;
    }
    Log_PrintInfo("HeroView:getHitPosition is wrong pType,pos", kind, index);
    return home;
}
