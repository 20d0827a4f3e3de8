// Everything that tools/shot can draw. To add a kind, write a function and add it to the list in Subject.cpp.
#pragma once
#include "engine/Node.h"
#include <functional>
#include <string>

struct Subject {                     // what a picture shows, and how
    NodePtr node;                    // null: findSubject() has found nothing
    std::function<void()> play = {}; // starts the animation
    int frames = 0;                  // length of the animation
    double fps = 30;
    double height = 640;     // height of the area to show, in the units of layouts
    bool isAnimated = false; // true: draws eight frames, unless --frame selects some
    // The frame to draw if `isAnimated` is false. For a screen, it comes after the opening animation.
    int stillFrame = 0;
};
// Finds what `name` stands for, such as a layout or a screen. `part` selects an animation or sample data, or
// is "". `account` is the user name of the player who sees the screen.
Subject findSubject(const std::string& name, const std::string& part, const std::string& account);
