#include "engine/BatchPainter.h"
#include "engine/Sprite.h"
#include "engine/Views.h"
#include "Stage.h"
#include <cmath>

using Phases = std::vector<TouchPhase>;
using enum TouchPhase;

class WidgetTest : public Stage {
  protected:
    std::shared_ptr<Panel> panel(Vec2 lowerLeft, Size size, Node* parent = nullptr) {
        auto made = put(Panel::create(), lowerLeft, size, parent);
        made->setTouch(true);
        return made;
    }
    static Phases& listen(Widget& widget, Phases& heard) {
        widget.onTouch([&heard](Widget&, TouchPhase phase) { heard.push_back(phase); });
        return heard;
    }
};

TEST_F(WidgetTest, ATouchEndsInsideTheWidgetAndIsCancelledOutside) {
    Phases heard;
    auto button = put(Button::create(), {100, 100}, {80, 40});
    listen(*button, heard);
    game.tap({120, 120});
    EXPECT_EQ(heard, (Phases{Began, Ended}));
    EXPECT_EQ(button->touchStart(), (Vec2{120, 120}));
    heard.clear();
    game.drag({120, 120}, {300, 120}, Harness::Frame);
    EXPECT_EQ(heard, (Phases{Began, Moved, Cancelled}));
    EXPECT_EQ(button->touchPosition(), (Vec2{300, 120}));
}

TEST_F(WidgetTest, AZoomingButtonGrowsAboutItsCentreWhileTheFingerIsOnIt) {
    auto button = put(Button::create(), {100, 100}, {100, 40});
    button->setZoomWhenPressed(true);
    const Rect rest = button->worldRect();
    game.touch(Began, {101, 101});
    step(10);
    const Rect grown = button->worldRect();
    EXPECT_GT(grown.width, 104);
    EXPECT_NEAR(grown.x + grown.width / 2, 150, 1e-9);
    EXPECT_EQ(button->scaleX(), 1);
    game.touch(Moved, {300, 100});
    step(10);
    EXPECT_EQ(button->worldRect(), rest);
    game.touch(Ended, {300, 100});
}

// A widget takes touches if it is enabled, visible and not clipped, even if its opacity is 0.
TEST_F(WidgetTest, TakesTouchesWhereItIsShownAndEnabled) {
    auto view = put(ScrollView::create(), {100, 100}, {200, 100});
    view->setTouch(false);
    view->setInnerSize({200, 400});
    view->jumpToTop();
    auto cell = panel({0, 280}, {200, 120}, &view->inner()); // its lower 20 units are cut off
    Node* behind = panel({0, 0}, {1136, 640}).get();
    behind->setZ(-1);
    auto target = [this](Vec2 point) { return game.targetAt(point); };

    EXPECT_EQ(target({150, 150}), cell.get());
    EXPECT_EQ(target({150, 90}), behind) << "cut off";
    auto inCell = panel({10, 0}, {50, 100}, cell.get());
    EXPECT_EQ(target({120, 110}), inCell.get());
    EXPECT_EQ(target({120, 95}), behind) << "cut off by the view around its parent";

    struct {
        const char* what;
        std::function<void()> change;
        bool takes;
    } cases[] = {{"opacity 0", [&] { inCell->setOpacity(0); }, true},
                 {"invisible", [&] { inCell->setVisible(false); }, false},
                 {"untouchable", [&] { inCell->setTouch(false); }, false},
                 {"disabled", [&] { inCell->setEnabled(false); }, false},
                 {"dim", [&] { inCell->setBright(false); }, true}};
    for (const auto& [what, change, takes] : cases) {
        change();
        EXPECT_EQ(target({120, 150}), takes ? inCell.get() : cell.get()) << what;
        inCell->setOpacity(255);
        inCell->setVisible(true);
        inCell->setTouch(true);
        inCell->setEnabled(true);
    }
    view->setVisible(false);
    EXPECT_EQ(target({120, 150}), behind) << "in a hidden view";
}

