#include "core/MessageServer.h"
#include "core/Callback.h"
#include "core/LocalServer.h"
#include <map>

constexpr std::size_t ConnectionLimit = 256;

struct MessageServer::State {
    explicit State(std::function<void()> poll) : local(std::move(poll)) {}

    LocalServer local;
    std::map<ConnectionId, std::shared_ptr<PolledSocket>> links;
    ConnectionId lastId = 0;

    std::shared_ptr<PolledSocket> link(ConnectionId id) const {
        auto it = links.find(id);
        return it == links.end() ? nullptr : it->second;
    }
};

MessageServer::MessageServer() : state(std::make_unique<State>([this] { poll(); })) {}
MessageServer::~MessageServer() = default;

int MessageServer::listen(int port) {
    stop();
    return state->local.listen(port);
}

void MessageServer::stop() {
    while (!state->links.empty()) close(state->links.begin()->first);
    state->local.stop();
}

void MessageServer::poll() {
    LocalServer& local = state->local;
    guarded(onPoll);
    for (std::size_t i = 0; i < ConnectionLimit; ++i) {
        auto link = local.accept();
        if (!link) break;
        // With too many connections, drops the new one: the destructor of `link` closes it.
        if (state->links.size() + local.closingCount() >= ConnectionLimit) continue;
        const ConnectionId id = ++state->lastId;
        state->links[id] = link;
        guarded(onConnect, id);
    }
    local.pollClosing();
    for (const auto& [id, link] : std::map(state->links)) {
        link->flush();
        link->receive();
        while (state->link(id)) {
            auto message = link->nextMessage();
            if (!message) break;
            CLgcIBuff reader(message->payload);
            guarded(onMessage, id, message->id, reader);
        }
        if (link->ended() && state->links.erase(id)) guarded(onClose, id);
    }
}

void MessageServer::send(ConnectionId to, const CLgcOBuff& message) { sendRaw(to, message.message()); }

void MessageServer::sendRaw(ConnectionId to, std::span<const std::uint8_t> bytes) {
    if (auto link = state->link(to)) link->send(bytes);
}

void MessageServer::close(ConnectionId which) {
    const auto link = state->link(which);
    if (!link) return;
    state->links.erase(which);
    state->local.closeWhenSent(link);
    guarded(onClose, which);
}
