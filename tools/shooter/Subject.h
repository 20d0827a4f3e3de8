// What can be drawn into a picture. To add a kind, write one function and enter it in the list of
// Subject.cpp.
#pragma once
#include "engine/Node.h"
#include <functional>
#include <string>

struct Subject {
    NodePtr node;                    // null: there is no such thing
    std::function<void()> play = {}; // from frame 0
    int frames = 0;                  // until it ends
    double fps = 30;
    double height = 640; // so much of the design's 640 units is worth seeing
    bool moves = false;  // it is nothing without its frames: several are drawn side by side
    int still = 0;       // else the one frame that is drawn: when it has opened
};
// `part`: a sequence or an animation of it, or "". A screen is shown to the player of that account.
Subject findSubject(const std::string& name, const std::string& part, const std::string& account);
