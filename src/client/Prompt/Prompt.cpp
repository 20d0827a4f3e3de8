#include "client/Prompt/Prompt.h"
#include "core/Text.h"
#include "player/EntityClient.h"
#include "ui/SkeletonManager.h"
#include "ui/VectorAnimManager.h"
#include <algorithm>
#include <array>
#include <cmath>

namespace {
constexpr double drawnFrameSize = 194; // inner width and height of the frame around a control, unscaled

void bob(Node& node) {
    node.run(act::forever(act::sequence({act::moveBy(0.5, {0, 10}), act::moveBy(0.5, {0, -10})})));
}

// Returns the name of the speaker's figure. The heroes 1 and 8, who speak most, have a figure with finer
// lines for this, because speakers are shown large.
std::string figureOf(const Speech& speech, const HeroRow& hero) {
    if (speech.isPossessed) return SkeletonManager_PossessedName(hero.BoneRes);
    const bool speaksOften = hero.Id == 1 || hero.Id == 8;
    return speaksOften ? SkeletonManager_PossessedName(hero.BoneRes, "speaker") : hero.BoneRes;
}

std::string playerName() { return getHero()->getName(); }

Rect around(Vec2 middle, Size size) {
    return {middle.x - size.width / 2, middle.y - size.height / 2, size.width, size.height};
}

// Finds out when a control has stopped moving: its screen may still be sliding in. After 1.5 seconds,
// hasStopped() returns true in any case. A control that only floats up and down counts as still.
struct MotionCheck {
    Rect last{};
    double stillFor = 0, waited = 0;

    bool hasStopped(const Rect& box, double seconds) {
        // A control counts as still while it moves by less than `floatSpeed` units per second. hasStopped()
        // wants it to be still for `neededStillTime` seconds, but waits no longer than `maxWait` seconds.
        constexpr double floatSpeed = 40, neededStillTime = 0.3, maxWait = 1.5;
        const double way = std::abs(box.x - last.x) + std::abs(box.y - last.y) +
                           std::abs(box.width - last.width) + std::abs(box.height - last.height);
        stillFor = way > floatSpeed * seconds ? 0 : stillFor + seconds;
        waited += seconds;
        last = box;
        return stillFor >= neededStillTime || waited >= maxWait;
    }
};

// Breaks a long text at a comma near its middle, so that its box covers less of the screen.
std::string inTwoLines(const std::string& text) {
    const std::string pause = "，";
    const std::size_t at = text.find(pause), end = at + pause.size();
    const bool isNearMiddle =
        at != std::string::npos && end * 10 > text.size() * 3 && end * 10 < text.size() * 7;
    return isNearMiddle && text.size() > 30 ? text.substr(0, end) + "\n" + text.substr(end) : text;
}

// Places the text box at the lower left of the screen. If it would cover the control that the player has to
// tap, the frame around the control or the hand that points at it, moves the box beside these three. In a
// battle, moves it above them, because the heroes' portraits beside the control must stay visible. Like a
// speech bubble, the box has a tail, which points at the control.
void placeText(Node& box, const Node& layer, const Rect& control, const Rect& frame, const Rect& hand,
               bool isInBattle) {
    // edge: smallest distance between the box and the screen's edge. tail: length of the box's tail. corner:
    // how far the corners of the drawn frame extend beyond `frame`.
    constexpr double edge = 12, tail = 20, corner = 16;
    const Rect screen = Director::get().visibleArea();
    const Rect boxOnScreen = box.worldRect();
    const Size size{boxOnScreen.width, boxOnScreen.height}, boxSize = box.size();
    const Vec2 middle = control.middle();
    const Rect frameWithCorners =
        around(frame.middle(), {frame.width + 2 * corner, frame.height + 2 * corner});
    const Rect occupied = control.united(frameWithCorners).united(hand);
    const auto within = [](double at, double length, double from, double available) {
        return std::clamp(at, from + length / 2 + edge, from + available - length / 2 - edge);
    };
    const double x = within(middle.x, size.width, screen.x, screen.width),
                 y = within(middle.y, size.height, screen.y, screen.height);
    struct Place {
        Vec2 at, tail; // the text box's middle, and the side where its tail is; {-1, 0} is the left side
    };
    const Vec2 distance{tail + size.width / 2, tail + size.height / 2};
    const Vec2 defaultPlace{screen.x + std::ceil(screen.width / 3), screen.y + std::ceil(screen.height / 3)},
        toControl = middle - defaultPlace;
    const bool isBeside = std::abs(toControl.x) * size.height > std::abs(toControl.y) * size.width;
    std::array places{Place{defaultPlace, isBeside ? Vec2{toControl.x > 0 ? 1.0 : -1.0, 0}
                                                   : Vec2{0, toControl.y > 0 ? 1.0 : -1.0}},
                      Place{{occupied.x + occupied.width + distance.x, y}, {-1, 0}},
                      Place{{occupied.x - distance.x, y}, {1, 0}},
                      Place{{x, occupied.y + occupied.height + distance.y}, {0, -1}},
                      Place{{x, occupied.y - distance.y}, {0, 1}}};
    if (isInBattle) std::swap(places[1], places[3]);
    const auto found = std::ranges::find_if(places, [&](const Place& place) {
        const Rect tried = around(place.at, size);
        return tried.intersected(occupied).empty() && tried.x >= screen.x && tried.y >= screen.y &&
               tried.x + tried.width <= screen.x + screen.width &&
               tried.y + tried.height <= screen.y + screen.height;
    });
    const Place& place = found == places.end() ? places[isInBattle ? 1 : 3] : *found;
    box.setPosition(layer.fromWorld(place.at));
    const Vec2 side = place.tail, toMiddle = middle - place.at;
    const double tailOffset = side.x != 0
                                  ? std::clamp(toMiddle.y, 30 - boxSize.height / 2, boxSize.height / 2 - 30)
                                  : std::clamp(toMiddle.x, 40 - boxSize.width / 2, boxSize.width / 2 - 40);
    const NodePtr pointer = box.find("Image_tail");
    pointer->setPosition(boxSize.width / 2 + (side.x != 0 ? side.x * boxSize.width / 2 : tailOffset),
                         boxSize.height / 2 + (side.x != 0 ? tailOffset : side.y * boxSize.height / 2));
    pointer->setRotation(side.x > 0 ? 0 : side.x < 0 ? 180 : side.y > 0 ? -90 : 90);
}

NodePtr hintOf(const std::string& text) {
    const Layout hint = text.empty() ? Layout() : loadLayout("NewbieGuide/GuideLayer");
    if (!hint) return nullptr;
    const auto words = find<Label>(hint.root, "lab_text");
    words->setText(inTwoLines(text));
    constexpr double paddingX = 56, paddingY = 34;
    hint.root->setSize({words->size().width + paddingX, words->size().height + paddingY});
    words->setPosition(hint.root->box().middle());
    hint.root->squeeze = Node::Squeeze::Evenly;
    return hint.root;
}

// Shows the player which control to tap, by three marks: a frame, a hand and a text. The layer with the marks
// calls follow() in each frame of the game, to move them along with the control. It also owns the nodes
// below, so the raw pointers are valid during the call.
struct Pointer {
    Prompt::Target target;
    // tapArea lies over the control. It takes taps before the frame, hand and text appear, so that a player
    // who already knows where to tap needn't wait for them.
    Node *tapArea, *marks;
    Node *place, *dimOverlay, *frame, *hand, *hint;
    MotionCheck motion = {};

