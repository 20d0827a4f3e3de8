// A time that runs down on a label, and what the server's clock shows now.
//   Countdown_Start(layer->cooldown, seconds, {.done = [] { layer->cooldown->setVisible(false); }});
// It goes on while the screen is hidden or the device sleeps, and ends with the label, at logout, or when another one
// starts there. The label shows the first number for two seconds: the server is asked a little late rather than a
// little early.
#pragma once
#include "engine/Node.h"
#include <cstdint>
#include <functional>
#include <optional>
#include <string>

struct CountdownOptions {
    std::function<std::string(std::int64_t seconds)> text = {}; // else 01:02:05
    std::function<void()> done = {};
    bool atOnce = true; // false: the label is first written after a second
    bool zero = false;  // true: it ends with 0, false: with 1
};
void Countdown_Start(const NodePtr& label, std::int64_t seconds, CountdownOptions options = {});
void Countdown_Stop(const NodePtr& label);

// Whatever message tells the server's time says so here.
void Countdown_SetServerTime(std::int64_t time);
// Estimated, rather late than early, so that what is free here is free there. Nothing until a message has told it.
std::optional<std::int64_t> Countdown_GetServerTime();
// What shows several times, or moments that pass: called for each new second while the node is on display.
void Countdown_EachSecond(const NodePtr& node, std::function<void()> redraw);
