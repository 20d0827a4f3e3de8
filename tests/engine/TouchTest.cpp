#include "engine/Action.h"
#include "engine/AppInput.h"
#include "engine/Harness.h"
#include "engine/Label.h"
#include <gtest/gtest.h>
#include <SDL.h>

namespace {
// A square that logs the touch events that it receives: b(egan), m(oved), e(nded), c(ancelled).
struct Square : Node, TouchTarget {
    bool isTouchable = true, isClipping = false;
    std::function<void(TouchPhase)> handler;
    std::string* log;
    explicit Square(std::string called, std::string& into) : log(&into) {
        name = std::move(called);
        setSize({100, 100});
        setAnchor({0, 0});
    }
    bool takesTouch() const override { return isTouchable; }
    bool clips() const override { return isClipping; }
    void touched(TouchPhase phase, const Touch&) override {
        *log += name + "bmec"[static_cast<int>(phase)] + ' ';
        if (handler) handler(phase);
    }
};
// A view that can be dragged in one direction.
struct View : Square {
    bool isVertical;
    View(std::string called, std::string& into, bool vertical)
        : Square(std::move(called), into), isVertical(vertical) {}
    bool takesDrag(Vec2 moved) const override {
        return isVertical == (std::abs(moved.y) > std::abs(moved.x));
    }
};
} // namespace

class TouchTest : public testing::Test {
  protected:
    std::shared_ptr<Square> square(const char* name, Vec2 at = {0, 0}, Node* parent = nullptr) {
        auto made = std::make_shared<Square>(name, log);
        made->setPosition(at);
        (parent ? *parent : game.scene()).add(made);
        return made;
    }
    TouchListener listener(std::string name, bool swallow) {
        return {.began = [=, this](const Touch&) { return (log += name + "b ", true); },
                .moved = [=, this](const Touch&) { log += name + "m "; },
                .ended = [=, this](const Touch&) { log += name + "e "; },
                .cancelled = [=, this](const Touch&) { log += name + "c "; },
                .swallow = swallow};
    }
    std::string heard() { return std::exchange(log, ""); }
    Harness game;
    std::string log;
};

TEST_F(TouchTest, TheFrontmostNodeGetsTheTouch) {
    auto back = square("back"), front = square("front");
    auto child = square("child", {}, back.get());
    EXPECT_EQ(game.targetAt({50, 50}), front.get());
    back->setZ(1);
    EXPECT_EQ(game.targetAt({50, 50}), child.get()); // a child is in front of its parent
    child->setZ(-1);                                 // it stays in front even with a negative z
    EXPECT_EQ(game.targetAt({50, 50}), child.get());
    front->setGlobalZ(1);
    EXPECT_EQ(game.targetAt({50, 50}), front.get());
    front->setGlobalZ(0);
    EXPECT_EQ(game.targetAt({50, 50}), child.get());
    EXPECT_EQ(game.targetAt({150, 50}), nullptr);
    EXPECT_EQ(heard(), "");
}

TEST_F(TouchTest, TransparentNodesTakeTouchesHiddenDisabledAndClippedOnesDoNot) {
    auto behind = square("behind"), panel = square("panel"), front = square("front", {}, panel.get());
    panel->isTouchable = false;
    front->setOpacity(0);
    EXPECT_EQ(game.targetAt({80, 50}), front.get());
    front->isTouchable = false; // lets the touch through
    EXPECT_EQ(game.targetAt({80, 50}), behind.get());
    front->isTouchable = true;
    panel->setVisible(false);
    EXPECT_EQ(game.targetAt({80, 50}), behind.get());
    panel->setVisible(true);
    panel->setSize({60, 100});
    EXPECT_EQ(game.targetAt({80, 50}), front.get());
    panel->isClipping = true;
    EXPECT_EQ(game.targetAt({80, 50}), behind.get());
    EXPECT_EQ(game.targetAt({50, 50}), front.get());
    front->setScale(0);
    EXPECT_EQ(game.targetAt({50, 50}), behind.get());
}