    void lightUp() const {
        VectorAnimManager_Create({.path = "NewbieGuide/guideframe",
                                  .src = frame->self(),
                                  .pos = {0, 0},
                                  .scale = target.frameSize / drawnFrameSize,
                                  .isLoop = false,
                                  .onSequence = [](VectorAnimation& light, const std::string& sequence) {
                                      if (sequence == "step1") light.play("step2", true);
                                  }});
    }
    void follow(double seconds) {
        const WidgetPtr control = target.control();
        if (!control) return;
        const Rect box = control->worldRect();
        if (!marks->visible() && (target.isAtRest || motion.hasStopped(box, seconds))) {
            marks->setVisible(true);
            lightUp();
        }
        const Vec2 corner = marks->fromWorld({box.x, box.y}),
                   oppositeCorner = marks->fromWorld({box.x + box.width, box.y + box.height});
        tapArea->setSize({oppositeCorner.x - corner.x, oppositeCorner.y - corner.y});
        tapArea->setPosition((corner + oppositeCorner) * 0.5);
        place->setPosition(tapArea->position());
        dimOverlay->setPosition(marks->fromWorld(box.middle() + frame->position()));
        if (!hint) return;
        constexpr Size handSize{90, 120}; // including its movement up and down
        placeText(*hint, *marks, box,
                  around(box.middle() + frame->position(), {target.frameSize, target.frameSize}),
                  around(box.middle() + target.handAt, handSize), target.isInBattle);
    }
};
} // namespace

std::string Prompt_Text(const std::string& text) { return replaceText(text, "%s", playerName()); }

void Prompt::bind(const NodePtr& of) {
    // say() and point() add what they show to this node. The sign that the player taps to skip the guide is
    // also a child of this node: it is drawn above the rest, and clear() keeps it.
    layer = ui(of, "Prompt").get();
}

void Prompt::clear() {
    removeNode(contentNode);
    tapArea = nullptr;
}

void Prompt::setTouch(bool on) {
    isTouchEnabled = on;
    if (tapArea) tapArea->setTouch(on);
}

