// How a fighter's view shows his state: numbers and texts, the hp bar, buffs and statuses.
#include "client/Battle/BattleSceneParts.h"
#include "client/Battle/HeroView.h"
#include "core/Log.h"
#include "game/Battle/BuffPart.h"
#include "game/Scp/Rows.h"
#include "ui/Global.h"
#include "ui/LabelText.h"

namespace {
// Global z-orders for the three layers of an hp bar. The battlefield has the global z-order 0, so all hp bars
// are drawn above it, and each layer is drawn for all bars in one batch.
enum HeroViewZOrder : int { BloodBG = 1, Blood, BloodFrame };
constexpr double aboveHead = 20;   // distance between head and hp bar
constexpr double floatHeight = 50; // how high a skill lifts a fighter

std::shared_ptr<Indicator> bar(const char* picture) {
    return Indicator::create(std::string(Dir::Interface) + "Battle/" + picture, Indicator::Kind::FromLeft);
}
} // namespace

// --- numbers and texts: the battle calls ShowDamge() for hits, misses and healing, ShowText() for everything
// else. Each number or text is an effect at the fighter's position; art/Effect/signs.py sets its height above
// him.

NodePtr HeroView::playSign(const char* effect) const {
    constexpr double standardHeight = 0.85 * (150 + aboveHead);
    Vec2 place = position();
    // The skill that causes this number may also lift the fighter. Uses the height to which he rises, or his hp
    // bar would cover the number.
    if (card->buffPart()->isExistBuffEffectState(BuffEffectState_BuffFK)) place.y = home.y + floatHeight;
    NodePtr sign = playAnimation({.animationName = effect, .pos = place, .zOrder = aboveFighters});
    // Moves the sign up for large fighters and down for small ones, to keep its distance from the hp bar.
    for (const NodePtr& part : sign->children())
        part->setY(part->position().y + fullScale * (boneHeight + aboveHead) - standardHeight);
    return sign;
}

// Shows damage or healing as a number above the fighter. Adds up damage within 0.3 seconds into one number,
// and healing into another. A later number replaces the previous one, because two numbers over each other
// can't be read.
void HeroView::showNumber(double change, bool critical) {
    constexpr int addUpTag = 1;
    Number& number = change < 0 ? lost : gained;
    const char* holder = change < 0 ? "war_red" : "war_green";
    const bool addsUp = number.text && number.text->runsAction(addUpTag);
    number.amount = change + (addsUp ? number.amount : 0);
    if (!addsUp || critical) {
        for (const NodePtr& before : {number.text, number.mark})
            if (before) before->remove();
        number.mark = critical ? playSign("war_text_03") : nullptr;
        number.text = playSign(change < 0 ? "war_text_01" : "war_text_02");
        number.text->run(act::delay(0.3), addUpTag);
        // Moves the sign for a critical hit to the height of the number: healing is shown higher than damage.
        if (critical) ui(number.mark, "war_critical")->setY(ui(number.text, holder)->parent()->position().y);
    }
    const std::string digits = std::to_string(static_cast<long long>(number.amount));
    writeText(ui(number.text, change < 0 ? "font_red" : "font_green"), change < 0 ? digits : "+" + digits);
}

void HeroView::ShowDamge(const DamageResult& result, int percent, double delay) {
    const bool missed = result.flag == EAttackResultType_Hedge;
    if (result.flag == EAttackResultType_None || (result.damage == 0 && !missed)) return;
    if (missed) return after(fieldClock(), delay, [this] { showStatusText("war_text_04"); });
    AddBlood();
    uiBloodFrame->setPercent(percent);
    after(fieldClock(), 0.2, [this, percent] {
        uiBlood->run(act::sequence({act::percentTo(0.5, percent), act::call([this, percent] {
                                        if (percent <= 0) showBar(false);
                                    })}));
    });
    after(fieldClock(), delay, [this, result] {
        showNumber(result.damage, result.flag == EAttackResultType_Fatal);
        after(fieldClock(), 1.5, [this] { SubBlood(); });
    });
}

void HeroView::ShowTotalDamage(double total) {
    after(fieldClock(), 0.5, [this, total, place = position()] {
        const NodePtr text = playSign("war_text_05");
        text->setPosition(place);
        text->setGlobalZ(aboveFighters); // otherwise a portrait at the screen's top may hide it
        writeText(ui(text, "font_red_Copy"), std::to_string(static_cast<long long>(total)));
    });
}