// What a touch handler removes here depends on `level`: 0 removes the touched cell itself, 1 the list around
// it, 2 the layer around the list, and 3 replaces the whole scene.
TEST_F(WidgetTest, HandlersMayRemoveTheirWidgetOrScene) {
    for (TouchPhase phase : {Began, Moved, Ended})
        for (int level = 0; level < 4; ++level) {
            auto layer = std::make_shared<Layer>();
            game.scene().add(layer);
            auto list = put(ListView::create(), {0, 0}, {200, 200}, layer.get());
            auto cell = CheckBox::create();
            cell->setSize({200, 100});
            list->append(cell);
            int calls = 0, changes = 0;
            std::weak_ptr<Node> gone[] = {cell, list, layer};
            cell->onChange([&](bool) { ++changes; });
            cell->onTouch([&, phase, level](Widget& widget, TouchPhase current) {
                ++calls;
                if (current != phase) return;
                Node* doomed = level == 3 ? &game.scene() : gone[level].lock().get();
                if (level == 3)
                    Director::get().runScene(std::make_shared<Scene>());
                else
                    doomed->remove();
                EXPECT_FALSE(doomed->running()) << "alive until the end of the frame";
                EXPECT_FALSE(widget.running());
            });
            cell = nullptr;
            list = nullptr;
            layer = nullptr;
            Director::get().touches().putTouch(Began, {100, 150});
            Director::get().touches().putTouch(Moved, {105, 150});
            Director::get().touches().putTouch(Ended, {105, 150});
            step(2);
            EXPECT_EQ(changes, phase == Ended ? 1 : 0) << level;
            EXPECT_EQ(calls, phase == Began ? 2 : 3)
                << "a widget that is removed during a touch gets one more event, Cancelled";
            EXPECT_TRUE(gone[0].expired()) << level;
            game.scene().removeAllChildren();
            step();
            for (const auto& node : gone) EXPECT_TRUE(node.expired());
        }
}

TEST_F(WidgetTest, CheckBoxReportsOnlyTaps) {
    auto box = put(CheckBox::create(), {0, 0}, {40, 40});
    std::vector<bool> reports;
    box->onChange([&](bool on) { reports.push_back(on); });
    box->setSelected(true);
    step();
    EXPECT_TRUE(box->selected());
    EXPECT_TRUE(reports.empty());
    game.tap({20, 20});
    game.tap({20, 20});
    EXPECT_EQ(reports, (std::vector<bool>{false, true}));
    game.drag({20, 20}, {200, 20});
    EXPECT_EQ(reports.size(), 2u) << "lifted outside";
}

TEST_F(WidgetTest, AHandlerMayReplaceItselfAndDropTheTreeAroundIt) {
    NodePtr tree = std::make_shared<Node>();
    auto button = put(Button::create(), {0, 0}, {10, 10}, tree.get());
    Widget& widget = *button;
    const std::string text = "captured, and still there at the end";
    std::string read;
    button->onTouch([&, text](Widget& self, TouchPhase) {
        self.onTouch({});
        tree = nullptr;
        read = text + self.name;
    });
    button = nullptr;
    widget.callHandler(Ended);
    EXPECT_EQ(read, text);
}

TEST_F(WidgetTest, CallHandlerWorksWithoutATouch) {
    auto button = Button::create();
    Phases heard;
    listen(*button, heard);
    button->setEnabled(false);
    button->callHandler(Began);
    button->callHandler(Ended);
    EXPECT_EQ(heard, (Phases{Began, Ended}));
}

TEST_F(WidgetTest, ProgressBarClampsValuesAndIgnoresNaN) {
    auto bar = ProgressBar::create();
    for (auto [given, shown] : {std::pair{150.0, 100.0}, {-3.0, 0.0}, {40.0, 40.0}, {NAN, 40.0}}) {
        bar->setPercent(given);
        EXPECT_EQ(bar->percent(), shown) << given;
    }
}

TEST_F(WidgetTest, AnAlmostEmptyBarShowsOneRoundPiece) {
    const auto bar = ProgressBar::create("Interface/common/bar_exp");
    bar->setSize({100, 10}); // half as high as its picture
    const auto shownWidth = [&](double percent) {
        struct Seen : BatchPainter {
            using BatchPainter::drawing;
        } painter;
        painter.begin({{0, 0, 1136, 640}, 1136, 640}, {});
        bar->setPercent(percent);
        bar->draw(painter);
        float right = 0;
        for (const BatchVertex& corner : painter.drawing.vertices) right = std::max(right, corner.x);
        return right;
    };
    EXPECT_EQ(shownWidth(0), 0);
    EXPECT_NEAR(shownWidth(0.2), 11, 0.1);
    EXPECT_NEAR(shownWidth(5), 11, 0.1);
    EXPECT_NEAR(shownWidth(60), 60, 0.1);
}

