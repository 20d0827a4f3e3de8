#include "core/MessageServer.h"
#include "core/Callback.h"
#include "core/MessageSocket.h"
#include <asio/io_context.hpp>
#include <chrono>
#include <map>
#include <set>

using asio::ip::tcp;

constexpr std::size_t ConnectionLimit = 256;

struct MessageServer::State {
    explicit State(std::function<void()> poll) : local(std::move(poll)) {}

    asio::io_context context;
    tcp::acceptor acceptor{context};
    std::map<ConnectionId, std::shared_ptr<MessageSocket>> links;
    std::vector<std::shared_ptr<MessageSocket>> leaving; // closed from this side, but not yet from the other
    std::set<const void*> awaited;
    ConnectionId lastId = 0;
    LocalServer local;

    std::shared_ptr<MessageSocket> link(ConnectionId id) const {
        auto it = links.find(id);
        return it == links.end() ? nullptr : it->second;
    }
    // Wakes wait() when there is something to read, or to accept. One wait for each socket at a time.
    template <class Socket>
    void await(Socket& socket, std::shared_ptr<void> keep) {
        if (!awaited.insert(&socket).second) return;
        socket.async_wait(tcp::socket::wait_read, [this, &socket, keep](auto) { awaited.erase(&socket); });
    }
};

MessageServer::MessageServer() : state(std::make_unique<State>([this] { poll(); })) {}
MessageServer::~MessageServer() = default;

int MessageServer::listen(int port) {
    stop();
    asio::error_code error;
    const tcp::endpoint place(asio::ip::address_v4::loopback(), static_cast<std::uint16_t>(port));
    tcp::acceptor& acceptor = state->acceptor;
    acceptor.open(place.protocol(), error);
    acceptor.set_option(tcp::acceptor::reuse_address(true), error);
    acceptor.bind(place, error);
    if (!error) acceptor.listen(64, error);
    if (!error) acceptor.non_blocking(true, error);
    if (error)
        stop();
    else
        state->local.port = acceptor.local_endpoint().port();
    return state->local.port;
}

void MessageServer::stop() {
    asio::error_code ignored;
    state->acceptor.close(ignored);
    state->local.port = 0;
    while (!state->links.empty()) close(state->links.begin()->first);
    for (const auto& link : std::exchange(state->leaving, {})) link->close();
}

void MessageServer::poll() {
    for (std::size_t i = 0; i < ConnectionLimit && state->acceptor.is_open(); ++i) {
        asio::error_code error;
        tcp::socket socket = state->acceptor.accept(error);
        if (error) break;
        if (state->links.size() + state->leaving.size() >= ConnectionLimit)
            continue; // turned away: it closes
        const ConnectionId id = ++state->lastId;
        state->links[id] = std::make_shared<MessageSocket>(std::move(socket));
        guarded(onConnect, id);
    }
    std::erase_if(state->leaving, [](const auto& link) { return link->leave(); });
    for (const auto& [id, link] : std::map(state->links)) {
        link->flush();
        link->receive();
        while (state->link(id)) {
            auto message = link->next();
            if (!message) break;
            CLgcIBuff reader(message->payload);
            guarded(onMessage, id, message->id, reader);
        }
        if (link->ended() && state->links.erase(id)) guarded(onClose, id);
    }
}

bool MessageServer::wait(int milliseconds) {
    if (state->acceptor.is_open()) state->await(state->acceptor, nullptr);
    for (const auto& [id, link] : state->links) state->await(link->socket, link);
    state->context.restart();
    return state->context.run_one_for(std::chrono::milliseconds(milliseconds)) > 0;
}

void MessageServer::send(ConnectionId to, const CLgcOBuff& message) { sendRaw(to, message.message()); }

void MessageServer::sendRaw(ConnectionId to, std::span<const std::uint8_t> bytes) {
    if (auto link = state->link(to)) link->send(bytes);
}

void MessageServer::close(ConnectionId which) {
    auto link = state->link(which);
    state->links.erase(which);
    if (link && !link->leave()) state->leaving.push_back(link);
}
