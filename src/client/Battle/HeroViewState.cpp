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
} // namespace

// --- numbers and texts

// Above all hp bars, or they would strike it through, and as far from the edges as long numbers need. What follows at
// once stands above it, up to the plates at the top.
NodePtr HeroView::rise(const std::string& text, double height) {
    constexpr int aboveFighters = 50;
    constexpr double room = 120, highest = 400, atOnce = 0.5;
    if (position().y + nextText > highest) nextText = 0;
    const Vec2 over{std::clamp(position().x, room, DesignWidth - room), position().y + nextText};
    nextText += height;
    after(*BattleScene_GetLayer(), atOnce, [this, mine = ++texts] {
        if (mine == texts) nextText = 0;
    });
    const NodePtr node = playAnimation({.animationName = text, .pos = over, .zOrder = aboveFighters});
    node->setGlobalZ(aboveFighters);
    return node;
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
        const bool critical = result.flag == EAttackResultType_Fatal;
        if (critical) rise("war_text_03", 0); // it stands above the number
        if (dodged)
            rise("war_text_04");
        else if (result.damage < 0)
            writeText(ui(rise("war_text_01", critical ? 104 : 44), "font_red"), number(result.damage));
        else
            writeText(ui(rise("war_text_02"), "font_green"), "+" + number(result.damage));
        if (!dodged) after(field, 1.5, [this] { SubBlood(); });
    });
}

void HeroView::ShowTotalDamage(double total) {
    after(*BattleScene_GetLayer(), 0.5,
          [this, total] { writeText(ui(rise("war_text_05", 80), "font_red_Copy"), number(total)); });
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
        rise(own() ? found->second.ownSide : found->second.enemy);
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

void HeroView::Invisible(bool begins) { colour(begins ? ColorProgram::Translucent : ColorProgram::Normal); }

void HeroView::Floating(bool begins) {
    if (begins) {
        stopActions();
        ActionStateChange(HERO_ACTION_STATE::Idle);
    }
    run(begins ? act::moveTo(0.2, {position().x, home.y + 50}) : act::moveTo(0.1, {position().x, home.y}));
}

void HeroView::Frozen(bool begins) {
    skeletonNode->setPaused(begins);
    if (begins) return stopActions();
    ActionStateChange(HERO_ACTION_STATE::Idle);
    resetPos();
}

void HeroView::Petrifaction(bool begins) {
    colour(begins ? ColorProgram::Gray : ColorProgram::Normal);
    Frozen(begins);
}

void HeroView::Sheep(bool begins) {
    if (begins) {
        stopActions();
        ActionStateChange(HERO_ACTION_STATE::Idle);
    }
    skeletonNode->setVisible(!begins);
}
