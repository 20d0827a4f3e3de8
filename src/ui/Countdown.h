// Shows a countdown on a label, and estimates what time it is on the server.
//   Countdown_Start(layer->cooldown, seconds, {.done = [] { layer->cooldown->setVisible(false); }});
// A countdown goes on while the screen is hidden or the device sleeps. It ends when the label is destroyed,
// at logout, or when another countdown starts on the same label. The label shows the first number for two
// seconds, so that a request sent at the end reaches the server slightly late rather than too early.
#pragma once
#include "engine/Node.h"
#include <cstdint>
#include <functional>
#include <optional>
#include <string>

struct CountdownOptions {
    std::function<std::string(std::int64_t seconds)> text = {}; // the label's text; default: "01:02:05"
    std::function<void()> done = {};
    bool atOnce = true;      // false: the label is first written after a second
    bool endsAtZero = false; // false: the last number on the label is 1
};
void Countdown_Start(const NodePtr& label, std::int64_t seconds, CountdownOptions options = {});
void Countdown_Stop(const NodePtr& label);

// Sets the server's time. Call it for each message that contains this time.
void Countdown_SetServerTime(std::int64_t time);
// Returns the server's time, estimated from the last message that contained it; no value before the first
// such message. The estimate is never ahead of the server's clock: if a waiting time seems to be over here,
// it is over on the server, too.
std::optional<std::int64_t> Countdown_GetServerTime();
// Calls `redraw` once a second while the node is on screen, to update texts such as "5 minutes ago".
void Countdown_EachSecond(const NodePtr& node, std::function<void()> redraw);
