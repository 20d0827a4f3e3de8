#include "Subject.h"
#include "core/Files.h"
#include "engine/Layout.h"
#include "engine/Sprite.h"
#include "engine/Timeline.h"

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

Subject picture(const std::string& name, const std::string&) {
    if (!Pictures_Exists(name)) return {};
    const auto sprite = Sprite::create(name);
    return {.node = sprite,
            .height = std::max(sprite->size().height, sprite->size().width * 640 / 1136) * 1.1};
}

constexpr Subject (*kinds[])(const std::string&, const std::string&) = {layout, picture};
} // namespace

Subject findSubject(const std::string& given, const std::string& part) {
    const std::string name = Files_PlainName(given);
    for (auto kind : kinds)
        if (Subject found = kind(name, part); found.node) return found;
    return {};
}
