#include "client/Battle/BattleTexts.h"
#include "client/Battle/BattleSceneParts.h"
#include "engine/Theme.h"
#include "ui/CellParts.h"
#include <algorithm>
#include <cmath>
#include <map>
#include <utility>

namespace {
constexpr int takesMore = 1; // the action of a number that still does, from what comes in the same moment
constexpr double wordSize = 0.6;

Size wordRoom(double scale) { return {71 * scale, 34 * scale}; }
std::string number(double value) { return std::to_string(static_cast<long long>(value)); }
bool isNew(const NodePtr& number) { return number && number->parent() && number->runsAction(takesMore); }
} // namespace

// --- all of the field

void BattleTexts::getDark() {
    for (Text& text : shown) text.inShade = true;
    shade = -1;
}

void BattleTexts::darken(int now) {
    if (std::exchange(shade, now) == now) return;
    for (const Text& text : shown)
        if (text.inShade) text.node->setOpacity(static_cast<int>(255 - 0.8 * now)); // still to be read
}

void BattleTexts::endWith(const HeroView& fallen) {
    last = &fallen;
    for (const Text& text : shown)
        if (!text.node->runsAction(takesMore)) text.node->remove();
}

void BattleTexts::fadeOut(double seconds) {
    for (const Text& text : std::exchange(shown, {}))
        text.node->run(act::sequence({act::fadeOut(seconds), act::remove()}));
}

