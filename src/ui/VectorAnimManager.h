// Adds a vector animation to a screen, such as the light around a button or behind a reward. A caller that
// keeps the returned pointer can stop the animation, remove it and add it again.
#pragma once
#include "engine/VectorAnimation.h"
#include "ui/Global.h"
#include <functional>
#include <string>

struct VectorAnimOptions {
    std::string path; // the animation's file or folder in VectorAnimation/
    NodePtr src;      // parent
    Vec2 pos = {Global.winSize.width / 2, Global.winSize.height / 2}, anchorPot = {0.5, 0.5};
    double scale = 1, fps = 24;
    bool isLoop = true, isRemove = false; // isRemove: removes itself when it has finished
    // Called at the end of each sequence. It may start another one: object.play("step2", true).
    std::function<void(VectorAnimation& object, const std::string& sequence)> onSequence = {};
    std::function<void()> onComplete = {}; // called at the end, unless the animation loops
};
std::shared_ptr<VectorAnimation> VectorAnimManager_Create(const VectorAnimOptions& options); // never null
