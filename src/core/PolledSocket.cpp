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

PolledSocket::PolledSocket(asio::ip::tcp::socket connected)
    : socket(std::move(connected)), socketsOfThread(sockets) {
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

PolledSocket::~PolledSocket() { std::erase(*socketsOfThread, this); }

// Appends the bytes that have arrived to `received`. Never allocates memory for the length that a message's
// head announces, because that may be wrong.
void PolledSocket::receive() {
    std::array<std::uint8_t, 65536> block;
    while (!readsNoMore()) {
        asio::error_code error;
        const std::size_t count = socket.read_some(asio::buffer(block), error);
        if (count > 0) received.add({block.data(), count});
        bytesRead += count;
        if (error == asio::error::would_block) return;
        if (error) hasEnded = true;
    }
}

bool PolledSocket::send(std::span<const std::uint8_t> bytes) {
    if (hasEnded || isBroken) return false;
    toSend.add(bytes);
    bytesSent += bytes.size();
    return flush();
}

bool PolledSocket::flush() {
    asio::error_code error;
    while (!isBroken && !error && !toSend.rest().empty())
        toSend.drop(socket.write_some(asio::buffer(toSend.rest().data(), toSend.rest().size()), error));
    if ((error && error != asio::error::would_block) || toSend.rest().size() > SendLimit) isBroken = true;
    if (isBroken) toSend = {};
    return !isBroken;
}

// Reads and ignores what has arrived. Needed before closing: if a socket is closed with unread bytes, the
// operating system drops the bytes that it hasn't sent yet.
void PolledSocket::discard() {
    std::array<std::uint8_t, 65536> block;
    asio::error_code error;
    for (int i = 0; i < 100 && !error; ++i) bytesRead += socket.read_some(asio::buffer(block), error);
    if (error && error != asio::error::would_block) hasEnded = true;
}

void PolledSocket::close() {
    discard();
    asio::error_code ignored;
    socket.close(ignored);
    hasEnded = true;
}

bool PolledSocket::closeWhenSent() {
    discard();
    if (flush() && !hasEnded) {
        asio::error_code error;
        if (toSend.rest().empty() && !std::exchange(hasShutDown, true))
            socket.shutdown(socket.shutdown_send, error);
        if (!error) return false;
    }
    close();
    return true;
}

bool PolledSocket::readsNoMore() const { return hasEnded || received.rest().size() >= ReceiveLimit; }

bool PolledSocket::isQuiet() {
    if (readsNoMore()) return true;
    for (const PolledSocket* other : *sockets) {
        if (other->localEnd != remoteEnd || other->remoteEnd != localEnd) continue;
        hadLocalPeer = true;
        const bool allRead = bytesRead == other->bytesSent && bytesSent == other->bytesRead;
        return other->readsNoMore() || (allRead && !hasShutDown && !other->hasShutDown);
    }
    return !hadLocalPeer && !LocalServer::listensOn(remoteEnd.port());
}

bool PolledSocket::areAllQuiet() {
    return std::all_of(sockets->begin(), sockets->end(), [](PolledSocket* each) { return each->isQuiet(); });
}
