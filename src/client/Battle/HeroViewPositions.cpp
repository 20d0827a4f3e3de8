// Where the fighters stand, where they move to attack, and where the effects of their attacks appear.
#include "client/Battle/BattleSceneParts.h"
#include "client/Battle/HeroView.h"
#include "core/Log.h"

namespace {
constexpr auto slots = HeroControllerState::CardIndex;

int firstOfSide(int slot) { return slots.isOwn(slot) ? slots.self.Begin : slots.enemy.Begin; }
// Returns the front slot of the line to which `slot` belongs. A line has the slots s, s + 3 and s + 6 of a
// side, from front to back.
int frontOfLine(int slot) { return firstOfSide(slot) + (slot - firstOfSide(slot)) % slots.rowNum; }
} // namespace

// --- where the fighters stand

// Returns the position and the z-order of a slot. Slots 1 to 9 are the player's side, beginning with the
// three in front; 10 to 18 are the enemy's.
const HeroView::Place& HeroView::CardPos(int slot) {
    static constexpr Place places[] = {{{478, 319}, 3},  {{508, 269}, 6}, {{418, 185}, 8}, {{237, 327}, 2},
                                       {{337, 279}, 5},  {{267, 178}, 9}, {{157, 309}, 1}, {{187, 269}, 4},
                                       {{117, 188}, 7},  {{740, 260}, 3}, {{740, 245}, 6}, {{800, 195}, 8},
                                       {{855, 285}, 1},  {{855, 270}, 5}, {{940, 185}, 9}, {{1000, 275}, 2},
                                       {{1000, 265}, 4}, {{1060, 210}, 7}};
    return places[std::clamp(slot, 1, slots.allMax) - 1];
}

// Sets `home` to the slot's position, moved by up to 40 where the screen's edge would cut the figure off or
// another fighter would hide its face.
void HeroView::setHome() {
    const auto step = [](double needed) { return std::clamp(needed, 0.0, 40.0); };
    const Vec2 place = CardPos(slot).pos;
    const double left = place.x + skeletonNodeSize.x * fullScale;
    const double right = left + skeletonNodeSize.width * fullScale;
    home = place + Vec2{step(-left) - step(right - DesignWidth), 0};
    // near: only fighters whose slots are closer than this, in x, can hide each other's faces.
    // chinHeight: above the feet, as a share of the figure's height.
    constexpr double near = 60, chinHeight = 0.6;
    for (const auto& other : battleLayer->heroViews) {
        const Vec2 otherPlace = CardPos(other->slot).pos;
        if (other->isOwn() != isOwn() || other->zOrder <= zOrder || std::abs(otherPlace.x - place.x) > near)
            continue;
        const double otherTop = otherPlace.y + other->boneHeight * other->fullScale;
        home.y = std::max(home.y, place.y + step(otherTop - place.y - chinHeight * boneHeight * fullScale));
    }
}

// Returns an attack position, moved back and down for each teammate who already attacks there, so that both
// are seen.
Vec2 HeroView::placeBesideOthers(Vec2 place) const {
    constexpr double spacing = 40;
    for (const auto& other : battleLayer->heroViews) {
        if (other.get() == this || other->isOwn() != isOwn() || !other->attackPlace ||
            other->heroSurvivalState != HERO_SURVIVAL_STATE::Live)
            continue;
        const Vec2 distance = place - other->attackPlace->pos;
        if (std::hypot(distance.x, distance.y) < spacing) place += Vec2{-spacing * side(), -spacing};
    }
    return place;
}

// --- where they attack, and where effects appear

// Returns true if the fighter aims his current skill as if he stood on the player's side. A charmed fighter aims
// as if he stood on the other side.
bool HeroView::aimsFromOwnSide() const { return target() ? slots.isOwn(target()->srcIdx) : isOwn(); }

// Returns how far from his target the fighter stops, as an x offset towards his own side. `x`, the target's
// position, counts only if the fighter was charmed when he chose his target: he attacks his own side, where the
// target may stand to his left or to his right.
double HeroView::getWidthOffset(double x) const {
    const BattleSkill* current = skill();
    if (!current) return 0;
    double span = current->animationcfg->AtkSpan * fullScale;
    if (aimsFromOwnSide() != isOwn()) {
        span *= side();
        if (x < position().x) span = -span;
    }
    return -side() * span;
}

