// Sample data for screens that normally get their data from a caller, so that tools/shot can show them. The samples of
// a feature are in <Feature>Samples.cpp beside this file; most screens need none:
//     static const Sample stage("Barrier", [] { Barrier_SetData({.barrierid = 36}); });
#pragma once
#include "server/Feature.h"
#include <functional>
#include <string_view>

struct Sample {
    Sample(std::string_view screen, void (*give)()); // `give` is called before the screen is shown
};
void giveSample(std::string_view screen);

// Sends the request without data to a local server, and passes the replies to the client. `before` can change the
// account first. Request 0: calls only `before`.
void askServer(int request, const std::function<void(Caller& caller)>& before = {});
// Tests with a running server set this function; then askServer() only calls it.
inline std::function<void(int request, const std::function<void(Caller& caller)>& before)> askRealServer;
