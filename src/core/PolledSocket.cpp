#include "core/PolledSocket.h"
#include "core/LocalServer.h"
#include <algorithm>
#include <array>
#include <utility>

constexpr std::size_t ReceiveLimit = Packet_HeadSize + Packet_PayloadLimit;
// If more bytes than this wait to be sent, the other end has stopped reading: the connection counts as
// broken.
constexpr std::size_t SendLimit = 64 * 1024 * 1024;

static thread_local auto sockets = std::make_shared<std::vector<PolledSocket*>>();

PolledSocket::PolledSocket(asio::ip::tcp::socket connected) : socket(std::move(connected)), all(sockets) {
    asio::error_code ignored;
    socket.non_blocking(true, ignored);
    socket.set_option(asio::ip::tcp::no_delay(true), ignored);
#ifdef TCP_USER_TIMEOUT
    // Detects a lost network: after ten seconds of silence the operating system asks the other end whether it
    // is still there, and after twenty it gives up the connection.
    socket.set_option(asio::socket_base::keep_alive(true), ignored);
    for (const auto& [option, value] :
         {std::pair{TCP_KEEPIDLE, 10}, {TCP_KEEPINTVL, 5}, {TCP_USER_TIMEOUT, 20'000}})
        setsockopt(socket.native_handle(), IPPROTO_TCP, option, &value, sizeof value);
#endif
    localEnd = socket.local_endpoint(ignored);
    remoteEnd = socket.remote_endpoint(ignored);
    sockets->push_back(this);
}

PolledSocket::~PolledSocket() { std::erase(*all, this); }

// Allocates memory only for bytes that have arrived, never for the length that a message's head announces,
// because that may be wrong.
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

// Reads and ignores what has arrived. Needed before closing: if a socket is closed with unread bytes, the
// operating system drops the bytes that it hasn't sent yet.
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
        if (other->localEnd != remoteEnd || other->remoteEnd != localEnd) continue;
        hadPartner = true;
        const bool allRead = bytesRead == other->bytesSent && bytesSent == other->bytesRead;
        return other->takesNothing() || (allRead && !saidGoodbye && !other->saidGoodbye);
    }
    return !hadPartner && !LocalServer::listensOn(remoteEnd.port());
}

bool PolledSocket::allQuiet() {
    return std::all_of(sockets->begin(), sockets->end(), [](PolledSocket* each) { return each->quiet(); });
}