// Returns the middle of a group of enemy slots. `code` is the group's number, as in HitTarget::rangePos.
std::optional<Vec2> HeroView::getRangePos(int code) const {
    static const std::vector<int> groups[] = {{},           {1, 2},       {2, 3}, {1, 2, 4, 5}, {2, 3, 5, 6},
                                              {4, 5, 7, 8}, {5, 6, 8, 9}, {7, 8}, {8, 9},       {5},
                                              {2},          {2, 5},       {5, 8}, {8}};
    if (code < 1 || code >= static_cast<int>(std::size(groups))) return std::nullopt;
    Vec2 sum{0, 0};
    for (const int place : groups[code]) sum += CardPos(place + (aimsFromOwnSide() ? slots.selfMax : 0)).pos;
    return sum / static_cast<double>(groups[code].size());
}

int HeroView::firstTarget(const HitTarget& hitTarget) {
    return hitTarget.dst && !hitTarget.dst->empty() ? hitTarget.dst->front().dstIdx : 0;
}

std::optional<Vec2> HeroView::needMoveToPos(const AnimationRow& row) const {
    const HitTarget& hitTarget = *target();
    const int first = firstTarget(hitTarget);
    const int ownSide = aimsFromOwnSide() ? 0 : slots.selfMax, otherSide = slots.selfMax - ownSide;
    const auto inFrontOf = [this](Vec2 point) { return point + Vec2{getWidthOffset(point.x), 0}; };
    const auto logAndStay = [&] {
        Log_PrintWarning("HeroView:needMoveToPos has no target", row.ActionPosition, slot);
        return home;
    };
    const HeroView* firstView = viewAt(first);
    switch (row.ActionPosition) {
    case ActionPosition::Home:
        return home;
    case ActionPosition::Target:
        if (first == 0) return logAndStay();
        if (!firstView) return std::nullopt;
        return inFrontOf(firstView->position());
    case ActionPosition::LineFront:
        return first == 0 ? logAndStay() : inFrontOf(CardPos(frontOfLine(first)).pos);
    case ActionPosition::Group:
        return inFrontOf(getRangePos(hitTarget.rangePos.value_or(0)).value_or(home));
    case ActionPosition::OwnMiddle:
        return inFrontOf(CardPos(5 + ownSide).pos);
    case ActionPosition::TheirMiddle:
        return inFrontOf(CardPos(5 + otherSide).pos);
    case ActionPosition::LineEnd:
        return first == 0 ? logAndStay() : inFrontOf(CardPos(frontOfLine(first) + 2 * slots.rowNum).pos);
    case ActionPosition::TheirRear:
        return inFrontOf(CardPos(8 + otherSide).pos);
    case ActionPosition::SameHeight: {
        const auto range = getRangePos(hitTarget.rangePos.value_or(0));
        return Vec2{position().x, range ? range->y : firstView ? firstView->position().y : home.y};
    }
    default:
        Log_PrintInfo("HeroView:needMoveToPos pType is out of range", row.ActionPosition);
        return std::nullopt;
    }
}

// `index` is the group's number for HitPosition::Group, otherwise the target's slot. The heights of body and
// head are those of this fighter, whatever the target's height is.
Vec2 HeroView::getHitPosition(int kind, int index) const {
    const int ownSide = aimsFromOwnSide() ? 0 : slots.selfMax, otherSide = slots.selfMax - ownSide;
    const HeroView* view = viewAt(index);
    switch (kind) {
    case HitPosition::Body:
        if (view) return view->position() + Vec2{0, boneHeight * fullScale / 2};
        break;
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
        if (view) return view->position();
        break;
    case HitPosition::Head:
        if (view) return view->position() + Vec2{0, boneHeight};
        break;
    case HitPosition::OwnMiddle:
        return CardPos(5 + ownSide).pos;
    default:
        break;
    }
    Log_PrintWarning("HeroView:getHitPosition is wrong pType,pos", kind, index);
    return home;
}

Vec2 HeroView::areaPoint(const AnimationRow& row, const HitTarget& hitTarget) const {
    return getHitPosition(row.HitPosition, row.HitPosition == HitPosition::Line
                                               ? firstTarget(hitTarget)
                                               : hitTarget.rangePos.value_or(0));
}
