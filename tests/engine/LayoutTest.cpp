#include "engine/Layout.h"
#include "core/Log.h"
#include "engine/Action.h"
#include "engine/Theme.h"
#include "engine/Views.h"
#include "StageWithFiles.h"

class LayoutTest : public StageWithFiles {
  protected:
    LayoutTest() {
        write("theme.json", R"({
            "colors": { "ink": "#102030" },
            "text": { "body": { "size": 20, "color": "ink" },
                      "big": { "like": "body", "size": 40, "outline": { "width": 3, "color": "#ff0000" } } },
            "button": { "plain": { "normal": "a/one", "textStyle": "big", "size": [100, 40] },
                        "primary": { "like": "plain", "size": [120, 50], "zoom": true } } })");
    }
    Layout load(const std::string& text) {
        write("Some/Screen.json", text);
        return loadLayout("Some/Screen");
    }
};

TEST_F(LayoutTest, BuildsAFreshTreeWithWhatTheFileSays) {
    const std::string text = R"({ "size": [620, 380], "root": { "type": "panel", "name": "Panel_bg",
        "children": [
          { "type": "text", "name": "info", "style": "big", "pos": [310, 220], "text": "送灯所", "visible": false },
          { "type": "button", "name": "ok", "style": "primary", "pos": [310, 60], "size": [90, 30], "text": "确定",
            "enabled": false, "z": -1, "tag": 7 },
          { "type": "list", "name": "list", "size": [200, 100], "gap": 10, "children": [
            { "type": "panel", "name": "cell", "size": [200, 80] },
            { "type": "panel", "name": "cell", "size": [200, 60] } ] },
          { "type": "scroll", "name": "scroll", "size": [200, 100], "inner": [200, 500] },
          { "type": "text", "name": "left", "align": "center", "wrap": 50, "fontSize": 10, "text": "一二三四五六" } ] } })";
    const Layout layout = load(text);
    ASSERT_TRUE(layout);
    EXPECT_EQ(layout.root->size(), (Size{620, 380}));
    const auto info = ui<Label>(layout.root, "info");
    EXPECT_EQ(info->text(), "送灯所");
    EXPECT_EQ(info->style().size, 40);
    EXPECT_EQ(info->color(), (Color{0x10, 0x20, 0x30, 255}));
    EXPECT_EQ(info->style().outline, (Outline{{255, 0, 0, 255}, 3}));
    EXPECT_FALSE(info->visible());
    EXPECT_DOUBLE_EQ(info->size().width, 120);

    const auto ok = ui<Button>(layout.root, "ok");
    EXPECT_EQ(ok->size(), (Size{90, 30})); // the node's own size wins over that of its style
    EXPECT_EQ(ok->title().style().size, 40);
    EXPECT_EQ(ok->text(), "确定");
    EXPECT_FALSE(ok->enabled());
    EXPECT_TRUE(ok->touch());
    EXPECT_EQ(ok->tag, 7);
    EXPECT_EQ(layout.root->children().front(), ok);

    const auto list = ui<ListView>(layout.root, "list");
    EXPECT_EQ(list->count(), 2);
    EXPECT_EQ(list->innerSize(), (Size{200, 150}));
    EXPECT_EQ(ui<ScrollView>(layout.root, "scroll")->innerOffset(), Vec2(0, -400)); // scrolled to the top
    EXPECT_EQ(ui<Label>(layout.root, "left")->size(),
              (Size{50, ui<Label>(layout.root, "left")->size().height}));

    const Layout other = loadLayout("/Some//Screen.csb"); // accepts any extension and extra separators
    ASSERT_TRUE(other);
    EXPECT_NE(other.root, layout.root);
    EXPECT_FALSE(loadLayout("Some/Other"));
    EXPECT_NE(Log_Recent().back().find("Some/Other"), std::string::npos);
}

TEST_F(LayoutTest, FindsTheFirstNodeOfANameAndReplacesAMissingOne) {
    const Layout layout = load(R"({ "root": { "children": [
        { "name": "a", "children": [ { "name": "icon", "tag": 1 } ] }, { "name": "icon", "tag": 2 } ] } })");
    EXPECT_EQ(ui(layout.root, "icon")->tag, 1);
    EXPECT_EQ(ui(ui(layout.root, "a"), "icon")->tag, 1);
    EXPECT_FALSE(uiOrNull<Button>(layout.root, "icon"));
    const auto standIn = ui<Button>(layout.root, "icon");
    ASSERT_TRUE(standIn);
    EXPECT_FALSE(standIn->parent());
    EXPECT_NE(Log_Recent().back().find("Some/Screen.json has no Button called icon"), std::string::npos);
}

