#include "engine/App.h"
#include "engine/Layout.h"
#include "engine/Sprite.h"
#include "engine/Texture.h"
#include "engine/Views.h"
#include "StageWithFiles.h"
#include <fmt/format.h>

// Draws widgets for real and looks at the screen. seen() describes what a cell of 80 x 40 units shows, as two
// rows of four letters. Each letter stands for the strongest red, green and blue in a square of 20 units: R is
// red, r a darker red, Y yellow, W white, w grey, and a dot is black.
class DrawingTest : public StageWithFiles {
  protected:
    static constexpr int Side = 20, Columns = 4, Rows = 2;

    DrawingTest() {
        std::string why;
        app = App::open({.visible = false, .sound = false}, why);
        EXPECT_TRUE(app) << why;
        writePictures();
        write("theme.json", R"({
            "colors": { "red": "#ff0000", "green": "#00ff00", "blue": "#0000ff", "black": "#000000" },
            "text": { "plain": { "size": 20, "lineHeight": 1 } } })");
        write("Test/figure.json", R"({ "root": { "children": [
            { "type": "sprite", "picture": "Font/Test/0", "pos": [30, 10], "z": 1 },
            { "type": "sprite", "picture": "Test/green", "pos": [40, 10] } ] } })");
        write("Test/words.json", R"({ "word": ["国国国国", "plain"] })");
    }
    std::string seen(Vec2 lowerLeft) const {
        std::string map;
        for (int row = Rows; row-- > 0;) {
            for (int column = 0; column < Columns; ++column)
                map += colorIn(lowerLeft + Vec2{column * Side, row * Side});
            if (row > 0) map += ' ';
        }
        return map;
    }
    void draw() {
        app->drawFrame();
        screen = readScreen(1136, 640);
    }
    // Returns a layout's entry for a widget that fills a cell.
    static std::string inCell(std::ptrdiff_t index, const char* widget, int height = Rows * Side) {
        return fmt::format(R"({} {{ "anchor": [0, 0], "pos": [{}, {}], "size": [{}, {}], {} }})",
                           index > 0 ? "," : "", index % 10 * 100, index / 10 * 50, Columns * Side, height,
                           widget);
    }
    NodePtr load(const std::string& widgets) {
        write("Test.json", R"({ "root": { "children": [)" + widgets + "] } }");
        return loadLayout("Test").root;
    }

  private:
    void writePictures() {
        constexpr std::string_view page[] = {"RRGG", "BBWW", "RGB."};
        Pixels pixels(Columns * Side, static_cast<int>(std::size(page)) * Side);
        for (int i = 0; i < pixels.width * pixels.height; ++i) {
            const char color = page[i / pixels.width / Side][i % pixels.width / Side];
            for (int part = 0; part < 4; ++part)
                pixels.rgba[4 * i + part] = color == 'W' || color == "RGBA"[part] || part == 3 ? 255 : 0;
        }
        write("Sheets/Test.png", "");
        ASSERT_TRUE(savePixels(pixels, *Files_Find("Sheets/Test.png")));
        write("Sheets/Test.json", R"({ "density": 1, "pages": ["Test.png"], "frames": {
            "Test/four": [0, 0, 0, 80, 40, 0, 0, 80, 40],
            "Test/corner": [0, 0, 0, 40, 20, 40, 20, 80, 40],
            "Test/green": [0, 40, 0, 40, 20, 0, 0, 40, 20],
            "Test/round": [0, 0, 40, 60, 20, 0, 0, 60, 20, [20, 0, 20, 0]],
            "Font/Test/0": [0, 0, 0, 20, 20, 0, 0, 20, 20],
            "Font/Test/1": [0, 0, 20, 20, 20, 0, 0, 20, 20] } })");
    }
    char colorIn(Vec2 square) const {
        constexpr int margin = 2; // pixels at the edges may have mixed colours
        int brightest[3] = {};
        for (int y = margin; y < Side - margin; ++y)
            for (int x = margin; x < Side - margin; ++x) {
                const int column = static_cast<int>(square.x) + x,
                          line = screen.height - 1 - static_cast<int>(square.y) - y;
                for (int part = 0; part < 3; ++part)
                    brightest[part] = std::max<int>(brightest[part],
                                                    screen.rgba[4 * (line * screen.width + column) + part]);
            }
        const auto [red, green, blue] = brightest;
        const int most = std::max({red, green, blue});
        if (most < 40) return '.';
        return (most > 240 ? " RGYBMCW"
                           : " rgybmcw")[(red > most / 2) + 2 * (green > most / 2) + 4 * (blue > most / 2)];
    }

    std::unique_ptr<App> app;
    Pixels screen{0, 0};
};

