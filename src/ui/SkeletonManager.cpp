#include "ui/SkeletonManager.h"
#include "core/Callback.h"
#include <algorithm>
#include <cmath>

SkeletonManagerState SkeletonManager;

// Makes sure that the cache has space for another figure: if it is full, removes one that no hero in the
// player's line-up uses. Returns false if the cache stays full.
static bool makeRoom() {
    constexpr std::size_t capacity = 10;
    auto& kept = SkeletonManager.CacheList;
    if (kept.size() < capacity) return true;
    const auto needed = SkeletonManager_Needed ? SkeletonManager_Needed() : std::nullopt;
    if (!needed) return false;
    const auto spare = std::find_if(kept.begin(), kept.end(), [&](const auto& entry) {
        return std::ranges::find(*needed, entry.first) == needed->end();
    });
    if (spare == kept.end()) return false;
    kept.erase(spare);
    return true;
}

std::string SkeletonManager_PossessedName(const std::string& name, const std::string& as) {
    return as + name.substr(std::min(name.find('_'), name.size()));
}

void SkeletonManager_PreLoading(const std::string& name) {
    if (SkeletonManager.CacheList.contains(name)) return;
    const FigureDataPtr data = figureData(name);
    if (data && makeRoom()) SkeletonManager.CacheList[name] = data;
}

// Starts an animation of the figure. Looping animations start at a different point for each figure, so that
// neighbouring figures don't move in step.
static void play(Figure& figure, std::string_view animation, bool loop) {
    // The fractional parts of the golden ratio's multiples are spread evenly between 0 and 1.
    constexpr double goldenRatio = 0.618034;
    const double share = loop ? std::fmod(++SkeletonManager.loops * goldenRatio, 1) : 0;
    figure.setAnimation(0, animation, loop, share * figure.length(animation));
}

// Lets the figure change smoothly from all animations to "idle" and "stunned", and from "idle" to all others
// except "hit" and "dead".
static void setTransitions(Figure& figure) {
    constexpr double time = 0.1;
    for (const std::string& name : figure.animations()) {
        if (name != "hit" && name != "dead") figure.setMix("idle", name, time);
        for (const char* resting : {"idle", "stunned"}) figure.setMix(name, resting, time);
    }
}

FigurePtr SkeletonManager_New(const SkeletonOptions& options) {
    SkeletonManager_PreLoading(options.name);
    FigurePtr figure = Figure::create(options.name);
    if (!figure) figure = std::make_shared<Figure>();
    figure->name = options.name;
    figure->setPosition(options.pos);
    figure->setScale(options.scale);
    figure->onEvent = options.eventFunc;
    figure->onComplete = options.completeFunc;
    if (options.isClean)
        figure->onComplete = [node = figure.get(),
                              completed = options.completeFunc](const FigureEvent& event) {
            guarded(completed, event);
            node->remove();
        };
    setTransitions(*figure);
    if (options.showAnimation) play(*figure, options.animation, options.loop);
    if (options.src) options.src->add(figure, options.zOrder);
    return figure;
}

void SkeletonManager_SetAnimation(Figure& figure, std::string_view animation, bool loop) {
    figure.setToSetupPose();
    play(figure, animation, loop);
}

Rect SkeletonManager_LoopArea(Figure& figure, std::string_view animation) {
    constexpr int steps = 24;
    Rect all = figure.boundingBox();
    for (int i = 0; i < steps; ++i) { // one whole loop, after which the figure has its old pose again
        figure.update(figure.length(animation) / steps);
        all = all.united(figure.boundingBox());
    }
    return all;
}
