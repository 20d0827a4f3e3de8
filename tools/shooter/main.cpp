// Saves a picture of a layout, an effect, a figure or a screen. The script tools/shot builds and starts this
// program, and describes the options.
#include "core/Files.h"
#include "core/Text.h"
#include "engine/App.h"
#include "engine/Harness.h"
#include "engine/Sprite.h"
#include "engine/Texture.h"
#include "engine/Theme.h"
#include "Subject.h"
#include <cstdio>

namespace {
struct Options {
    std::string file, name, part, account = "1001";
    std::vector<int> frames;
    std::vector<std::string> taps;
    int width = 0, height = 0;
};

bool parseArguments(int count, char** words, Options& options) {
    std::vector<std::string> names;
    for (int i = 1; i < count; ++i) {
        const std::string word = words[i], next = i + 1 < count ? words[i + 1] : "";
        if (word == "--frame") {
            for (const std::string& number : splitText(next, ","))
                options.frames.push_back(static_cast<int>(parseInt(number).value_or(-1)));
            ++i;
        } else if (word == "--tap") {
            options.taps = splitText(next, ",");
            ++i;
        } else if (word == "--account") {
            options.account = next;
            ++i;
        } else if (word == "--size") {
            if (std::sscanf(next.c_str(), "%dx%d", &options.width, &options.height) != 2) return false;
            ++i;
        } else {
            names.push_back(word);
        }
    }
    if (names.size() != 2 || !names[0].ends_with(".png")) return false;
    const std::size_t colon = names[1].find(':');
    options.file = names[0];
    options.name = names[1].substr(0, colon);
    if (colon != std::string::npos) options.part = names[1].substr(colon + 1);
    return std::is_sorted(options.frames.begin(), options.frames.end()) &&
           (options.frames.empty() || options.frames[0] >= 0) && options.width >= 0 && options.height >= 0 &&
           options.width <= 8192 && options.height <= 8192;
}

// Puts the subject into the middle of the screen and scales it: subject.height, in units of the layout,
// becomes the height of the screen.
void putOnStage(Node& scene, const Subject& subject) {
    Node& node = *subject.node;
    if (&node == &scene) return; // the subject is a scene of its own
    const auto holder = std::make_shared<Node>();
    holder->setScale(DesignHeight / subject.height);
    holder->setPosition(DesignWidth / 2, DesignHeight / 2);
    const Rect box = node.toParent().bounds({0, 0, node.size().width, node.size().height});
    node.setPosition(node.position() - Vec2{box.x + box.width / 2, box.y + box.height / 2});
    holder->add(subject.node);
    scene.add(ColorLayer::create(Theme_Color("dusk")));
    scene.add(holder);
}

// Combines the pictures into one, with up to four side by side.
Pixels combined(std::vector<Pixels> pictures) {
    if (pictures.size() == 1) return std::move(pictures[0]);
    const int count = static_cast<int>(pictures.size()), across = std::min(count, 4),
              width = pictures[0].width, height = pictures[0].height, gap = 4;
    Pixels all((width + gap) * across - gap, (height + gap) * ((count + across - 1) / across) - gap);
    std::fill_n(all.rgba.get(), all.bytes(), 255);
    for (int i = 0; i < count; ++i)
        for (int y = 0; y < height; ++y) {
            const int x = (width + gap) * (i % across), row = (height + gap) * (i / across) + y;
            std::copy_n(&pictures[i].rgba[static_cast<std::size_t>(y * width) * 4], width * 4,
                        &all.rgba[static_cast<std::size_t>(row * all.width + x) * 4]);
        }
    return all;
}
} // namespace

int main(int count, char** words) {
    Options options;
    if (!parseArguments(count, words, options)) {
        std::fprintf(stderr,
                     "usage: tools/shot FILE.png WHAT[:PART] [--frame N[,N...]] [--tap WIDGET[,WIDGET...]] "
                     "[--account NAME] [--size WxH]\n");
        return 2;
    }
    Harness stage;
    Harness::findProjectFiles();
    // Sets the screen size before anything is loaded, as the game does.
    if (options.width > 0) Director::get().setScreenSize(options.width, options.height);
    const Subject subject = findSubject(options.name, options.part, options.account);
    if (!subject.node) {
        std::fprintf(stderr,
                     "There is no layout, effect, figure, vector animation, picture or screen called %s.\n",
                     options.name.c_str());
        return 1;
    }
    if (options.frames.empty() && subject.isAnimated && subject.frames > 0)
        for (int i = 0; i < 8; ++i) options.frames.push_back(subject.frames * i / 7);
    if (options.width == 0) {
        options.width = options.frames.size() > 1 ? 400 : 1136;
        options.height = options.frames.size() > 1 ? 400 : 640;
    }
    std::string why;
    const auto app =
        App::open({.width = options.width, .height = options.height, .visible = false, .sound = false}, why);
    if (!app) {
        std::fprintf(stderr, "%s\n", why.c_str());
        return 1;
    }
    putOnStage(stage.scene(), subject);
    if (!options.frames.empty() && subject.play) subject.play();
    for (const std::string& widget : options.taps) {
        stage.run(1);
        if (int x = 0, y = 0; std::sscanf(widget.c_str(), "%dx%d", &x, &y) == 2)
            stage.tap({x * 1.0, y * 1.0});
        else if (!stage.tap(widget))
            std::fprintf(stderr, "%s can't be tapped.\n", widget.c_str());
    }
    std::vector<Pixels> pictures;
    double at = 0;
    if (options.frames.empty()) options.frames.push_back(subject.stillFrame);
    for (const int frame : options.frames) {
        stage.run(frame / subject.fps - at);
        at = frame / subject.fps;
        app->drawFrame();
        pictures.push_back(readScreen(options.width, options.height));
    }
    if (savePixels(combined(std::move(pictures)), options.file)) return 0;
    std::fprintf(stderr, "%s could not be written.\n", options.file.c_str());
    return 1;
}
