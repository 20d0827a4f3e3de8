// The effects of an attack: start, projectiles, hits. The skill's row of cfg_animation describes them.
#include "client/Battle/BattleSceneParts.h"
#include "client/Battle/HeroView.h"
#include "core/Log.h"
#include "ui/AnimationManager.h"
#include "ui/AudioManager.h"
#include "ui/Global.h"
#include "ui/PicturesAndColors.h"
#include "ui/Screen.h"
#include <cmath>
#include <numbers>

namespace {
constexpr double middleOfBody = 115;

int getHighestZOrder(const HitTarget& hitTarget) {
    int highest = 0;
    if (hitTarget.dst)
        for (const TargetEntry& target : *hitTarget.dst)
            highest = std::max(highest, HeroView::CardPos(target.dstIdx).zOrder);
    return highest == 0 ? 10 : highest;
}

// Returns the z-order of an effect on a target whose own z-order is `z`: behind him at his feet, in front of
// him at his head, and `elsewhere` at the other positions.
int getEffectZ(const AnimationRow& row, int z, int elsewhere) {
    return row.HitPosition == HitPosition::Feet   ? z - 1
           : row.HitPosition == HitPosition::Head ? z + 1
                                                  : elsewhere;
}

// Returns the angle, in degrees clockwise, by which to rotate a picture that points to the right, so that it
// lies on the line between two points. It then points to the line's right end; to make it point to the left,
// add 180.
double getAnimationAngle(Vec2 from, Vec2 to) {
    const Vec2 d = to - from;
    const double angle = std::abs(d.y == 0 ? std::numbers::pi / 2 : std::atan(d.x / d.y)) * 57.29;
    return d.x * d.y < 0 ? 90 - angle : angle - 90;
}

// Returns the seconds from the start of a chain attack to its hit number `blows`.
double chainDelay(const SkillRow& skill, std::size_t blows) {
    double delay = 0;
    for (std::size_t i = 0; i < std::min(blows, skill.IntervalAttack.size()); ++i)
        delay += skill.IntervalAttack[i] / 1000.0;
    return delay;
}
} // namespace

NodePtr HeroView::playAnimation(const Effect& effect) {
    NodePtr node = AnimationManager.playCSBAnimation({.animationName = effect.animationName,
                                                      .src = nullptr,
                                                      .pos = effect.pos,
                                                      .rotation = effect.rotation,
                                                      .loop = effect.loop,
                                                      .isClean = effect.isClean});
    if (effect.mirrored) node->setScale(-1, 1);
    node->squeeze = Squeeze::Evenly;
    (effect.src ? effect.src : BattleScene_GetLayer())->add(node, effect.zOrder);
    return node;
}

bool HeroView::stillUses(const AnimationRow& row) const {
    const BattleSkill* current = skill();
    return current && current->animationcfg->Id == row.Id;
}

Vec2 HeroView::getOffset(const std::vector<int>& span) const {
    return span.size() < 2 || !fighter() ? Vec2{0, 0} : Vec2{side() * span[0], span[1]} * fullScale;
}

void HeroView::PlaySound(const std::string& file) {
    if (!file.empty()) AudioManager.playEffect(file);
}

// Shows the skill's name on a banner, if it is a skill of the leading hero.
void HeroView::attackName() {
    const int id = skill()->skillcfg->Id;
    const std::string picture = id >= 2900 && id < 3000 ? r_SkillNameImage(id) : "";
    if (picture.empty()) return;
    const NodePtr banner = playAnimation({.animationName = "float_skill",
                                          .src = BattleScene_GetRunLayer(),
                                          .pos = {0.5 * Global.winSize.width, 0.85 * Global.winSize.height},
                                          .zOrder = 101});
    banner->setGlobalZ(aboveFighters + 1);
    ui<Image>(banner, "skill_image")->setPicture(std::string(Dir::Image) + "UiRes/" + picture);
}

void HeroView::amStart() {
    const AnimationRow& row = *skill()->animationcfg;
    if (row.AmStart.empty()) return;
    after(castClock(), row.AmStartDelay / 1000.0, [this, &row, isUltimate = castsUltimate()] {
        const Vec2 offset = getOffset(row.AmStartSpan);
        const bool mirrored = row.AmStartRotation == 1 && !isOwn();
        if (isUltimate) // the effect moves with the figure
            playAnimation({.animationName = row.AmStart,
                           .src = self(),
                           .pos = offset,
                           .zOrder = 1,
                           .mirrored = mirrored});
        else
            playAnimation({.animationName = row.AmStart,
                           .pos = position() + offset,
                           .zOrder = zOrder + 1,
                           .mirrored = mirrored});
    });
}

