// Animations made of numbered pictures, such as sparkles, and labels that count up to a number.
#pragma once
#include "engine/Label.h"
#include "engine/Sprite.h"
#include <cstdint>
#include <functional>
#include <string>

struct AnimOptions {
    std::string fileName; // the frames are VectorAnimation/<fileName>/<fileName>0001 and so on
    NodePtr parentNode;
    double playTime = 0; // seconds per frame
    bool isLoop = false; // false: plays once, removes itself and calls callbackFun
    std::function<void()> callbackFun = {};
    Vec2 pos = {0, 0}, anchorPot = {0.5, 0.5};
    double scale = 1;
    int zoder = 0;
};
// Adds an animation to its parent and returns it. Returns null if the file name or the parent is missing.
std::shared_ptr<Sprite> AnimeFunction_CreateAnim(const AnimOptions& options);

// Lets the number on the label count up to `target`, in this many steps, 40 per second.
void AnimeFunction_ScrollNumbers(Label& label, std::int64_t target, int steps);

// Writes fighting power on a Label or PictureLabel. If the power has grown since the label last showed it,
// the number counts up with a pulse, after `delay` seconds. If `ownerId` (the id of the hero or
// line-up) has changed, the new number appears without counting.
void AnimeFunction_ShowPower(const NodePtr& label, std::int64_t power, std::int64_t ownerId = 0,
                             double delay = 0);
