#include "core/HttpServer.h"
#include "core/Callback.h"
#include "core/LocalServer.h"
#include "core/Text.h"
#include <charconv>
#include <fmt/format.h>

namespace {
constexpr std::size_t HeadLimit = 16 * 1024; // bytes
constexpr std::size_t ConnectionLimit = 64;

std::string percentDecode(std::string_view text) {
    std::string decoded;
    for (std::size_t i = 0; i < text.size(); ++i) {
        unsigned char byte = text[i] == '+' ? ' ' : text[i];
        const char* digits = text.data() + i + 1;
        if (byte == '%' && i + 2 < text.size() &&
            std::from_chars(digits, digits + 2, byte, 16).ptr == digits + 2)
            i += 2;
        decoded += static_cast<char>(byte);
    }
    return decoded;
}
} // namespace

struct HttpServer::State {
    explicit State(std::function<void()> poll) : local(std::move(poll)) {}
    LocalServer local;
    std::vector<std::shared_ptr<PolledSocket>> links; // connections without a reply yet, the oldest first
};

HttpServer::HttpServer() : state(std::make_unique<State>([this] { poll(); })) {}
HttpServer::~HttpServer() = default;

int HttpServer::listen(int port) {
    stop();
    return state->local.listen(port);
}

void HttpServer::stop() {
    state->links.clear();
    state->local.stop();
}

// Returns the reply to a request, or nothing while the request's head is incomplete.
std::optional<HttpReply> HttpServer::answer(std::string_view request) {
    if (request.find("\r\n\r\n") == request.npos) {
        if (request.size() < HeadLimit) return std::nullopt;
        return HttpReply{431, ""};
    }
    const auto words = splitText(request.substr(0, request.find("\r\n")), " ");
    if (words.size() != 3 || !words[1].starts_with('/')) return HttpReply{400, ""};
    if (words[0] != "GET") return HttpReply{405, ""};
    const std::size_t mark = words[1].find('?');
    std::map<std::string, std::string> query;
    if (mark != std::string::npos)
        for (const std::string& pair : splitText(words[1].substr(mark + 1), "&")) {
            const std::size_t equals = std::min(pair.find('='), pair.size());
            query[percentDecode(pair.substr(0, equals))] =
                percentDecode(std::string_view(pair).substr(std::min(equals + 1, pair.size())));
        }
    HttpReply reply{500, ""};
    if (!onGet) return HttpReply{404, ""};
    guarded([&] { reply = onGet(words[1].substr(0, mark), query); });
    return reply;
}

void HttpServer::poll() {
    for (std::size_t i = 0; i < ConnectionLimit; ++i) {
        auto link = state->local.accept();
        if (!link) break;
        if (state->links.size() >= ConnectionLimit) state->links.erase(state->links.begin());
        state->links.push_back(link);
    }
    state->local.pollClosing();
    for (const auto& link : std::vector(state->links)) {
        link->receive();
        const auto bytes = link->receivedBytes();
        const auto reply = answer({reinterpret_cast<const char*>(bytes.data()), bytes.size()});
        if (!reply && !link->ended()) continue;
        std::erase(state->links, link);
        if (!reply) continue;
        const std::string head =
            fmt::format("HTTP/1.1 {} {}\r\nContent-Type: text/plain; charset=UTF-8\r\nContent-Length: {}\r\n"
                        "Connection: close\r\n\r\n",
                        reply->status, reply->status == 200 ? "OK" : "Error", reply->text.size());
        for (const std::string& part : {head, reply->text})
            link->send({reinterpret_cast<const std::uint8_t*>(part.data()), part.size()});
        state->local.closeWhenSent(link);
    }
}