void HeroView::amEnd() {
    const AnimationRow& row = *skill()->animationcfg;
    if (row.AmEnd.empty()) return;
    after(castClock(), row.AmEndDelay / 1000.0, [this, &row, isUltimate = castsUltimate()] {
        if (!target() || !target()->dst) return;
        for (const TargetEntry& entry : *target()->dst)
            if (const HeroView* struck = viewAt(entry.dstIdx))
                playAnimation({.animationName = row.AmEnd,
                               .src = isUltimate ? BattleScene_GetRunLayer() : nullptr,
                               .pos = struck->position() + getOffset(row.AmEndSpan),
                               .zOrder = struck->zOrder + 1,
                               .mirrored = row.AmEndRotation == 1 && !isOwn()});
    });
}

void HeroView::amFly() {
    const BattleSkill* current = skill();
    if (!current || current->animationcfg->AmFly.empty()) return;
    const AnimationRow& row = *current->animationcfg;
    for (int i = 0; i < row.Flynumber; ++i)
        after(castClock(), (row.FlyDelay + row.IntervalFlyTime * i) / 1000.0,
              [this, &row] { launchMissiles(row); });
}

void HeroView::launchMissiles(const AnimationRow& row) {
    const BattleSkill* current = skill();
    const HitTarget* hitTarget = target();
    if (!current || !hitTarget || !hitTarget->dst)
        return Log_PrintEmphasis("HeroView:fly target is nil", slot, current ? current->skillcfg->Id : 0);
    if (!stillUses(row)) return; // an ultimate has interrupted the attack
    const Vec2 from = position() + getOffset(row.FlySpan);
    if (row.HitType == HitType::Area)
        return fly(row, from, areaPoint(row, *hitTarget) + Vec2{0, middleOfBody * fullScale},
                   getHighestZOrder(*hitTarget));
    for (const TargetEntry& entry : *hitTarget->dst) {
        if (const HeroView* struck = viewAt(entry.dstIdx))
            fly(row, from, getHitPosition(row.HitPosition, entry.dstIdx),
                getEffectZ(row, struck->z(), struck->zOrder + 1));
        if (current->skillcfg->isChain()) return;
    }
}

// Launches a projectile. It removes itself on arrival, whatever happens to the caster meanwhile.
void HeroView::fly(const AnimationRow& row, Vec2 from, Vec2 to, int z) {
    double rotation = 0;
    if (row.FlyRotation == 1) rotation = getAnimationAngle(from, to) + (from.x > to.x ? 180 : 0);
    const NodePtr missile = playAnimation({.animationName = row.AmFly,
                                           .pos = from,
                                           .zOrder = z,
                                           .isClean = false,
                                           .loop = true,
                                           .rotation = rotation});
    const double time = row.FlyTime / 1000.0;
    if (row.FlyType == 0) {
        missile->run(act::sequence({act::moveBy(time, to - from), act::remove()}));
        return;
    }
    // The missile flies in an arc. The table has the x of its highest point, as a share of the screen's
    // width, for each group of slots that a skill can hit (HitTarget::rangePos).
    static constexpr double FlyCurveXByRange[] = {0.7, 0.5, 0.5, 0.7, 0.7, 0.7, 0.7,
                                                  0.9, 0.9, 0.7, 0.5, 0.7, 0.7, 0.9};
    const int range = std::clamp(target()->rangePos.value_or(0), 0, 13);
    const double x = aimsFromOwnSide() ? FlyCurveXByRange[range] : 1 - FlyCurveXByRange[range];
    const Vec2 apex{Global.winSize.width * x, Global.winSize.height * 0.8};
    missile->run(act::sequence({act::curve(time, from, apex, to - Vec2{0, boneHeight / 2}), act::remove()}));
    missile->run(act::sequence({act::delay(time / 2), act::rotateBy(time / 2, 30 * side())}));
}

