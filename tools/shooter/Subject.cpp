#include "Subject.h"
#include "client/Common/Nimbus.h"
#include "client/Common/Screen.h"
#include "client/Common/Settings.h"
#include "client/Common/StartScene.h"
#include "client/EnterAs.h"
#include "core/Files.h"
#include "engine/Figure.h"
#include "engine/Layout.h"
#include "engine/LayoutPlan.h"
#include "engine/Sprite.h"
#include "engine/Timeline.h"
#include "engine/VectorAnimation.h"
#include "Pieces.h"
#include "Samples.h"
#include <filesystem>

namespace {
bool isEffect(const std::string& name) { return name.starts_with("Effect/"); }

Subject layout(const std::string& name, const std::string& part) {
    if (!Files_Find(name + ".json")) return {};
    const Layout made = loadLayout(name);
    if (!made) return {};
    const LayoutPlayerPtr player = made.player;
    return {.node = made.root,
            .play =
                [player, part] {
                    if (part.empty())
                        player->play(0);
                    else
                        player->play(part);
                },
            .frames = player->lastFrame(),
            .fps = player->timeline()->fps,
            .height = isEffect(name) ? 400.0 : 640.0,
            .moves = isEffect(name) || !part.empty()};
}

Subject figure(const std::string& name, const std::string& part) {
    const std::string file = figureFile(name);
    if (!file.starts_with("Skeleton/") || !Files_Find(file + ".json")) return {};
    const FigurePtr made = Figure::create(name);
    const std::string animation = part.empty() ? "idle" : part;
    if (!made || (!part.empty() && !made->hasAnimation(part))) return {};
    const auto ground = std::make_shared<Node>();
    ground->setSize({200, 200});
    made->setPosition(100, 0);
    ground->add(made);
    return {.node = ground,
            .play = [made, animation] { made->setAnimation(0, animation, false); },
            .frames = static_cast<int>(made->length(animation) * 30),
            .height = 260,
            .moves = true};
}

Subject vector(const std::string& name, const std::string& part) {
    if (!name.starts_with("VectorAnimation/")) return {};
    const auto made = VectorAnimation::create(loadVectorAsset(name));
    if (made->children().empty()) return {};
    made->setFps(24);
    return {.node = made,
            .play =
                [made, part] {
                    if (part.empty())
                        made->start(false);
                    else
                        made->play(part, true);
                },
            .frames = made->frames(),
            .fps = 24,
            .height = std::max(made->size().height, 100.0) * 1.5,
            .moves = true};
}

Subject picture(const std::string& name, const std::string&) {
    if (!Pictures_Exists(name)) return {};
    const auto sprite = Sprite::create(name);
    return {.node = sprite,
            .height = std::max(sprite->size().height, sprite->size().width * 640 / 1136) * 1.1};
}

// A screen of the running client: on the UI scene, or on the start scene when it belongs there.
Subject screen(const std::string& name, const std::string& account) {
    if (!findScreen(name)) return {};
    Settings.writablePath = std::filesystem::temp_directory_path() / "nimbus-shot";
    Nimbus_Start();
    if (name == "LogoTW" || name == "Update" || name == "UpdateBox") {
        giveSample(name);
        StartScene_ShowLayer(name);
        return {.node = StarScene_GetStarScene(), .still = 60};
    }
    NimbusInit();
    StartScene_End();
    enterAs(accountOf(account));
    UIManager_Show("Home"); // what a box lies over
    giveSample(name);
    UIManager_Show(name);
    return {.node = UIManager.MainScene, .still = 60};
}

constexpr Subject (*kinds[])(const std::string&, const std::string&) = {figure, vector, layout, picture,
                                                                        findPiece};
} // namespace

Subject findSubject(const std::string& given, const std::string& part, const std::string& account) {
    const std::string name = Files_PlainName(given);
    for (auto kind : kinds)
        if (Subject found = kind(name, part); found.node) return found;
    return screen(name, account);
}
