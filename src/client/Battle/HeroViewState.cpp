// What a fighter's view tells of its state: losses and gains, the hp bar, buffs and statuses.
#include "client/Battle/BattleSceneParts.h"
#include "client/Battle/HeroView.h"
#include "core/Log.h"
#include "game/Scp/Rows.h"
#include "ui/AnimationManager.h"
#include "ui/Global.h"

namespace {
// The bars of all fighters lie above the whole field, each of their layers in one go.
enum HeroViewZOrder : int { BloodBG = 1, Blood, BloodFrame };

std::shared_ptr<Indicator> bar(const char* picture) {
    return Indicator::create(std::string(Dir::Interface) + "Battle/" + picture, Indicator::Kind::FromLeft);
}
} // namespace

// --- numbers and texts

Vec2 HeroView::aboveHead() const {
    const Vec2 place = BattleScene_GetLayer()->fromWorld(uiBloodBg->worldPosition()) + Vec2{0, 11 + lowered};
    constexpr double highest = 460, beside = 156; // above it there is no room: beside a giant's face then
    return giant && place.y > highest ? Vec2{place.x - beside, highest} : place;
}
Vec2 HeroView::aboveBar() const {
    Vec2 place = aboveHead();
    if (!lives()) place.y = std::min(place.y, aboveLying());
    return place;
}

void HeroView::ShowDamge(const DamageResult& result, int percent, double delay) {
    const bool missed = result.flag == EAttackResultType_Hedge;
    if (result.flag == EAttackResultType_None || (result.damage == 0 && !missed)) return;
    Node &field = *BattleScene_GetLayer(), &goesOn = *BattleScene_GetRunLayer();
    if (!missed) {
        AddBlood();
        uiBloodFrame->setPercent(percent);
        after(field, 0.2, [this, percent] {
            uiBlood->run(act::sequence({act::percentTo(0.5, percent), act::call([this, percent] {
                                            if (percent <= 0) showBar(false);
                                        })}));
        });
    }
    // Of all that happens when the battle is won only the blow itself is told, but of everybody whom it strikes.
    after(goesOn, delay, [this, &goesOn, result, missed, late = battleLayer->texts.last || delay > 0] {
        if (battleLayer->texts.last && late) return;
        if (missed) return dodge();
        texts.count(result.damage, result.flag == EAttackResultType_Fatal);
        after(goesOn, 1.5, [this] { SubBlood(); });
    });
}

void HeroView::ShowTotalDamage(double total) {
    constexpr double counts = 0.1; // of his hp
    if (total < 0 && shareOfHp(total) >= counts)
        after(*BattleScene_GetRunLayer(), 0.5, [this, total] { texts.total(total); });
}

void HeroView::dodge() {
    if (!texts.dodge() || held() || stuns > 0) return;
    constexpr int leans = 1;
    skeletonNode->run(act::sequence({act::ease(Ease::QuadOut, act::moveTo(0.07, {-42.0 * side(), 0})),
                                     act::delay(0.12), act::ease(Ease::QuadIn, act::moveTo(0.14, {0, 0}))}),
                      leans);
}

// Who leads his wave is named, and has his bar for as long as he stands.
void HeroView::comeForward(bool large) {
    AddBlood();
    const auto* row = findRow<MonsterRow>(card->getId());
    if (!row) return;
    constexpr double beside = 320; // clear of what a giant holds
    const Vec2 byHisHead = position() + Vec2{-beside, (boneHeight + 36) * fullScale};
    texts.name(row->Name, large ? 44 : 24, giant ? byHisHead : aboveBar());
}

void HeroView::ShowText(ShowTextType::Kind type) {
    if (!texts.state(type) && own()) BattleScene_ShowText(type, slot);
}

// --- the hp bar

void HeroView::buildBar() {
    uiBloodBg = Sprite::create(std::string(Dir::Interface) + "Battle/fight_progressbar_mask2");
    uiBlood = bar("bg_war_blood_res2_4");
    uiBloodFrame = bar(own() ? "bg_war_blood_res2" : "bg_war_blood_res2_3");
    int order = BloodBG;
    for (const NodePtr& piece : {NodePtr(uiBloodBg), NodePtr(uiBlood), NodePtr(uiBloodFrame)}) {
        piece->setPosition(0, barHeight());
        piece->setGlobalZ(order++);
        if (ends) piece->setScale(1.5);
        add(piece);
    }
    showBar(false);
}

// Whose hp the long bar at the top shows has no other.
void HeroView::showBar(bool on) {
    on = on && slot != battleLayer->boss;
    for (const NodePtr& piece : {NodePtr(uiBloodBg), NodePtr(uiBlood), NodePtr(uiBloodFrame)})
        piece->setVisible(on);
}

void HeroView::AddBlood() {
    ++uiBloodNum;
    inShade = BattleScene_GetsDark();
    showBar(true);
}
void HeroView::SubBlood() {
    uiBloodNum = std::max(0, uiBloodNum - 1);
    if (uiBloodNum == 0) showBar(false);
}

