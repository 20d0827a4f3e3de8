#include "core/PolledSocket.h"
#include "core/LocalServer.h"
#include <algorithm>
#include <array>
#include <utility>

constexpr std::size_t ReceiveLimit = Packet_HeadSize + Packet_PayloadLimit;
constexpr std::size_t SendLimit = 64 * 1024 * 1024; // a peer that reads nothing is given up

static thread_local auto sockets = std::make_shared<std::vector<PolledSocket*>>();

PolledSocket::PolledSocket(asio::ip::tcp::socket connected) : socket(std::move(connected)), all(sockets) {
    asio::error_code gone;
    socket.non_blocking(true, gone);
    socket.set_option(asio::ip::tcp::no_delay(true), gone);
#ifdef TCP_USER_TIMEOUT
    // A network that goes away says nothing. The system asks after ten quiet seconds, and gives up after twenty.
    socket.set_option(asio::socket_base::keep_alive(true), gone);
    for (const auto& [option, value] :
         {std::pair{TCP_KEEPIDLE, 10}, {TCP_KEEPINTVL, 5}, {TCP_USER_TIMEOUT, 20'000}})
        setsockopt(socket.native_handle(), IPPROTO_TCP, option, &value, sizeof value);
#endif
    here = socket.local_endpoint(gone);
    there = socket.remote_endpoint(gone);
    sockets->push_back(this);
}

PolledSocket::~PolledSocket() { std::erase(*all, this); }

// Memory grows with the bytes that came, never with the length that a head announces.
void PolledSocket::receive() {
    std::array<std::uint8_t, 65536> block;
    while (!takesNothing()) {
        asio::error_code error;
        const std::size_t count = socket.read_some(asio::buffer(block), error);
        if (count > 0) received.add({block.data(), count});
        bytesRead += count;
        if (error == asio::error::would_block) return;
        if (error) end = true;
    }
}

bool PolledSocket::send(std::span<const std::uint8_t> bytes) {
    if (end || broken) return false;
    toSend.add(bytes);
    bytesSent += bytes.size();
    return flush();
}

bool PolledSocket::flush() {
    asio::error_code error;
    while (!broken && !error && !toSend.rest().empty())
        toSend.drop(socket.write_some(asio::buffer(toSend.rest().data(), toSend.rest().size()), error));
    if ((error && error != asio::error::would_block) || toSend.rest().size() > SendLimit) broken = true;
    if (broken) toSend = {};
    return !broken;
}

// A socket that is closed with unread bytes drops what it has still to send.
void PolledSocket::discard() {
    std::array<std::uint8_t, 65536> block;
    asio::error_code error;
    for (int i = 0; i < 100 && !error; ++i) bytesRead += socket.read_some(asio::buffer(block), error);
    if (error && error != asio::error::would_block) end = true;
}

void PolledSocket::close() {
    discard();
    asio::error_code ignored;
    socket.close(ignored);
    end = true;
}

bool PolledSocket::leave() {
    discard();
    if (flush() && !end) {
        asio::error_code error;
        if (toSend.rest().empty() && !std::exchange(saidGoodbye, true))
            socket.shutdown(socket.shutdown_send, error);
        if (!error) return false;
    }
    close();
    return true;
}

bool PolledSocket::takesNothing() const { return end || received.rest().size() >= ReceiveLimit; }

bool PolledSocket::quiet() {
    if (takesNothing()) return true;
    for (const PolledSocket* other : *sockets) {
        if (other->here != there || other->there != here) continue;
        hadPartner = true;
        const bool allRead = bytesRead == other->bytesSent && bytesSent == other->bytesRead;
        return other->takesNothing() || (allRead && !saidGoodbye && !other->saidGoodbye);
    }
    return !hadPartner && !LocalServer::listensOn(there.port());
}

bool PolledSocket::allQuiet() {
    return std::all_of(sockets->begin(), sockets->end(), [](PolledSocket* each) { return each->quiet(); });
}