TEST_F(TouchTest, AListenerSwallowsATouchOnlyIfItSaysSo) {
    auto widget = square("w");
    auto layer = std::make_shared<Node>(), guide = std::make_shared<Node>();
    game.scene().add(layer);
    auto claims = addTouchListener(*layer, listener("l", false));
    game.touch(TouchPhase::Began, {50, 50});
    game.touch(TouchPhase::Moved, {60, 50});
    game.touch(TouchPhase::Ended, {60, 50});
    EXPECT_EQ(heard(), "lb wb lm wm le we ");

    claims->swallow = true;
    game.tap({50, 50});
    EXPECT_EQ(heard(), "lb le ");
    claims->enabled = false;
    game.tap({50, 50});
    EXPECT_EQ(heard(), "wb we ");
    claims->enabled = true;
    removeTouchListener(*layer, claims);
    game.tap({50, 50});
    EXPECT_EQ(heard(), "wb we ");

    EXPECT_FALSE(addTouchListener(*layer, {}));
    // A listener without `began` claims no touch, so it isn't told about the end of one either.
    addTouchListener(*layer, {.ended = [&](const Touch&) { log += "never"; }});
    game.tap({50, 50});
    EXPECT_EQ(heard(), "wb we ");
}

TEST_F(TouchTest, AskingForTheTargetSendsNoTouch) {
    auto layer = square("w"), below = square("below");
    below->setZ(-1);
    layer->name = "layer";
    TouchListener upperHalf = listener("l", true);
    upperHalf.covers = [](Vec2 point) { return point.y >= 50; };
    addTouchListener(*layer, upperHalf);
    layer->isTouchable = false;
    EXPECT_EQ(game.targetAt({50, 50}), layer.get());
    EXPECT_EQ(game.targetAt({50, 40}), below.get());
    EXPECT_EQ(heard(), "");
    EXPECT_TRUE(game.tap("layer"));
    EXPECT_EQ(heard(), "lb le ") << "a tap on a widget by its name sends only one touch";
    game.tap({50, 40});
    EXPECT_EQ(heard(), "belowb belowe ");
}

TEST_F(TouchTest, ATouchStaysWithTheNodeWhereItBegan) {
    auto widget = square("w");
    game.touch(TouchPhase::Began, {50, 50});
    auto above = square("above"); // another screen opens under the finger
    game.touch(TouchPhase::Moved, {150, 50});
    game.touch(TouchPhase::Began, {50, 50}); // a second finger
    game.touch(TouchPhase::Ended, {50, 50});
    EXPECT_EQ(heard(), "wb wm we ");
    above->remove();
    game.touch(TouchPhase::Began, {50, 50});
    game.touch(TouchPhase::Ended, {150, 50}); // lifted outside the widget: no tap
    EXPECT_EQ(heard(), "wb wc ");
    game.touch(TouchPhase::Began, {50, 50});
    widget->setPosition({250, 50}); // moves away while the finger is down, as in a box that slides open
    game.touch(TouchPhase::Ended, {52, 50});
    EXPECT_EQ(heard(), "wb we ");
}

TEST_F(TouchTest, ANodeRemovedOrHiddenDuringATouchIsOnlyToldThatItWasCancelled) {
    auto layer = std::make_shared<Node>();
    game.scene().add(layer);
    auto below = square("below");
    const std::function<void(Node&, Square&)> ways[] = {
        [](Node&, Square& it) { it.remove(); },
        [](Node& above, Square&) { above.setVisible(false); },
        [](Node&, Square& it) { it.isTouchable = false; },
        [](Node&, Square&) { Director::get().pushScene(std::make_shared<Scene>()); },
    };
    for (const auto& goes : ways) {
        auto panel = std::make_shared<Node>();
        game.scene().add(panel);
        auto widget = square("w", {}, panel.get());
        addTouchListener(*widget, listener("l", false));
        game.touch(TouchPhase::Began, {50, 50});
        goes(*panel, *widget);
        const bool stillHeard = !widget->isTouchable;
        widget.reset();
        game.touch(TouchPhase::Moved, {51, 50});
        game.touch(TouchPhase::Moved, {52, 50});
        game.touch(TouchPhase::Ended, {50, 50});
        EXPECT_EQ(heard(), stillHeard ? "lb wb lm wc lm le " : "lb wb lc wc ");
        panel->remove();
        if (Director::get().scenes().size() > 1) Director::get().popScene();
    }
}