TEST_F(WidgetTest, TextFieldTakesWhatIsTypedWhileItIsOpen) {
    auto field = put(TextField::create(), {100, 100}, {200, 40});
    TouchDispatcher& input = Director::get().touches();
    int changes = 0;
    field->onChanged = [&] { ++changes; };
    field->setText("名字");
    EXPECT_EQ(changes, 0);
    input.putText("x");
    step();
    EXPECT_EQ(field->text(), "名字") << "a closed field ignores typed text";

    game.tap({290, 120});
    EXPECT_TRUE(field->isKeyboardOpen());
    input.putComposing("ni");
    step();
    EXPECT_EQ(field->text(), "名字") << "not committed yet";
    input.putText("你\n");
    step();
    EXPECT_EQ(field->text(), "名字你");
    field->setMaxLength(4);
    input.putKey(Key::Home);
    input.putText("ab");
    step();
    EXPECT_EQ(field->text(), "a名字你") << "no room for more";
    input.putKey(Key::Backspace);
    input.putKey(Key::Delete);
    step();
    EXPECT_EQ(field->text(), "字你");
    EXPECT_EQ(changes, 4);

    struct {
        const char* what;
        std::function<void()> close;
    } ways[] = {{"back key", [&] { input.putKey(Key::Back); }},
                {"tap elsewhere",
                 [&] {
                     game.tap({500, 500});
                 }},
                {"hidden", [&] { field->setVisible(false); }},
                {"detached", [&] { field->remove(); }}};
    for (const auto& [what, close] : ways) {
        field->setVisible(true);
        field->openKeyboard();
        EXPECT_TRUE(field->isKeyboardOpen()) << what;
        close();
        step();
        EXPECT_FALSE(field->isKeyboardOpen()) << what;
        EXPECT_EQ(input.focus(), nullptr) << what;
    }
}

TEST_F(WidgetTest, DerivedWidgetsHaveTheirLabels) {
    struct MyButton : Button {};
    struct MyField : TextField {};
    const auto button = std::make_shared<MyButton>();
    button->setText("好");
    EXPECT_EQ(button->text(), "好");
    const auto field = std::make_shared<MyField>();
    field->setText("好");
    EXPECT_EQ(field->text(), "好");
}

TEST_F(WidgetTest, AMultiLineFieldIsEditedWhereItIsTapped) {
    const auto field = put(TextField::create(), {100, 100}, {200, 160});
    TextStyle style;
    style.size = 20;
    style.lineHeight = 2; // ten letters fit into a line, and four lines into the field
    field->setStyle(style);
    field->setText("一二三四五六七八九十一二三四五六七八九十一二三四五");
    game.tap({145, 200}); // behind the second letter of the second line
    game.type("灯");
    EXPECT_EQ(field->text(), "一二三四五六七八九十一二灯三四五六七八九十一二三四五");
    game.tap({290, 110}); // below the last line
    game.type("尾");
    EXPECT_EQ(field->text(), "一二三四五六七八九十一二灯三四五六七八九十一二三四五尾");
    game.type("一二三四五六七八九十一二三四五六七八九十"); // more lines than fit
    game.key(Key::Home);
    game.tap({145, 240}); // the first line, which is visible again
    game.type("头");
    EXPECT_TRUE(field->text().starts_with("一二头三")) << field->text();
}

TEST_F(WidgetTest, ClosingAFieldKeepsTheTextBeingComposed) {
    const auto field = put(TextField::create(), {100, 100}, {300, 40});
    game.tap(*field);
    game.type("你");
    Director::get().touches().putComposing("好");
    step();
    game.tap(Vec2{900, 500}); // a tap beside the field, as on a button that sends the text
    EXPECT_EQ(field->text(), "你好");
}

TEST_F(WidgetTest, TheHarnessTapsOnlyWhatAPlayerCanReach) {
    const auto outside = put(Button::create(), {1200, 100}, {100, 50});
    outside->name = "outside";
    EXPECT_FALSE(game.tap("outside"));
    const auto view = put(ScrollView::create(), {100, 100}, {200, 200});
    const auto below = put(Button::create(), {0, -100}, {100, 50}, view.get());
    below->name = "below";
    EXPECT_FALSE(game.tap("below"));
}

TEST_F(WidgetTest, PicturesKeepTheSizeThatWasSet) {
    const auto sprite = Sprite::create("Image/common/icon_diamond");
    const Size natural = sprite->size();
    sprite->setPicture("Interface/common/card");
    EXPECT_NE(sprite->size(), natural) << "without a set size the sprite takes the size of its picture";
    sprite->setSize({50, 60});
    sprite->setPicture("Image/common/icon_diamond");
    EXPECT_EQ(sprite->size(), (Size{50, 60}));
    const auto indicator = Indicator::create("Image/common/icon_diamond", Indicator::Kind::FromLeft);
    indicator->setSize({10, 10});
    indicator->setPicture("Interface/common/card");
    EXPECT_EQ(indicator->size(), (Size{10, 10}));
}

TEST_F(WidgetTest, RichTextUsesItsLineHeight) {
    const auto text = RichText::create(100);
    text->append({.text = "一二三四五六七八", .size = 24}); // two lines
    const struct { double lineHeight, height; } cases[] = {{1.4, 67.2}, {25.0 / 24, 50}, {1, 48}};
    EXPECT_NEAR(text->measuredHeight(), cases[0].height, 0.5)
        << "the line height that is used if none is set";
    for (const auto& it : cases) {
        text->setLineHeight(it.lineHeight);
        EXPECT_NEAR(text->measuredHeight(), it.height, 0.5) << it.lineHeight;
    }
}