void Prompt::say(const Speech& speech) {
    clear();
    const auto* hero = findRow<HeroRow>(std::abs(speech.heroId));
    if (speech.heroId == 0 || speech.text.empty() || !hero)
        return Log_PrintError("Error hero name or text info", speech.heroId, speech.text);
    if (speech.side != 1 && speech.side != 2) return Log_PrintError("direct == ", speech.side);
    const Layout talk = loadLayout("NewbieGuide/TalkLayer");
    if (!talk) return;
    const bool left = speech.side == 1;
    const NodePtr own = find(talk.root, left ? "panel_left" : "panel_right"),
                  other = find(talk.root, left ? "panel_right" : "panel_left");
    for (const char* part : {"Image_4", "text_guide_name"}) find(other, part)->setVisible(false);

    const auto name = find<Label>(own, "text_guide_name");
    name->setText(!speech.name.empty() ? speech.name : speech.heroId == -1 ? playerName() : hero->Name);
    if (speech.nameColor) name->setColor(*speech.nameColor);
    const NodePtr plate = find(own, "Image_4");
    constexpr double padding = 48;
    plate->setSize({std::max(plate->size().width, name->size().width + padding), plate->size().height});
    const auto words = find<Label>(talk.root, "text_talk");
    words->setText(speech.text);
    if (speech.textColor) {
        words->setTextColor(*speech.textColor);
        find<Panel>(talk.root, "Image_paper")->setBackground("Interface/common/tip");
    }

    const NodePtr stand = find(talk.root, left ? "node_hero_left" : "node_hero_right");
    constexpr double large = 1.3;
    stand->setScale(left ? large : -large, large);
    SkeletonManager_New({.name = figureOf(speech, *hero), .src = stand});
    bob(*find(talk.root, "Image_next"));

    contentNode = talk.root;
    // In a narrow or a very wide window, shrinks the text box and its speaker until they fit.
    fitToScreen(*contentNode, [box = find(contentNode, "Node_talk").get()] {
        constexpr Size neededScreen{840, 490};
        const Rect screen = Director::get().visibleArea();
        box->setScale(
            std::min({1.0, screen.width / neededScreen.width, screen.height / neededScreen.height}));
    });
    layer->add(contentNode);
    talk.player->setSpeed(0.5);
    talk.player->play(0);
}

void Prompt::point(const Target& target) {
    clear();
    if (!target.control()) return;
    contentNode = std::make_shared<Layer>();
    layer->add(contentNode);
    const NodePtr marks = std::make_shared<Layer>(), hint = hintOf(target.text);
    contentNode->add(marks);
    if (hint) marks->add(hint, 1);
    const Layout drawing = loadLayout("NewbieGuide/Pointer");
    if (!drawing) return;
    drawing.root->squeeze = Node::Squeeze::Not;
    const NodePtr dimOverlay = find(drawing.root, "Node_dusk"); // drawn below the text, the rest above it
    dimOverlay->squeeze = Node::Squeeze::Not;
    dimOverlay->remove();
    marks->add(dimOverlay);
    const NodePtr frame = find(drawing.root, "Node_frame"), hand = find(drawing.root, "Node_hand");
    frame->setPosition(target.frameAt + Vec2{target.frameSize / 2, -target.frameSize / 2});
    hand->setPosition(target.handAt);
    dimOverlay->setScale(target.frameSize / drawnFrameSize);
    bob(*find(hand, "Sprite_hand"));
    marks->add(drawing.root, 2);
    tapArea = Panel::create();
    tapArea->name = "Panel_tap";
    tapArea->setTouch(isTouchEnabled);
    tapArea->onTap([tapped = target.tapped] { tapped(); });
    contentNode->add(tapArea, 4);

    marks->setVisible(false);
    Pointer pointer{.target = target,
                    .tapArea = tapArea.get(),
                    .marks = marks.get(),
                    .place = drawing.root.get(),
                    .dimOverlay = dimOverlay.get(),
                    .frame = frame.get(),
                    .hand = hand.get(),
                    .hint = hint.get()};
    pointer.follow(0);
    contentNode->onFrame([pointer](double seconds) mutable { pointer.follow(seconds); });
}

bool Prompt::isSkip(Vec2 touch) const {
    constexpr Rect sign{DesignWidth - 150, DesignHeight - 80, 153, 153};
    return sign.contains(layer->fromWorld(touch));
}

bool Prompt_PutOverBattle(const ScenePtr& battle, PromptLayer& prompt, void (*tapped)(bool skip)) {
    if (!battle) return false;
    const NodePtr layer =
        prompt.load("NewbieGuide/Prompt", [](Prompt& ui, const NodePtr& root) { ui.bind(root); });
    if (!layer) return false;
    if (layer->parent()) return true;
    addTouchListener(
        *layer, {.began = [&prompt](const Touch&) { return prompt->takesTouches(); },
                 .ended = [&prompt, tapped](const Touch& touch) { tapped(prompt->isSkip(touch.current)); }});
    squeezeToScreen(*layer);
    layer->setGlobalZ(OverBattle);
    battle->add(layer, 1000);
    return true;
}

void Prompt_Remove(PromptLayer& prompt) {
    const NodePtr layer = prompt.root();
    if (!layer) return;
    layer->remove();
    releaseScreenLayer(layer);
}
