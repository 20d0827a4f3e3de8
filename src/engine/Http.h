// Non-blocking HTTP GET requests. Http_Report(), which the main loop calls once a frame, calls the completion
// function for each request that has ended. URLs and replies may hold a player's session token, so they are
// never logged.
#pragma once
#include <cstdint>
#include <functional>
#include <string>

enum HttpRequestTypeLgc : int { kHttpGet, kHttpPost, kHttpPut, kHttpDelete, kHttpUnkown, HttpRequestType };

// Returns whether the request was started; only kHttpGet is supported.
bool httpRequest(const std::string& tag, const std::string& url, const std::string& body, int kind);

void Http_Forget(const std::string& tag); // cancels the requests with this tag, without a callback

// The function that is called at the end of every request, also of a failed one. `ok` means: status 200 to
// 299, complete within 10 s, and at most 1 MiB long.
using HttpCompletion =
    std::function<void(bool ok, const std::string& tag, const std::string& text, std::size_t bytes)>;
void Http_SetCompletion(HttpCompletion function);

// Transfers data, and calls the completion function for each request that has ended. `now` is the time in
// microseconds, for the timeout.
void Http_Report(std::int64_t now);
// For tests: waits until every request is answered, at most `milliseconds` of real time. Meanwhile polls the
// servers that run in this thread.
void Http_WaitUntilIdle(int milliseconds);
int Http_Count(); // requests whose completion function was not called yet
