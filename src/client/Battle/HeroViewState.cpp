// What a fighter's view tells of its state: numbers, texts, the hp bar, buffs and statuses.
#include "client/Battle/BattleSceneParts.h"
#include "client/Battle/HeroView.h"
#include "core/Log.h"
#include "engine/Theme.h"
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

// The nearest room above or beside that point that no other text has; the point is the middle of its lower edge.
Rect freeRoom(Vec2 point, Size size) {
    constexpr double gap = 10;                 // else two numbers are read as one
    const double edge = 4 + 0.13 * size.width; // a number begins larger than it stays
    std::erase_if(battleLayer->texts, [](const auto& text) { return !text.node->parent(); });
    Rect nearest{point.x - size.width / 2, point.y, size.width, size.height};
    constexpr double none = 1e9;
    double distance = none;
    // Below the plates and the name of a skill, or where that name would be if nothing else is free.
    for (const double top : {500.0, 570.0}) {
        for (double up = 0; up < 260; up += 10)
            for (double aside = -120; aside <= 120; aside += 20) {
                const double x = point.x + aside - size.width / 2, y = point.y + up;
                const Rect room = {std::clamp(x, edge, DesignWidth - edge - size.width),
                                   std::min(y, top - size.height), size.width, size.height};
                const double far = up + 1.5 * std::abs(aside); // else it seems another's
                const Rect around{room.x - gap, room.y, room.width + 2 * gap, room.height};
                if (far < distance && std::ranges::all_of(battleLayer->texts, [&](const auto& text) {
                        return text.room.intersected(around).empty();
                    })) {
                    nearest = room;
                    distance = far;
                }
            }
        if (distance < none) break;
    }
    return nearest;
}
} // namespace

// --- numbers and texts

constexpr double wordSize = 0.6;
static Size wordRoom(double scale) { return {71 * scale, 34 * scale}; }
static bool isNew(const NodePtr& number) {
    return number && number->parent() && number->runsAction(BattleScene_TakesMore);
}

// Who is lifted takes it along, but it never sinks; who leaves his place leaves no text there.
void HeroView::stayWith(const NodePtr& text) {
    text->onFrame([it = text.get(), of = std::weak_ptr(me()), was = position()](double) mutable {
        constexpr double near = 60;
        const auto view = of.lock();
        if (!battleLayer->last && (!view || std::abs(view->position().x - was.x) > near)) return it->remove();
        if (!view || view->position().y <= was.y) return;
        it->setY(it->position().y + view->position().y - std::exchange(was.y, view->position().y));
    });
}

// They run on in an ultimate's dark, or all that were held back would burst out at its end.
NodePtr HeroView::say(const char* effect) {
    constexpr int aboveFighters = 50; // and above all hp bars, or they would strike it through
    NodePtr text = playAnimation({.animationName = effect,
                                  .src = BattleScene_GetRunLayer(),
                                  .pos = position(),
                                  .zOrder = aboveFighters});
    text->setGlobalZ(aboveFighters);
    stayWith(text);
    return text;
}

// Where nothing else is read. `line`: the height of its lowest line, which lies on the text's place.
static void stand(const NodePtr& text, Vec2 point, Size size, double line) {
    std::erase_if(battleLayer->texts, [&](const auto& other) { return other.node == text; });
    const Rect room = freeRoom(point, size);
    text->setPosition(room.x + room.width / 2, room.y + line / 2);
    text->setOpacity(255);
    battleLayer->texts.push_back({text, room, BattleScene_GetsDark()});
}

Vec2 HeroView::aboveHead() const {
    const Vec2 place = BattleScene_GetLayer()->fromWorld(uiBloodBg->worldPosition()) + Vec2{0, 11 + lowered};
    constexpr double highest = 460, beside = 156; // above it there is no room: beside a giant's face then
    return giant && place.y > highest ? Vec2{place.x - beside, highest} : place;
}
Vec2 HeroView::aboveBar() const {
    Vec2 place = aboveHead();
    if (heroSurvivalState != HERO_SURVIVAL_STATE::Live) place.y = std::min(place.y, aboveLying());
    return place;
}

// All that a fighter loses in one moment is one number, and so is all that it gains. It counts up, and the next one takes
// its place, unless that is a trifle: it stands beside it. The more of its hp, the larger.
void HeroView::count(double change, bool critical) {
    constexpr int beats = 2;
    const bool hurts = change < 0;
    Number& it = hurts ? lost : gained;
    const bool goesOn = isNew(it.text), follows = it.text && it.text->parent();
    const double amount = change + (goesOn ? it.amount : 0), share = std::abs(amount) / card->getMaxHp();
    if (dodged && hurts) dodged->remove();
    critical = hurts && (critical || (goesOn && it.critical));
    const bool becomesCritical = critical && !(goesOn && it.critical);
    const bool more = goesOn && !becomesCritical; // number and star come and go together
    if (!more) {
        constexpr double trifle = 0.25;
        if (it.text && std::abs(amount) >= trifle * std::abs(it.amount)) it.text->remove();
        it.text = say(hurts ? "war_text_01" : "war_text_02");
        it.text->run(act::delay(0.6), BattleScene_TakesMore);
        if (critical)
            playAnimation({.animationName = "war_text_03", .src = it.text, .pos = {}, .zOrder = -1});
    }
    it.amount = amount;
    it.told = std::max(std::abs(amount), follows ? it.told : 0);
    it.critical = critical;
    const NodePtr digits = ui(it.text, hurts ? "font_red" : "font_green");
    writeText(digits, (hurts ? "" : "+") + number(amount));
    const double size =
        battleLayer->last == this ? 0.8 : std::clamp(0.38 + 1.5 * share, 0.4, hurts ? 0.75 : 0.6);
    it.text->setScale(size);
    if (more) it.text->run(act::sequence({act::scaleTo(0.05, 1.2 * size), act::scaleTo(0.1, size)}), beats);
    const Size mark = critical ? Size{44, 26} : Size{0, 0};
    const double line = 38 * size;
    // That of the deadly blow stays up there, too: his fall is to be seen.
    if (heroSurvivalState == HERO_SURVIVAL_STATE::Live || !more)
        stand(it.text, aboveHead(), {(digits->size().width + mark.width) * size, (38 + mark.height) * size},
              line);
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
    after(goesOn, delay, [this, &goesOn, result, missed, late = battleLayer->last || delay > 0] {
        if (battleLayer->last && late) return;
        if (missed) return dodge();
        count(result.damage, result.flag == EAttackResultType_Fatal);
        after(goesOn, 1.5, [this] { SubBlood(); });
    });
}

