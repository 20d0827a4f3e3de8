// Everything that tools/shot can draw. To add a kind, write a function and add it to the list in Subject.cpp.
#pragma once
#include "engine/Node.h"
#include <functional>
#include <string>

struct Subject {
    NodePtr node;                    // null if nothing with this name exists
    std::function<void()> play = {}; // starts the animation
    int frames = 0;                  // length of the animation
    double fps = 30;
    double height = 640; // of the area to show, in design units
    bool moves = false;  // true: draws several frames side by side by default
    int still = 0;       // if `moves` is false: the frame to draw, after the screen has opened
};
// `part`: a sequence, an animation or a sample, or "". `account`: the player who sees the screen.
Subject findSubject(const std::string& name, const std::string& part, const std::string& account);