TEST_F(DrawingTest, EachWidgetAndItsCopyShowWhatTheLayoutSays) {
    const struct {
        const char *widget, *map;
        int height = 40;
    } cases[] = {
        {R"("type": "sprite", "picture": "Test/four")", "RRGG BBWW"},
        {R"("type": "sprite", "picture": "Test/corner")", ".... ..RR"},
        {R"("type": "sprite", "picture": "Test/round")", "RGGB RGGB"},
        {R"("type": "sprite", "picture": "Test/four", "flipX": true)", "GGRR WWBB"},
        {R"("type": "sprite", "picture": "Test/four", "flipY": true)", "BBWW RRGG"},
        {R"("type": "sprite", "picture": "Test/four", "opacity": 128)", "rrgg bbww"},
        {R"("type": "sprite", "picture": "Test/four", "color": "#00ff0080")", "..gg ..gg"},
        {R"("type": "panel", "fill": "red", "children": [
            { "type": "sprite", "picture": "Test/green", "pos": [20, 10], "light": true } ])",
         "RRRR YYRR"},
        {R"("type": "panel", "fill": "blue", "picture": "Test/corner")", "BBBB BBRR"},
        {R"("type": "node", "children": [
            { "type": "panel", "size": [40, 40], "pos": [20, 20], "clip": true, "children": [
              { "type": "panel", "fill": "red", "size": [80, 20], "pos": [40, 10] } ] } ])",
         ".... RR.."},
        {R"("type": "node", "children": [
            { "type": "panel", "fill": "red", "size": [40, 40], "pos": [40, 20], "z": 1 },
            { "type": "panel", "fill": "blue", "size": [80, 20], "pos": [40, 10] } ])",
         ".RR. BRRB"},
        {R"("type": "node", "children": [
            { "type": "panel", "pattern": "Test/green", "size": [88, 68], "pos": [40, 20] } ])",
         ".GG. .GG."},
        {R"("type": "node", "children": [
            { "type": "sprite", "picture": "Test/corner", "scale": 0.5, "rotation": 90, "pos": [10, 20] } ])",
         ".... R..."},
        {R"("type": "image", "picture": "Test/four")", "RRGG BBWW"},
        {R"("type": "image", "picture": "Test/four", "bright": false)", "wwww wwww"},
        {R"("type": "image", "picture": "Test/word")", ".... WWWW", 20},
        {R"("type": "button", "normal": "Test/four", "disabled": "Test/green",
            "text": "国", "textStyle": "plain")",
         "RWWG BWWW"},
        {R"("type": "button", "normal": "Test/four", "disabled": "Test/green", "bright": false)",
         "GGGG GGGG"},
        {R"("type": "bar", "picture": "Test/four", "percent": 75)", "RRG. BBW."},
        {R"("type": "bar", "picture": "Test/four", "percent": 75, "kind": "right")", ".RGG .BWW"},
        {R"("type": "bar", "picture": "Test/round")", ".... RGGB", 20},
        {R"("type": "bar", "picture": "Test/round", "percent": 75, "kind": "right")", ".... .RGB", 20},
        {R"("type": "indicator", "picture": "Test/four", "percent": 25)", "R... B..."},
        {R"("type": "indicator", "picture": "Test/four", "percent": 25, "kind": "right")", "...G ...W"},
        {R"("type": "indicator", "picture": "Test/four", "percent": 25, "kind": "clockwise")", "..GG ...."},
        {R"("type": "indicator", "picture": "Test/four", "percent": 25, "kind": "counterClockwise")",
         "RR.. ...."},
        {R"("type": "check", "box": "Test/four", "mark": "Test/corner")", "RRGG BBWW"},
        {R"("type": "check", "box": "Test/four", "mark": "Test/corner", "selected": true)", "RRGG BBRR"},
        {R"("type": "text", "style": "plain", "text": "国国")", "WW.. ...."},
        {R"("type": "text", "style": "plain", "text": "国国", "color": "red",
            "align": "center", "valign": "bottom")",
         ".... .RR."},
        {R"("type": "text", "style": "plain", "text": "国国", "align": "right", "valign": "center")",
         "..WW ..WW"},
        {R"("type": "text", "style": "plain", "text": "国国国 国国国", "align": "right")", ".WWW .WWW"},
        {R"("type": "text", "style": "plain", "text": "国\n国国\n国国国")", "W... WW.."},
        {R"("type": "text", "style": "plain", "text": "国", "color": "black",
            "outline": { "color": "green" }, "shadow": { "color": "red", "offset": [40, -20] })",
         "G... ..R."},
        {R"("type": "number", "font": "Test", "text": "010")", ".... RBR.", 20},
        {R"("type": "rich", "name": "rich", "width": 80, "lineHeight": 1, "align": "center")", "rBWG .WW."},
        {R"("type": "field", "textStyle": "plain", "text": "国国")", ".... WW..", 20},
        {R"("type": "field", "textStyle": "plain", "text": "国国国国国国国")", "WWWW WWW."},
        {R"("type": "field", "textStyle": "plain", "text": "国国国国", "hidden": true)", ".... WW..", 20},
        {R"("type": "field", "textStyle": "plain", "placeholder": "国", "placeholderColor": "red")",
         "R... ...."},
        {R"("type": "node", "name": "masked")", ".... ..WW"},
        {R"("type": "figure", "figure": "Test/figure")", ".... .RG."},
        {R"("type": "list", "direction": "horizontal", "gap": 20, "children": [
            { "type": "panel", "fill": "red", "size": [20, 40] },
            { "type": "panel", "fill": "blue", "size": [20, 40] } ])",
         "R.B. R.B."},
        {R"("type": "pages", "children": [
            { "type": "panel", "fill": "red", "size": [80, 40] },
            { "type": "panel", "fill": "blue", "size": [80, 40] } ])",
         "RRRR RRRR"},
        {R"("type": "scroll", "inner": [80, 100], "children": [
            { "type": "panel", "fill": "red", "size": [80, 20], "pos": [40, 90] },
            { "type": "panel", "fill": "blue", "size": [80, 80], "pos": [40, 40] } ])",
         "RRRR bbbb"}, // its lower edge fades out, because there is more below
    };
    std::string widgets;
    for (const auto& it : cases) widgets += inCell(&it - cases, it.widget, it.height);
    const NodePtr original = load(widgets);
    ASSERT_TRUE(original);
    const auto rich = ui<RichText>(original, "rich");
    rich->append({.color = {255, 0, 0, 255}, .opacity = 128, .text = "国", .size = 20});
    rich->append({.picture = "Font/Test/1", .size = 20});
    rich->append({.text = "国<font color=00ff00>国</font>\\n国", .size = 20, .markup = true});
    const auto masked = maskedSprite("Test/four", 1, "Test/corner", 1, false);
    masked->setAnchor({0, 0});
    ui(original, "masked")->add(masked);
    for (const NodePtr& root : {original, cloneTree(*original)}) {
        game.scene().removeAllChildren();
        game.scene().add(root);
        draw();
        for (const auto& it : cases) {
            const NodePtr& node = root->children()[&it - cases];
            EXPECT_EQ(seen(node->position()), it.map) << it.widget << (root == original ? "" : " (copied)");
        }
    }
}