TEST_F(TouchTest, ARowThatIsRebuiltDuringATouchKeepsItsTap) {
    const auto list = std::make_shared<Node>();
    game.scene().add(list);
    const auto fill = [&](const char* words) {
        list->removeAllChildren();
        const auto row = std::make_shared<Node>();
        list->add(row);
        row->add(Label::create(words));
        return square("take", {}, row.get());
    };
    // If the rebuilt list row shows the same text as before, the tap continues on the new row.
    for (const auto& [words, expected] :
         {std::pair("a gift", "takeb takec takeb takee "), std::pair("another", "takeb takec ")}) {
        fill("a gift");
        game.touch(TouchPhase::Began, {50, 50});
        fill(words);
        game.touch(TouchPhase::Ended, {50, 50});
        EXPECT_EQ(heard(), expected) << words;
    }
}

TEST_F(TouchTest, ATouchHandlerMayRemoveItsNodeOrScene) {
    auto list = square("list");
    for (TouchPhase when : {TouchPhase::Began, TouchPhase::Ended})
        for (int what = 0; what < 4; ++what) {
            auto screen = std::make_shared<Scene>();
            Director::get().pushScene(screen);
            auto row = std::make_shared<Node>();
            screen->add(row);
            std::weak_ptr<Square> widget = square("w", {}, row.get());
            Node* gone[] = {widget.lock().get(), row.get()};
            widget.lock()->handler = [&, it = widget.lock().get()](TouchPhase phase) {
                if (phase != when) return;
                screen.reset();
                row.reset();
                if (what < 2) gone[what]->remove();
                if (what == 2) Director::get().popScene();
                if (what == 3) Director::get().runScene(std::make_shared<Scene>());
                it->name += "!"; // the node lives until the end of the frame
                it->handler = {};
            };
            game.tap({50, 50});
            EXPECT_EQ(heard(), when == TouchPhase::Began ? "wb w!c " : "wb we ");
            game.step();
            EXPECT_TRUE(widget.expired());
            while (Director::get().scenes().size() > 1) Director::get().popScene();
        }
}

TEST_F(TouchTest, ADragGoesToTheInnermostViewThatCanMoveThatWay) {
    auto pages = std::make_shared<View>("pages", log, false),
         rows = std::make_shared<View>("rows", log, true);
    game.scene().add(pages);
    pages->add(rows);
    auto icon = square("icon", {}, rows.get());
    game.touch(TouchPhase::Began, {50, 50});
    game.touch(TouchPhase::Moved, {50, 59});
    EXPECT_EQ(heard(), "iconb iconm ");
    game.touch(TouchPhase::Moved, {50, 61});
    EXPECT_EQ(heard(), "iconc rowsb rowsm ");
    game.touch(TouchPhase::Moved, {90, 61}); // sideways, but the drag stays with `rows`
    game.touch(TouchPhase::Ended, {90, 61});
    EXPECT_EQ(heard(), "rowsm rowse ");
    game.drag({50, 50}, {70, 51}, Harness::Frame);
    EXPECT_EQ(heard(), "iconb iconc pagesb pagesm pagese ");
}

TEST_F(TouchTest, KeysReachEverySceneOfTheStackAlsoInAPause) {
    auto layer = std::make_shared<Node>(), detached = std::make_shared<Node>();
    game.scene().add(layer);
    for (Node* node : {layer.get(), detached.get()})
        addKeyListener(*node, [this](Key key) { log += key == Key::Back ? "back " : "other "; });
    game.key(Key::Back);
    Director::get().pushScene(std::make_shared<Scene>());
    Director::get().setPaused(true);
    game.key(Key::Back);
    EXPECT_EQ(heard(), "back back ");
    Director::get().popScene();
    layer->remove();
    game.key(Key::Back);
    EXPECT_EQ(heard(), "");
}

