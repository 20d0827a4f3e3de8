// What a screen gets from its callers, so that tools/shot has something to show. Each feature names its own, in a file
// <Feature>Samples.cpp beside this one; most screens need none:
//     static const Sample stage("Barrier", [] { Barrier_SetData({.barrierid = 36}); });
#pragma once
#include "server/Feature.h"
#include <functional>
#include <string_view>

struct Sample {
    Sample(std::string_view screen, void (*give)()); // called before the screen is shown
};
void giveSample(std::string_view screen);

// The client reads what its local server answers to the request (0: to none). Before that the account may be changed.
void askServer(int request, const std::function<void(Caller& caller)>& before = {});
// Where there is a real one, it is asked in its place.
inline std::function<void(int request, const std::function<void(Caller& caller)>& before)> askRealServer;
