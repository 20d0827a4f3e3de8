#include "core/MessageSocket.h"
#include "core/Log.h"
#include <algorithm>
#include <array>
#include <fmt/format.h>
#include <utility>

constexpr std::size_t ReceiveLimit = Packet_HeadSize + Packet_PayloadLimit;
constexpr std::size_t SendLimit = 64 * 1024 * 1024; // a peer that reads nothing is given up

static thread_local std::vector<MessageSocket*> sockets;
static thread_local std::vector<LocalServer*> servers;

MessageSocket::MessageSocket(asio::ip::tcp::socket connected) : socket(std::move(connected)) {
    asio::error_code gone;
    socket.non_blocking(true, gone);
    socket.set_option(asio::ip::tcp::no_delay(true), gone);
    here = socket.local_endpoint(gone);
    there = socket.remote_endpoint(gone);
    sockets.push_back(this);
}

MessageSocket::~MessageSocket() { std::erase(sockets, this); }

void ByteQueue::add(std::span<const std::uint8_t> more) {
    if (gone == bytes.size() && gone > 0) {
        *this = {}; // a large message does not keep its memory
    } else if (gone > bytes.size() / 2) {
        bytes.erase(bytes.begin(), bytes.begin() + static_cast<std::ptrdiff_t>(gone));
        gone = 0;
    }
    bytes.insert(bytes.end(), more.begin(), more.end());
}

// Memory grows with the bytes that came, never with the length that a head announces.
void MessageSocket::receive() {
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

std::optional<MessageSocket::Message> MessageSocket::next() {
    const auto rest = received.rest();
    CLgcIBuff head(rest);
    const auto length = static_cast<std::size_t>(head.inputUInt());
    const int id = head.inputUShort();
    head.inputUShort();
    if (head.failed()) return std::nullopt;
    if (length > Packet_PayloadLimit) {
        Log_PrintError(fmt::format("connection closed: its peer announces a message of {} bytes", length));
        received.drop(rest.size());
        end = true;
        return std::nullopt;
    }
    if (head.bytesLeft() < length) return std::nullopt;
    received.drop(Packet_HeadSize + length);
    return Message{id, rest.subspan(Packet_HeadSize, length)};
}

bool MessageSocket::send(std::span<const std::uint8_t> bytes) {
    if (end || broken) return false;
    toSend.add(bytes);
    bytesSent += bytes.size();
    return flush();
}

bool MessageSocket::flush() {
    asio::error_code error;
    while (!broken && !error && !toSend.rest().empty())
        toSend.drop(socket.write_some(asio::buffer(toSend.rest().data(), toSend.rest().size()), error));
    if ((error && error != asio::error::would_block) || toSend.rest().size() > SendLimit) broken = true;
    if (broken) toSend = {};
    return !broken;
}

// A socket that is closed with unread bytes drops what it has still to send.
void MessageSocket::discard() {
    std::array<std::uint8_t, 65536> block;
    asio::error_code error;
    for (int i = 0; i < 100 && !error; ++i) bytesRead += socket.read_some(asio::buffer(block), error);
    if (error && error != asio::error::would_block) end = true;
}

void MessageSocket::close() {
    discard();
    asio::error_code ignored;
    socket.close(ignored);
    end = true;
}

bool MessageSocket::leave() {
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

bool MessageSocket::takesNothing() const { return end || received.rest().size() >= ReceiveLimit; }

bool MessageSocket::quiet() {
    if (takesNothing()) return true;
    for (const MessageSocket* other : sockets) {
        if (other->here != there || other->there != here) continue;
        hadPartner = true;
        const bool allRead = bytesRead == other->bytesSent && bytesSent == other->bytesRead;
        return other->takesNothing() || (allRead && !saidGoodbye && !other->saidGoodbye);
    }
    return !hadPartner && !LocalServer::listensOn(there.port());
}

bool MessageSocket::allQuiet() {
    return std::all_of(sockets.begin(), sockets.end(), [](MessageSocket* socket) { return socket->quiet(); });
}

LocalServer::LocalServer(std::function<void()> pollFunction) : poll(std::move(pollFunction)) {
    servers.push_back(this);
}

LocalServer::~LocalServer() { std::erase(servers, this); }

void LocalServer::pollAll() {
    for (LocalServer* server : std::vector(servers))
        if (std::find(servers.begin(), servers.end(), server) != servers.end()) server->poll();
}

bool LocalServer::listensOn(int port) {
    return std::any_of(servers.begin(), servers.end(),
                       [=](LocalServer* server) { return server->port == port; });
}