TEST_F(TouchTest, ARestingFingerDoesNotBlockAnother) {
    AppInput input;
    square("")->setSize({DesignWidth, DesignHeight});
    const auto finger = [&](Uint32 type, int id, float x) {
        SDL_Event event{};
        event.type = type;
        event.tfinger.fingerId = id;
        event.tfinger.x = x;
        input.handle(event, nullptr);
        game.step();
    };
    const auto heardOfAnother = [&] {
        heard();
        finger(SDL_FINGERDOWN, 2, 0.5F);
        finger(SDL_FINGERUP, 2, 0.5F);
        return heard();
    };
    finger(SDL_FINGERDOWN, 1, 0.1F);
    EXPECT_EQ(heardOfAnother(), "");
    game.run(0.8);
    finger(SDL_FINGERMOTION, 1, 0.3F);
    game.run(0.8);
    EXPECT_EQ(heardOfAnother(), "") << "a finger that drags blocks the other one";
    finger(SDL_FINGERMOTION, 1, 0.301F);
    game.run(0.8);
    EXPECT_EQ(heardOfAnother(), "c b e ") << "a finger that hardly moves doesn't block the other one";
    finger(SDL_FINGERMOTION, 1, 0.6F);
    finger(SDL_FINGERUP, 1, 0.6F);
    EXPECT_EQ(heard(), "");
}

TEST_F(TouchTest, AQuickSecondTapDoesNotHitNewContent) {
    square("")->setSize({DesignWidth, DesignHeight});
    const struct {
        // Seconds after the first tap: when new content appears (later than 0 if it waits for the server's
        // reply), and when the second tap comes.
        double appearsAfter, tapsAfter;
        bool costs;
        Vec2 where;
        bool counts;
    } cases[] = {{0, 0.2, false, {50, 50}, false},  {0, 0.4, false, {50, 50}, true},
                 {0, 0.2, false, {150, 50}, true},  {0.4, 0.5, false, {50, 50}, false},
                 {0.4, 0.8, false, {50, 50}, true}, {0, 0.4, true, {50, 50}, false},
                 {0, 0.6, true, {50, 50}, true},    {0.4, 0.7, true, {50, 50}, true}};
    for (const auto& [appearsAfter, tapsAfter, costs, where, counts] : cases) {
        game.run(2);
        game.tap({50, 50});
        if (appearsAfter > 0) game.run(appearsAfter);
        TouchDispatcher& touches = Director::get().touches();
        costs ? touches.ignoreQuickTapsThatCost() : touches.ignoreQuickTaps();
        game.run(tapsAfter - appearsAfter);
        heard();
        game.tap(where);
        EXPECT_EQ(heard(), counts ? "b e " : "") << appearsAfter << " " << tapsAfter << " " << costs;
    }
}

// After each tap, another button that costs something appears at the same place, as when the player summons
// heroes again and again.
TEST_F(TouchTest, SlowRepeatedTapsOnAPaidButtonAllCount) {
    int paid = 0;
    addTouchListener(*square(""), {.began = [](const Touch&) { return true; },
                                   .ended =
                                       [&](const Touch&) {
                                           ++paid;
                                           Director::get().touches().ignoreQuickTapsThatCost();
                                       }});
    const struct {
        double every, held;
        int paid; // how many of the twelve taps count
    } cases[] = {{0.6, 0.1, 12}, {0.6, 0.23, 12}, {0.56, 0.1, 12}, {0.5, 0.1, 6}, {0.4, 0.1, 4}};
    for (const auto& [every, held, expected] : cases) {
        game.run(2);
        paid = 0;
        for (int time = 0; time < 12; ++time) {
            game.touch(TouchPhase::Began, {50, 50});
            game.run(held - Harness::Frame);
            game.touch(TouchPhase::Ended, {50, 50});
            game.run(every - held - Harness::Frame);
        }
        EXPECT_EQ(paid, expected) << every << " " << held;
    }
}