// Shows a text above the fighter, on the lowest line without another text. Using free lines again keeps the
// texts from climbing out of the screen.
NodePtr HeroView::showStatusText(const char* effect) {
    constexpr double line = 32;
    std::erase_if(statusTexts, [](const NodePtr& other) { return !other->parent(); });
    const NodePtr text = playSign(effect);
    while (std::ranges::any_of(statusTexts, [&](const NodePtr& other) {
        return std::abs(other->position().y - text->position().y) < line;
    }))
        text->setY(text->position().y + line);
    return statusTexts.emplace_back(text);
}

void HeroView::ShowText(ShowTextType::Kind type) {
    struct Words {
        const char *ownSide, *enemy;
    };
    static const std::map<int, Words> all = {{ShowTextType::WLMY, {"war_text_06", "war_text_06"}},
                                             {ShowTextType::FSMY, {"war_text_07", "war_text_07"}},
                                             {ShowTextType::XISHOU, {"war_text_08", "war_text_08"}},
                                             {ShowTextType::MYKZ, {"war_text_09", "war_text_09"}},
                                             {ShowTextType::JIASU, {"war_text_15", "war_text_16"}},
                                             {ShowTextType::JIANSU, {"war_text_13", "war_text_14"}},
                                             {ShowTextType::JINMO, {"war_text_17", "war_text_18"}},
                                             {ShowTextType::ZHIMANG, {"war_text_19", "war_text_20"}},
                                             {ShowTextType::YINSHEN, {"war_text_21", "war_text_22"}},
                                             {ShowTextType::MIHUO, {"war_text_23", "war_text_24"}}};
    if (const auto found = all.find(type); found != all.end())
        showStatusText(isOwn() ? found->second.ownSide : found->second.enemy)->setGlobalZ(aboveFighters);
    else if (isOwn())
        BattleScene_ShowText(type, slot);
}

// --- the hp bar

void HeroView::buildBar() {
    uiBloodBg = Sprite::create(std::string(Dir::Interface) + "Battle/fight_progressbar_mask2");
    uiBlood = bar("bg_war_blood_res2_4");
    uiBloodFrame = bar(isOwn() ? "bg_war_blood_res2" : "bg_war_blood_res2_3");
    int order = BloodBG;
    for (const NodePtr& piece : {NodePtr(uiBloodBg), NodePtr(uiBlood), NodePtr(uiBloodFrame)}) {
        piece->setPosition(0, boneHeight + aboveHead);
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

void HeroView::addBuffAnimation(const BuffRow& buff) {
    if (buff.EffectAdd == 0) return;
    const auto* row = findRow<AnimationRow>(buff.EffectAdd);
    if (!row) return Log_PrintInfo("HeroView addBuffAnimation aniConfig is nil", buff.EffectAdd);
    if (const auto before = buffAnimations.extract(buff.Id)) before.mapped()->remove();
    if (row->AmHit.empty()) return;
    const double height = row->HitPosition == HitPosition::Feet   ? 0
                          : row->HitPosition == HitPosition::Head ? boneHeight
                                                                  : boneHeight / 2;
    buffAnimations[buff.Id] = playAnimation({.animationName = row->AmHit,
                                             .src = self(),
                                             .pos = {0, height},
                                             .zOrder = buff.EffectLyer == 0 ? 1 : -1,
                                             .loop = true,
                                             .mirrored = row->HitRotation == 1 && !isOwn()});
}

void HeroView::removeBuffAnimation(const BuffRow& buff) {
    if (card->buffPart()->isExist(buff.Id)) return; // poisoned twice, and only one of the poisons has ended
    const auto held = buffAnimations.extract(buff.Id);
    if (!held) return Log_PrintInfo("HeroView removeBuffAnimation buffConfig.Id is nil", buff.Id);
    held.mapped()->remove();
}

void HeroView::release() {
    if (!isImmobile() && !paused()) skeletonNode->setPaused(false);
}

void HeroView::Invisible(bool begins) {
    skeletonNode->setProgram(begins ? ProgramType::Translucent : ProgramType::Normal);
}

void HeroView::Floating(bool begins) {
    if (begins) {
        stopActions();
        ActionStateChange(HERO_ACTION_STATE::Idle);
    } else {
        release(); // lets the figure move again, if an ultimate has paused it meanwhile
    }
    run(act::moveTo(begins ? 0.2 : 0.1, {position().x, home.y + (begins ? floatHeight : 0)}));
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
    Frozen(begins);
    setShader(begins ? ProgramType::Gray : ProgramType::Normal);
}

void HeroView::Sheep(bool begins) {
    if (begins) {
        stopActions();
        ActionStateChange(HERO_ACTION_STATE::Idle);
    }
    skeletonNode->setVisible(!begins);
}