TEST_F(DrawingTest, TouchesChangeWhatAWidgetShows) {
    const struct {
        const char *widget, *before, *pressed, *after;
    } cases[] = {
        {R"("type": "button", "normal": "Test/four", "pressed": "Test/corner")", "RRGG BBWW", ".... ..RR",
         "RRGG BBWW"},
        {R"("type": "button", "normal": "Test/four")", "RRGG BBWW", "rrgg bbww", "RRGG BBWW"},
        {R"("type": "check", "box": "Test/four", "mark": "Test/corner")", "RRGG BBWW", "RRGG BBWW",
         "RRGG BBRR"},
        {R"("type": "field", "textStyle": "plain", "text": " ")", ".... ....", ".... ....", "W... ...."},
    };
    std::string widgets;
    for (const auto& it : cases) widgets += inCell(&it - cases, it.widget);
    const NodePtr root = load(widgets);
    ASSERT_TRUE(root);
    game.scene().add(root);
    for (const auto& it : cases) {
        const Vec2 place = root->children()[&it - cases]->position(), middle = place + Vec2{40, 20};
        draw();
        EXPECT_EQ(seen(place), it.before) << it.widget;
        game.touch(TouchPhase::Began, middle);
        draw();
        EXPECT_EQ(seen(place), it.pressed) << it.widget;
        game.touch(TouchPhase::Ended, middle);
        draw();
        EXPECT_EQ(seen(place), it.after) << it.widget;
    }
}
