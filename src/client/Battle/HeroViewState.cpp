// What a fighter's view tells of its state: numbers, texts, the hp bar, buffs and statuses.
#include "client/Battle/BattleSceneParts.h"
#include "client/Battle/HeroView.h"
#include "core/Log.h"
#include "game/Scp/Rows.h"
#include "ui/AnimationManager.h"
#include "ui/CellParts.h"
#include "ui/Global.h"
#include <cmath>

namespace {
// The bars of all fighters lie above the whole field, each of their layers in one go.
enum HeroViewZOrder : int { BloodBG = 1, Blood, BloodFrame };

std::string number(double value) { return std::to_string(static_cast<long long>(value)); }

std::shared_ptr<Indicator> bar(const char* picture) {
    return Indicator::create(std::string(Dir::Interface) + "Battle/" + picture, Indicator::Kind::FromLeft);
}

// The nearest room above or beside that point that no other text has taken within the last moments; the point is the
// middle of its lowest line.
Vec2 freeRoom(Vec2 point, Size size, double line) {
    constexpr double seen = 0.8, top = 550; // of the field, below the plates
    constexpr int far = 12;                 // steps
    const auto roomAt = [&](int column, int row) {
        const double x = point.x + (column * 0.7 - 0.5) * size.width, y = point.y + (row - 0.5) * line;
        return Rect{std::clamp(x, 0.0, DesignWidth - size.width), std::min(y, top - size.height), size.width,
                    size.height};
    };
    const auto isFree = [](const Rect& room) {
        return std::ranges::all_of(battleLayer->texts,
                                   [&](const Rect& text) { return text.intersected(room).empty(); });
    };
    Rect room = roomAt(0, 0);
    for (int steps = 0, found = isFree(room); steps < far && !found; ++steps)
        for (int aside = 0; aside <= std::min(steps, 2) && !found; ++aside) // else it seems another one's
            for (const int column : {aside, -aside})
                if (const Rect next = roomAt(column, steps - aside); !found && isFree(next)) {
                    room = next;
                    found = true;
                }
    battleLayer->texts.push_back(room);
    BattleScene_GetLayer()->delay(seen, [room] {
        auto& texts = battleLayer->texts;
        if (const auto it = std::ranges::find(texts, room); it != texts.end()) texts.erase(it);
    });
    return {room.x + size.width / 2, room.y + line / 2};
}
} // namespace

// --- numbers and texts

// Many come at once when an ultimate's freeze ends. They begin one after the other, and each takes the first free room
// over its fighter, up to the plates at the top, then beside that; above all hp bars, or they would strike it through.
void HeroView::rise(const Rising& it) {
    constexpr double between = 0.03;
    Node& field = *BattleScene_GetLayer();
    const double wait = between * battleLayer->textsWaiting++;
    field.delay(wait, [] { --battleLayer->textsWaiting; });
    after(field, wait, [this, it] {
        constexpr int aboveFighters = 50;
        constexpr double above = 124, line = 36; // over its feet it is read
        const Vec2 middle =
            freeRoom(position() + Vec2{0, above}, {it.width * it.size, it.height * it.size}, line * it.size);
        for (const char* effect : {it.mark, it.effect}) {
            if (!effect) continue;
            const NodePtr node = playAnimation(
                {.animationName = effect, .pos = middle - Vec2{0, above * it.size}, .zOrder = aboveFighters});
            node->setScale(it.size);
            node->setGlobalZ(aboveFighters);
            if (effect == it.effect && it.label) writeText(ui(node, it.label), it.words);
        }
    });
}

void HeroView::ShowDamge(const DamageResult& result, int percent, double delay) {
    const bool dodged = result.flag == EAttackResultType_Hedge;
    if (result.flag == EAttackResultType_None || (result.damage == 0 && !dodged)) return;
    Node& field = *BattleScene_GetLayer();
    if (!dodged) {
        AddBlood();
        uiBloodFrame->setPercent(percent);
        after(field, 0.2, [this, percent] {
            uiBlood->run(act::sequence({act::percentTo(0.5, percent), act::call([this, percent] {
                                            if (percent <= 0) showBar(false);
                                        })}));
        });
    }
    after(field, delay, [this, &field, result, dodged] {
        if (dodged) return rise({.effect = "war_text_04", .size = 0.8});
        constexpr double ordinary = 0.62, heavy = 0.12; // of all his hp, as ultimates take and give
        const bool critical = result.flag == EAttackResultType_Fatal, hurts = result.damage < 0;
        const std::string words = (hurts ? "" : "+") + number(result.damage);
        rise({.effect = hurts ? "war_text_01" : "war_text_02",
              .size = critical || std::abs(result.damage) > heavy * card->getMaxHp() ? 1 : ordinary,
              .width = 32.0 * static_cast<double>(words.size()),
              .height = critical ? 96.0 : 36.0,
              .mark = critical ? "war_text_03" : nullptr, // it stands above the number
              .label = hurts ? "font_red" : "font_green",
              .words = words});
        after(field, 1.5, [this] { SubBlood(); });
    });
}

