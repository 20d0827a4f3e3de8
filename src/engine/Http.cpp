#include "engine/Http.h"
#include "core/Callback.h"
#include "core/HttpServer.h"
#include "core/Log.h"
#include <algorithm>
#include <chrono>
#include <curl/curl.h>
#include <memory>
#include <utility>
#include <vector>

namespace {
constexpr std::int64_t Timeout = 10'000'000; // microseconds
constexpr std::size_t ReplyLimit = 1024 * 1024;

struct Request {
    std::string tag, text;
    std::int64_t deadline = 0; // in microseconds; set by the first Http_Report() after the start
    bool ended = false, ok = false;
    std::unique_ptr<CURL, decltype(&curl_easy_cleanup)> easy{curl_easy_init(), curl_easy_cleanup};
};

struct HttpState {
    HttpCompletion completion;
    std::vector<std::unique_ptr<Request>> requests;
    CURLM* multi = nullptr;

    HttpState() {
        curl_global_init(CURL_GLOBAL_DEFAULT);
        multi = curl_multi_init();
    }
    ~HttpState() {
        for (const auto& request : requests) curl_multi_remove_handle(multi, request->easy.get());
        requests.clear();
        curl_multi_cleanup(multi);
        curl_global_cleanup();
    }
};

HttpState& state() {
    static HttpState it;
    return it;
}

std::size_t takeReply(char* bytes, std::size_t, std::size_t count, void* to) {
    std::string& text = static_cast<Request*>(to)->text;
    if (text.size() + count > ReplyLimit) return 0; // ends the request as a failure
    text.append(bytes, count);
    return count;
}

void transfer() {
    HttpState& http = state();
    int running = 0, left = 0;
    curl_multi_perform(http.multi, &running);
    while (CURLMsg* message = curl_multi_info_read(http.multi, &left)) {
        Request* request = nullptr;
        long status = 0;
        curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &request);
        curl_easy_getinfo(message->easy_handle, CURLINFO_RESPONSE_CODE, &status);
        request->ended = true;
        if (message->data.result != CURLE_OK) request->text.clear(); // the reply is incomplete
        request->ok = message->data.result == CURLE_OK && status >= 200 && status <= 299;
    }
}
} // namespace

bool httpRequest(const std::string& tag, const std::string& url, const std::string&, int kind) {
    if (kind != kHttpGet) return false;
    HttpState& http = state();
    auto request = std::make_unique<Request>();
    request->tag = tag;
    CURL* easy = request->easy.get();
    if (!easy || curl_easy_setopt(easy, CURLOPT_URL, url.c_str()) != CURLE_OK) return false;
    curl_easy_setopt(easy, CURLOPT_PROTOCOLS_STR, "http,https");
    curl_easy_setopt(easy, CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(easy, CURLOPT_QUICK_EXIT, 1L); // don't wait for a DNS lookup when a request is destroyed
    curl_easy_setopt(easy, CURLOPT_PRIVATE, request.get());
    curl_easy_setopt(easy, CURLOPT_WRITEFUNCTION, takeReply);
    curl_easy_setopt(easy, CURLOPT_WRITEDATA, request.get());
    if (curl_multi_add_handle(http.multi, easy) != CURLM_OK) return false;
    http.requests.push_back(std::move(request));
    return true;
}

void Http_Forget(const std::string& tag) {
    HttpState& http = state();
    for (const auto& request : http.requests)
        if (request->tag == tag) curl_multi_remove_handle(http.multi, request->easy.get());
    std::erase_if(http.requests, [&](const auto& request) { return request->tag == tag; });
}

void Http_SetCompletion(HttpCompletion function) { state().completion = std::move(function); }

void Http_Report(std::int64_t now) {
    HttpState& http = state();
    if (http.requests.empty()) return;
    transfer();
    for (const auto& request : http.requests) {
        if (request->deadline == 0) request->deadline = now + Timeout;
        if (request->ended || now < request->deadline) continue;
        request->ended = true;
        request->text.clear(); // the reply is incomplete
    }
    // Removes the ended requests before calling the completion, which may start new ones.
    auto firstEnded = std::stable_partition(http.requests.begin(), http.requests.end(),
                                            [](const auto& request) { return !request->ended; });
    std::vector<std::unique_ptr<Request>> ended(std::make_move_iterator(firstEnded),
                                                std::make_move_iterator(http.requests.end()));
    http.requests.erase(firstEnded, http.requests.end());
    for (const auto& request : ended) {
        curl_multi_remove_handle(http.multi, request->easy.get());
        Log_PrintTrace("HTTP " + request->tag, request->ok ? "ok" : "failed", request->text.size());
        guardedCopy(http.completion, request->ok, request->tag, request->text, request->text.size());
    }
}

void Http_WaitUntilIdle(int milliseconds) {
    const HttpState& http = state();
    const auto end = std::chrono::steady_clock::now() + std::chrono::milliseconds(milliseconds);
    auto hasPending = [&] {
        return std::any_of(http.requests.begin(), http.requests.end(),
                           [](const auto& it) { return !it->ended; });
    };
    while (hasPending() && std::chrono::steady_clock::now() < end) {
        pollLocalServers();
        transfer();
    }
}

int Http_Count() { return static_cast<int>(state().requests.size()); }