// The nearest room above or beside that point that no other text has; the point is the middle of its lower edge.
Rect BattleTexts::freeRoom(Vec2 point, Size size) {
    constexpr double gap = 10;                 // else two numbers are read as one
    const double edge = 4 + 0.13 * size.width; // a number begins larger than it stays
    std::erase_if(shown, [](const Text& text) { return !text.node->parent(); });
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
                if (far < distance && std::ranges::all_of(shown, [&](const Text& text) {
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

void BattleTexts::place(const NodePtr& text, Vec2 point, Size size, double line) {
    std::erase_if(shown, [&](const Text& other) { return other.node == text; });
    const Rect room = freeRoom(point, size);
    text->setPosition(room.x + room.width / 2, room.y + line / 2);
    text->setOpacity(255);
    shown.push_back({text, room, BattleScene_GetsDark()});
}

// --- those of one fighter

// Who is lifted takes it along, but it never sinks; who leaves his place leaves no text there.
void HeroTexts::stayWith(const NodePtr& text) const {
    text->onFrame([it = text.get(), of = std::weak_ptr(view.self()), was = view.position()](double) mutable {
        constexpr double near = 60;
        const auto fighter = of.lock();
        if (!battleLayer->texts.last && (!fighter || std::abs(fighter->position().x - was.x) > near))
            return it->remove();
        if (!fighter || fighter->position().y <= was.y) return;
        it->setY(it->position().y + fighter->position().y - std::exchange(was.y, fighter->position().y));
    });
}

// They run on in an ultimate's dark, or all that were held back would burst out at its end.
NodePtr HeroTexts::say(const char* effect) const {
    constexpr int aboveFighters = 50; // and above all hp bars, or they would strike it through
    NodePtr text = HeroView::playAnimation({.animationName = effect,
                                            .src = BattleScene_GetRunLayer(),
                                            .pos = view.position(),
                                            .zOrder = aboveFighters});
    text->setGlobalZ(aboveFighters);
    stayWith(text);
    return text;
}

// All that a fighter loses in one moment is one number, and so is all that it gains. It counts up, and the next one takes
// its place, unless that is a trifle: it stands beside it. The more of its hp, the larger.
void HeroTexts::count(double change, bool critical) {
    constexpr int beats = 2;
    const bool hurts = change < 0;
    Number& it = hurts ? lost : gained;
    const bool goesOn = isNew(it.text), follows = it.text && it.text->parent();
    const double amount = change + (goesOn ? it.amount : 0);
    if (dodged && hurts) dodged->remove();
    critical = hurts && (critical || (goesOn && it.critical));
    const bool becomesCritical = critical && !(goesOn && it.critical);
    const bool more = goesOn && !becomesCritical; // number and star come and go together
    if (!more) {
        constexpr double trifle = 0.25;
        if (it.text && std::abs(amount) >= trifle * std::abs(it.amount)) it.text->remove();
        it.text = say(hurts ? "war_text_01" : "war_text_02");
        it.text->run(act::delay(0.6), takesMore);
        if (critical)
            HeroView::playAnimation(
                {.animationName = "war_text_03", .src = it.text, .pos = {}, .zOrder = -1});
    }
    it.amount = amount;
    it.told = std::max(std::abs(amount), follows ? it.told : 0);
    it.critical = critical;
    const NodePtr digits = ui(it.text, hurts ? "font_red" : "font_green");
    writeText(digits, (hurts ? "" : "+") + number(amount));
    const double size = battleLayer->texts.last == &view
                            ? 0.8
                            : std::clamp(0.38 + 1.5 * view.shareOfHp(amount), 0.4, hurts ? 0.75 : 0.6);
    it.text->setScale(size);
    if (more) it.text->run(act::sequence({act::scaleTo(0.05, 1.2 * size), act::scaleTo(0.1, size)}), beats);
    const Size mark = critical ? Size{44, 26} : Size{0, 0};
    const double line = 38 * size;
    // That of the deadly blow stays up there, too: his fall is to be seen.
    if (view.lives() || !more)
        battleLayer->texts.place(it.text, view.aboveHead(),
                                 {(digits->size().width + mark.width) * size, (38 + mark.height) * size},
                                 line);
}

void HeroTexts::total(double loss) {
    if (battleLayer->texts.last || -loss <= lost.told) return; // a number has told as much already
    if (lost.text) lost.text->remove();                        // it was a part of this
    const NodePtr text = say("war_text_05"), digits = ui(text, "font_red_Copy");
    writeText(digits, number(loss));
    const double size = std::min(0.45 + view.shareOfHp(loss), 0.75);
    text->setScale(size);
    battleLayer->texts.place(text, view.aboveBar(), {size * digits->size().width, 86 * size}, 57 * size);
}

// Who was struck and dodged in one moment was struck: the two words together say nothing.
bool HeroTexts::dodge() {
    if (battleLayer->texts.last || isNew(lost.text) || isNew(gained.text)) return false;
    for (const NodePtr& before : {lost.text, gained.text, dodged})
        if (before) before->remove();
    constexpr double size = 0.85; // as large as the word of a critical hit
    dodged = say("war_text_04");
    dodged->setScale(size);
    battleLayer->texts.place(dodged, view.aboveBar(), wordRoom(size), wordRoom(size).height);
    return true;
}

// What befalls several of a side in one moment is said once, over the one in their midst.
void HeroTexts::word(const char* effect) {
    BattleTexts& texts = battleLayer->texts;
    if (texts.last) return;
    constexpr int sameMoment = 1;
    const int slot = view.getPos();
    std::erase_if(texts.words, [](const auto& it) { return !it.text->parent(); });
    auto found = std::ranges::find_if(texts.words, [&](const auto& it) {
        return it.effect == effect &&
               HeroControllerState::CardIndex.isOwn(*it.fighters.begin()) == view.own() &&
               it.text->runsAction(sameMoment);
    });
    if (found != texts.words.end()) {
        if (!found->fighters.insert(slot).second) return;
    } else {
        dropWords(effect); // the same once more
        found = texts.words.insert(texts.words.end(), {effect, say(effect), {slot}});
        found->text->run(act::delay(0.25), sameMoment);
    }
    const BattleTexts::Word& it = *found;
    std::vector<Vec2> places; // of those who still stand
    Vec2 midst{0, 0};
    for (const int of : it.fighters)
        if (const HeroView* fighter = of == slot ? &view : HeroView::on(of))
            midst += places.emplace_back(fighter->aboveBar());
    const auto many = static_cast<double>(places.size());
    const auto from = [](Vec2 a, Vec2 b) { return std::hypot(a.x - b.x, a.y - b.y); };
    const Vec2 place = *std::ranges::min_element(places, {}, [&](Vec2 at) { return from(at, midst / many); });
    const double size = std::min(wordSize + 0.08 * (many - 1), 0.9);
    it.text->setScale(size);
    texts.place(it.text, place, wordRoom(size), wordRoom(size).height);
    constexpr double another = 110; // farther away it would be somebody else's, or nobody's
    if (from(it.text->position(), place) > another) it.text->remove();
}

bool HeroTexts::state(ShowTextType::Kind type) {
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
    const auto found = words.find(type);
    if (found == words.end()) return false;
    word(view.own() ? found->second.ownSide : found->second.enemy);
    return true;
}

void HeroTexts::name(const std::string& who, int size, Vec2 place) {
    if (battleLayer->texts.last) return;
    constexpr int aboveBars = 4;
    const auto title = Label::create(who);
    title->setStyle(Theme_Text("title"));
    title->setFontSize(size);
    title->setGlobalZ(aboveBars);
    BattleScene_GetRunLayer()->add(title);
    battleLayer->texts.place(title, place, title->size(), title->size().height);
    title->setOpacity(0);
    stayWith(title);
    title->run(act::sequence({act::fadeIn(0.2), act::delay(1.8), act::fadeOut(0.3), act::remove()}));
}

void HeroTexts::dropWords(std::string_view effect) {
    for (const auto& it : battleLayer->texts.words)
        if (it.fighters == std::set{view.getPos()} && (effect.empty() || it.effect == effect))
            it.text->remove();
}

void HeroTexts::fadeOut() {
    dropWords();
    for (const NodePtr& text : {lost.text, gained.text, dodged})
        if (text) text->run(act::sequence({act::fadeOut(0.2), act::remove()}));
}