void HeroView::ShowTotalDamage(double total) {
    after(*BattleScene_GetLayer(), 0.5, [this, total] {
        rise({.effect = "war_text_05",
              .width = 120,
              .height = 76,
              .label = "font_red_Copy",
              .words = number(total)});
    });
}

void HeroView::ShowText(ShowTextType::Kind type) {
    struct Words {
        const char *ownSide, *enemy;
    };
    static const std::map<int, Words> words = {{ShowTextType::WLMY, {"war_text_06", "war_text_06"}},
                                               {ShowTextType::FSMY, {"war_text_07", "war_text_07"}},
                                               {ShowTextType::XISHOU, {"war_text_08", "war_text_08"}},
                                               {ShowTextType::MYKZ, {"war_text_09", "war_text_09"}},
                                               {ShowTextType::JIASU, {"war_text_15", "war_text_16"}},
                                               {ShowTextType::JIANSU, {"war_text_13", "war_text_14"}},
                                               {ShowTextType::JINMO, {"war_text_17", "war_text_18"}},
                                               {ShowTextType::ZHIMANG, {"war_text_19", "war_text_20"}},
                                               {ShowTextType::YINSHEN, {"war_text_21", "war_text_22"}},
                                               {ShowTextType::MIHUO, {"war_text_23", "war_text_24"}}};
    if (const auto found = words.find(type); found != words.end()) {
        rise({.effect = own() ? found->second.ownSide : found->second.enemy, .size = 0.8});
    } else if (own()) {
        BattleScene_ShowText(type, slot);
    }
}

// --- the hp bar

void HeroView::buildBar() {
    uiBloodBg = Sprite::create(std::string(Dir::Interface) + "Battle/fight_progressbar_mask2");
    uiBlood = bar("bg_war_blood_res2_4");
    uiBloodFrame = bar(own() ? "bg_war_blood_res2" : "bg_war_blood_res2_3");
    int order = BloodBG;
    for (const NodePtr& piece : {NodePtr(uiBloodBg), NodePtr(uiBlood), NodePtr(uiBloodFrame)}) {
        piece->setPosition(0, boneHeight + 20);
        piece->setGlobalZ(order++);
        add(piece);
    }
    showBar(false);
}

void HeroView::showBar(bool on) {
    for (const NodePtr& piece : {NodePtr(uiBloodBg), NodePtr(uiBlood), NodePtr(uiBloodFrame)})
        piece->setVisible(on);
}

void HeroView::AddBlood() {
    ++uiBloodNum;
    showBar(true);
}
void HeroView::SubBlood() {
    uiBloodNum = std::max(0, uiBloodNum - 1);
    if (uiBloodNum == 0) showBar(false);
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
    constexpr int feet = 6, head = 7;
    const double height = row->HitPosition == feet   ? 0
                          : row->HitPosition == head ? boneHeight / fullScale
                                                     : boneHeight / 2;
    buffAnimations[buff.Id] = playAnimation({.animationName = row->AmHit,
                                             .src = self(),
                                             .pos = {0, height},
                                             .zOrder = buff.EffectLyer == 0 ? 1 : -1,
                                             .loop = true,
                                             .mirrored = row->HitRotation == 1 && !own()});
}

void HeroView::removeBuffAnimation(const BuffRow& buff) {
    stun(buff, -1);
    if (const auto held = buffAnimations.extract(buff.Id)) held.mapped()->remove();
}

void HeroView::recolour() {
    colour(stone ? ColorProgram::Gray : unseen ? ColorProgram::Translucent : ColorProgram::Normal);
}

void HeroView::release() {
    if (!held() && !paused()) skeletonNode->setPaused(false);
}

void HeroView::Invisible(bool begins) {
    unseen = begins;
    recolour();
}

void HeroView::Floating(bool begins) {
    if (begins) {
        stopActions();
        ActionStateChange(HERO_ACTION_STATE::Idle);
        run(act::moveTo(0.2, {position().x, home.y + 50}));
    } else { // in its own place, wherever a leap had taken it; a freeze meanwhile has held the figure
        release();
        run(act::moveTo(0.1, home));
    }
}

void HeroView::Frozen(bool begins) {
    if (begins) {
        skeletonNode->setPaused(true);
        return stopActions();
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