TEST_F(LayoutTest, IncludesAnotherLayoutInItsPlace) {
    write("common/Money.json", R"({ "size": [80, 20], "root": { "type": "panel", "name": "money", "tag": 3,
        "children": [ { "type": "text", "name": "text_gold", "text": "12" } ] } })");
    write("common/Round.json",
          R"({ "root": { "children": [ { "type": "include", "file": "common/Round" } ] } })");
    const Layout layout = load(R"({ "root": { "children": [
        { "type": "include", "file": "common/Money", "name": "bar", "pos": [5, 6] },
        { "type": "include", "file": "common/Round", "name": "round" } ] } })");
    const auto bar = ui<Panel>(layout.root, "bar");
    EXPECT_EQ(bar->position(), Vec2(5, 6));
    EXPECT_EQ(bar->size(), (Size{80, 20}));
    EXPECT_EQ(bar->tag, 3);
    EXPECT_EQ(ui<Label>(bar, "text_gold")->text(), "12");
    EXPECT_TRUE(ui(layout.root, "round")); // a layout that includes itself doesn't recurse forever
}

TEST_F(LayoutTest, IsReadAnewAfterAPatch) {
    auto size = [] {
        const Layout layout = loadLayout("Patched");
        return std::pair(layout.root->tag, ui<Label>(layout.root, "t")->style().size);
    };
    auto patch = [this](const char* tag, const char* fontSize) {
        write("Patched.json",
              std::string(R"({ "root": { "tag": )") + tag +
                  R"(, "children": [ { "type": "text", "name": "t", "style": "body" } ] } })");
        write("theme.json", std::string(R"({ "text": { "body": { "size": )") + fontSize + "} } }");
    };
    patch("1", "20");
    Files_Patched();
    EXPECT_EQ(size(), std::pair(1, 20.0));
    patch("2", "30");
    EXPECT_EQ(size(), std::pair(1, 20.0));
    Files_Patched();
    EXPECT_EQ(size(), std::pair(2, 30.0));
}

TEST_F(LayoutTest, ABrokenPartOfAFileDoesNotAffectTheRest) {
    EXPECT_FALSE(load("{ \"root\": "));
    EXPECT_NE(Log_Recent().back().find("Some/Screen.json:1:"), std::string::npos);
    const Layout layout = load(R"({ "root": { "type": "pannel", "children": [ 5,
        { "type": "text", "text": 7, "name": "t", "opacity": 1e300 } ] } })");
    ASSERT_TRUE(layout);
    EXPECT_EQ(ui<Label>(layout.root, "t")->opacity(), 255);
}

TEST_F(LayoutTest, ACloneCopiesLooksButNoHandlersOrActions) {
    const Layout layout = load(R"({ "root": { "type": "list", "size": [200, 90], "children": [
        { "type": "button", "name": "b", "style": "plain", "text": "一", "tag": 4, "bright": false, "visible": false,
          "children": [ { "type": "text", "name": "t", "text": "二" } ] } ] } })");
    const auto original = ui<Button>(layout.root, "b");
    original->onTap([] { FAIL(); });
    original->values["x"] = 1;
    original->run(act::moveBy(1, {5, 0}));
    const auto list = std::static_pointer_cast<ListView>(layout.root);
    const auto first = std::make_shared<Node>();
    first->name = "first";
    list->insert(0, first); // it is first in the list, but was added last
    const auto copy = std::dynamic_pointer_cast<ListView>(cloneTree(*layout.root));
    ASSERT_TRUE(copy);
    EXPECT_EQ(copy->count(), 2);
    EXPECT_EQ(copy->item(0)->name, "first");
    const auto button = ui<Button>(copy, "b");
    EXPECT_NE(button, original);
    EXPECT_EQ(button->text(), "一");
    EXPECT_EQ(button->tag, 4);
    EXPECT_FALSE(button->bright() || button->visible() || button->hasHandler());
    EXPECT_TRUE(button->values.empty());
    EXPECT_EQ(button->actionCount(), 0);
    EXPECT_EQ(ui<Label>(button, "t")->text(), "二");
}