void HeroView::HitTargetAnimation() {
    amHit();
    followAmHit();
}

void HeroView::amHit() {
    if (!skill()) return Log_PrintInfo("HeroView amHit hero is nil");
    const AnimationRow& row = *skill()->animationcfg;
    after(castClock(), row.HurtNum == 1 ? 0 : row.AmHitDelay / 1000.0, [this, &row] {
        if (!row.AmHit.empty()) {
            if (!stillUses(row) || !target()) return;
            playHitEffects(row);
        }
        if (row.soundNum == 0) PlaySound(row.soundName);
    });
}

void HeroView::playHitEffects(const AnimationRow& row) {
    const HitTarget& hitTarget = *target();
    if (row.HitType == HitType::Area) {
        playAnimation({.animationName = row.AmHit,
                       .pos = areaPoint(row, hitTarget),
                       .zOrder = getHighestZOrder(hitTarget),
                       .mirrored = row.HitRotation == 1 && !isOwn()});
        return;
    }
    if (!hitTarget.dst) return;
    const SkillRow& skillcfg = *skill()->skillcfg;
    for (std::size_t k = 0; k < hitTarget.dst->size(); ++k) {
        const int at = (*hitTarget.dst)[k].dstIdx;
        if (skillcfg.isChain()) // unlike castClock(), `this` also goes on while the figure stands still
            after(castsUltimate() ? *this : fieldClock(), chainDelay(skillcfg, k + 1),
                  [this, &row, at] { playHitEffect(row, at); });
        else
            playHitEffect(row, at);
    }
}

void HeroView::playHitEffect(const AnimationRow& row, int at) {
    const auto& [place, z] = CardPos(at);
    const bool isThere = viewAt(at);
    playAnimation({.animationName = row.AmHit,
                   .pos = isThere ? getHitPosition(row.HitPosition, at) : place + Vec2{0, boneHeight / 2},
                   .zOrder = isThere ? getEffectZ(row, z, z + 2) : z + 2,
                   .mirrored = row.HitRotation == 1 && !isOwn()});
}

void HeroView::followAmHit() {
    if (!skill()) return Log_PrintInfo("HeroView followAmHit hero is nil");
    const AnimationRow& row = *skill()->animationcfg;
    if (row.FollowAmHit.empty()) return;
    after(castClock(), row.FollowAmHitDelay / 1000.0, [this, &row] {
        if (stillUses(row) && target()) playFollowUpEffects(row);
    });
}

void HeroView::playFollowUpEffects(const AnimationRow& row) {
    const HitTarget& hitTarget = *target();
    if (row.HitType == HitType::Area) {
        playAnimation({.animationName = row.FollowAmHit,
                       .pos = areaPoint(row, hitTarget),
                       .zOrder = getHighestZOrder(hitTarget)});
        return;
    }
    if (!hitTarget.dst) return;
    const auto& targets = *hitTarget.dst;
    const SkillRow& skillcfg = *skill()->skillcfg;
    for (std::size_t k = 0; k < targets.size(); ++k) {
        const int at = targets[k].dstIdx;
        const HeroView* struck = viewAt(at);
        if (!struck) continue;
        if (!skillcfg.isChain()) {
            playAnimation({.animationName = row.FollowAmHit,
                           .pos = getHitPosition(row.HitPosition, at),
                           .zOrder = getEffectZ(row, struck->zOrder, struck->zOrder + 1),
                           .mirrored = row.HitRotation == 1 && !isOwn()});
        } else if (k + 1 < targets.size()) { // draws a link between two consecutive targets
            after(fieldClock(), chainDelay(skillcfg, k + 1), [&row, at, next = targets[k + 1].dstIdx] {
                constexpr double linkLength = 222;
                const Vec2 a = CardPos(at).pos, b = CardPos(next).pos;
                playAnimation({.animationName = row.FollowAmHit,
                               .pos = (a + b) / 2.0 + Vec2{0, middleOfBody},
                               .zOrder = 20,
                               .rotation = getAnimationAngle(a, b)})
                    ->setScale(std::hypot(b.x - a.x, b.y - a.y) / linkLength);
            });
        }
    }
}

void HeroView::Shake() {
    const BattleSkill* current = skill();
    if (current && current->animationcfg->Shake > 0) BattleScene_Shake(current->animationcfg->Shake);
}
