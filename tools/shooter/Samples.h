// Sample data for the program tools/shot, which saves pictures of screens. Most screens need none. Those that
// normally get their data from a caller have a sample in <Feature>Samples.cpp beside this file, such as:
//     static const Sample stage("Barrier", [] { Barrier_SetData({.barrierid = 36}); });
#pragma once
#include "server/Feature.h"
#include <functional>
#include <string_view>

struct Sample {
    // Registers a function that sets the sample data of a screen.
    Sample(std::string_view screen, void (*give)());
};
void giveSample(std::string_view screen); // sets the sample data, if any; call it before showing the screen

// Sends a local server a request without fields, and passes the replies to the client. Calls `before` first,
// which can change the account. With request 0, calls only `before`.
void askServer(int request, const std::function<void(Caller& caller)>& before = {});
// If set, replaces askServer(): tests with a running server send the request to that one.
inline std::function<void(int request, const std::function<void(Caller& caller)>& before)> askRealServer;
