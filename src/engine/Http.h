// HTTP GET requests of the application. Nothing waits: Http_Report, which the main loop calls once a frame,
// reports what has ended. Addresses and replies may hold a player's session: they are never logged.
#pragma once
#include <cstdint>
#include <functional>
#include <string>

enum HttpRequestTypeLgc : int { kHttpGet, kHttpPost, kHttpPut, kHttpDelete, kHttpUnkown, HttpRequestType };

// Answers whether the request was issued; only kHttpGet is served.
bool httpRequest(const std::string& tag, const std::string& url, const std::string& body, int kind);

void Http_Forget(const std::string& tag); // nobody waits for these requests any more: they never end

// Gets every outcome, also a failure: ok means status 200 to 299 within 10 s and at most 1 MiB.
using HttpCompletion =
    std::function<void(bool ok, const std::string& tag, const std::string& text, std::size_t bytes)>;
void Http_SetCompletion(HttpCompletion function);

void Http_Report(std::int64_t now); // microseconds; they drive the time-out
// For tests: waits at most so long, in real time, until every request has its answer; polls the servers that
// live in this thread.
void Http_Settle(int milliseconds);
int Http_Count(); // requests under way
