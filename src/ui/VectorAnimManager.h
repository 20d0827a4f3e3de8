// Puts glows, marks and reward shows on a screen. Who keeps the animation owns it: it can be stopped, taken off
// and put on again.
#pragma once
#include "engine/VectorAnimation.h"
#include "ui/Global.h"
#include <functional>
#include <string>

struct VectorAnimOptions {
    std::string path; // in VectorAnimation/
    NodePtr src;      // parent
    Vec2 pos = {Global.winSize.width / 2, Global.winSize.height / 2}, anchorPot = {0.5, 0.5};
    double scale = 1, fps = 24;
    bool isLoop = true, isRemove = false; // goes when it has finished
    // At the end of each sequence; it may play another one: object.play("step2", true).
    std::function<void(VectorAnimation& object, const std::string& sequence)> onSequence = {};
    std::function<void()> onComplete = {}; // of what does not loop
};
std::shared_ptr<VectorAnimation> VectorAnimManager_Create(const VectorAnimOptions& options); // never null