// Two bars that touch look like one: the later one lies lower. In an ultimate's dark only those are lit whose fighters
// are struck meanwhile.
void HeroView::layBar(std::vector<Rect>& others, int light) {
    if (!uiBloodBg->visible()) return;
    constexpr double gap = 2;
    const double scale = uiBloodBg->scaleX() * fullScale;
    const double width = uiBloodBg->size().width * scale + 2 * gap;
    const double height = uiBloodBg->size().height * scale + gap;
    const double y = position().y + barHeight() * fullScale - height / 2;
    Rect room{position().x - width / 2, y, width, height};
    for (const Rect& other : others) // the highest first
        if (!other.intersected(room).empty()) room.y = other.y - room.height;
    others.insert(std::ranges::upper_bound(others, -room.y, {}, [](const Rect& it) { return -it.y; }), room);
    lowered = y - room.y;
    for (const NodePtr& piece : {NodePtr(uiBloodBg), NodePtr(uiBlood), NodePtr(uiBloodFrame)}) {
        piece->setY(barHeight() - lowered / fullScale);
        piece->setOpacity(inShade ? light : 255);
    }
}

// --- buffs and statuses

// It sways from the moment on, or stands firm again.
void HeroView::stun(const BuffRow& buff, int change) {
    if (buff.Type < BuffEffectState_BuffXY || buff.Type > BuffEffectState_BuffYB) return;
    stuns += change;
    if (heroActionState == HERO_ACTION_STATE::Idle) ActionStateChange(HERO_ACTION_STATE::Idle);
}

void HeroView::addBuffAnimation(const BuffRow& buff) {
    stun(buff, 1);
    if (buff.EffectAdd == 0) return;
    const auto* row = findRow<AnimationRow>(buff.EffectAdd);
    if (!row) return Log_PrintInfo("HeroView addBuffAnimation aniConfig is nil", buff.EffectAdd);
    if (const auto held = buffAnimations.extract(buff.Id)) held.mapped()->remove();
    if (row->AmHit.empty()) return;
    // On the figure: in its middle, at its feet or over its head.
    const double height = row->HitPosition == HitPosition::Feet   ? 0
                          : row->HitPosition == HitPosition::Head ? boneHeight / fullScale
                          : giant                                 ? 0.3 * boneHeight // below his face
                                                                  : boneHeight / 2;
    const NodePtr effect = playAnimation({.animationName = row->AmHit,
                                          .src = self(),
                                          .pos = {0, height},
                                          .zOrder = buff.EffectLyer == 0 ? 1 : -1,
                                          .loop = true,
                                          .mirrored = row->HitRotation == 1 && !own()});
    constexpr double giants = 1.7;
    if (giant) effect->setScale(giants * effect->scaleX(), giants);
    buffAnimations[buff.Id] = effect;
}

void HeroView::removeBuffAnimation(const BuffRow& buff) {
    stun(buff, -1);
    if (const auto held = buffAnimations.extract(buff.Id)) held.mapped()->remove();
}

void HeroView::recolour() {
    colour(stone ? ColorProgram::Gray : unseen ? ColorProgram::Translucent : ColorProgram::Normal);
    if (ends && !unseen && heroSurvivalState == HERO_SURVIVAL_STATE::Live) skeletonNode->setColor({});
}

void HeroView::release() {
    if (!held() && !paused()) skeletonNode->setPaused(false);
}

// In full colours he would burn out on bright ground.
void HeroView::Invisible(bool begins) {
    constexpr Color faint{200, 200, 215};
    unseen = begins;
    if (heroSurvivalState == HERO_SURVIVAL_STATE::Live) skeletonNode->setColor(begins ? faint : Color{});
    recolour();
}

void HeroView::Floating(bool begins) {
    if (begins) {
        stopActions();
        ActionStateChange(HERO_ACTION_STATE::Idle);
        run(act::moveTo(0.2, {home.x, home.y + 50}));
    } else { // in its own place, wherever a leap had taken it; a freeze meanwhile has held the figure
        release();
        run(act::moveTo(0.1, home));
    }
}

void HeroView::Frozen(bool begins) {
    if (begins) { // caught in a leap its body would be beside its feet
        constexpr double crossFade = 0.2;
        stopActions();
        ActionStateChange(HERO_ACTION_STATE::Idle);
        skeletonNode->update(crossFade);
        skeletonNode->setPaused(true);
        return resetPos();
    }
    release();
    ActionStateChange(HERO_ACTION_STATE::Idle);
    resetPos();
}

void HeroView::Petrifaction(bool begins) {
    stone = begins;
    recolour();
    Frozen(begins);
}

void HeroView::Sheep(bool begins) {
    if (begins) {
        stopActions();
        ActionStateChange(HERO_ACTION_STATE::Idle);
    }
    skeletonNode->setVisible(!begins);
}
