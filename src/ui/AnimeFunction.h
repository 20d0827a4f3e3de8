// Sparkles whose pictures are numbered frames, and numbers that run up to their value.
#pragma once
#include "engine/Label.h"
#include "engine/Sprite.h"
#include <cstdint>
#include <functional>
#include <string>

struct AnimOptions {
    std::string fileName; // of the frames in VectorAnimation/<fileName>/: <fileName>0001 and on
    NodePtr parentNode;
    double playTime = 0; // seconds a frame
    bool isLoop = false; // once: it then goes and calls back
    std::function<void()> callbackFun = {};
    Vec2 pos = {0, 0}, anchorPot = {0.5, 0.5};
    double scale = 1;
    int zoder = 0;
};
std::shared_ptr<Sprite> AnimeFunction_CreateAnim(const AnimOptions& options); // null without name or parent

void AnimeFunction_ScrollNumbers(Label& label, std::int64_t target, int steps); // 40 steps a second

// Fighting power on a Label or a PictureLabel. What has grown since the player last saw it there runs up with a pulse,
// `after` so many seconds; that of another hero or team, `whose`, stands there at once.
void AnimeFunction_ShowPower(const NodePtr& label, std::int64_t power, std::int64_t whose = 0,
                             double after = 0);