// Of a skill that strikes more than once, if no number has told as much already.
void HeroView::ShowTotalDamage(double total) {
    constexpr double counts = 0.1;
    const double share = -total / card->getMaxHp();
    if (share < counts) return;
    after(*BattleScene_GetRunLayer(), 0.5, [this, total, share] {
        if (battleLayer->last || -total <= lost.told) return;
        if (lost.text) lost.text->remove(); // it was a part of this
        const NodePtr text = say("war_text_05"), digits = ui(text, "font_red_Copy");
        writeText(digits, number(total));
        const double size = std::min(0.45 + share, 0.75);
        text->setScale(size);
        stand(text, aboveBar(), {size * digits->size().width, 86 * size}, 57 * size);
    });
}

// Who was struck and dodged in one moment was struck: the two words together say nothing.
void HeroView::dodge() {
    if (battleLayer->last || isNew(lost.text) || isNew(gained.text)) return;
    for (const NodePtr& before : {lost.text, gained.text, dodged})
        if (before) before->remove();
    constexpr double size = 0.85; // as large as the word of a critical hit
    dodged = say("war_text_04");
    dodged->setScale(size);
    stand(dodged, aboveBar(), wordRoom(size), wordRoom(size).height);
    if (held() || stuns > 0) return;
    constexpr int leans = 1;
    skeletonNode->run(act::sequence({act::ease(Ease::QuadOut, act::moveTo(0.07, {-42.0 * side(), 0})),
                                     act::delay(0.12), act::ease(Ease::QuadIn, act::moveTo(0.14, {0, 0}))}),
                      leans);
}

// What befalls several of a side in one moment is said once, over the one in their midst.
void HeroView::word(const char* effect) {
    if (battleLayer->last) return;
    constexpr int sameMoment = 1;
    auto& words = battleLayer->words;
    std::erase_if(words, [](const auto& it) { return !it.text->parent(); });
    auto found = std::ranges::find_if(words, [&](const auto& it) {
        return it.effect == effect && (*it.fighters.begin() <= 9) == own() && it.text->runsAction(sameMoment);
    });
    if (found != words.end()) {
        if (!found->fighters.insert(slot).second) return;
    } else {
        dropWords(effect); // the same once more
        found = words.insert(words.end(), {effect, say(effect), {slot}});
        found->text->run(act::delay(0.25), sameMoment);
    }
    const BattleWidgets::Word& it = *found;
    std::vector<Vec2> places; // of those who still stand
    Vec2 midst{0, 0};
    for (const int of : it.fighters)
        if (const HeroView* view = of == slot ? this : on(of)) midst += places.emplace_back(view->aboveBar());
    const auto many = static_cast<double>(places.size());
    const auto from = [](Vec2 a, Vec2 b) { return std::hypot(a.x - b.x, a.y - b.y); };
    const Vec2 place = *std::ranges::min_element(places, {}, [&](Vec2 at) { return from(at, midst / many); });
    const double size = std::min(wordSize + 0.08 * (many - 1), 0.9);
    it.text->setScale(size);
    stand(it.text, place, wordRoom(size), wordRoom(size).height);
    constexpr double another = 110; // farther away it would be somebody else's, or nobody's
    if (from(it.text->position(), place) > another) it.text->remove();
}

void HeroView::dropWords(std::string_view effect) {
    for (const auto& it : battleLayer->words)
        if (it.fighters == std::set{slot} && (effect.empty() || it.effect == effect)) it.text->remove();
}

// Who leads his wave is named, and has his bar for as long as he stands.
void HeroView::comeForward(bool large) {
    AddBlood();
    const auto* row = findRow<MonsterRow>(card->getId());
    if (!row || battleLayer->last) return;
    const auto title = Label::create(row->Name);
    title->setStyle(Theme_Text("title"));
    title->setFontSize(large ? 44 : 24);
    title->setGlobalZ(uiBloodFrame->globalZ() + 1);
    BattleScene_GetRunLayer()->add(title);
    constexpr double beside = 320; // clear of what a giant holds
    const Vec2 byHisHead = position() + Vec2{-beside, (boneHeight + 36) * fullScale};
    stand(title, giant ? byHisHead : aboveBar(), title->size(), title->size().height);
    title->setOpacity(0);
    stayWith(title);
    title->run(act::sequence({act::fadeIn(0.2), act::delay(1.8), act::fadeOut(0.3), act::remove()}));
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
    if (const auto found = words.find(type); found != words.end())
        word(own() ? found->second.ownSide : found->second.enemy);
    else if (own())
        BattleScene_ShowText(type, slot);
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
    constexpr int feet = 6, head = 7;
    const double height = row->HitPosition == feet   ? 0
                          : row->HitPosition == head ? boneHeight / fullScale
                          : giant                    ? 0.3 * boneHeight // below his face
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
