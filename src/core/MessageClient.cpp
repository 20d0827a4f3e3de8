#include "core/MessageClient.h"
#include "core/Callback.h"
#include "core/HttpServer.h"
#include "core/PolledSocket.h"
#include <asio/connect.hpp>
#include <asio/io_context.hpp>
#include <chrono>
#include <thread>

using asio::ip::tcp;

namespace {
constexpr int ConnectTimeout = 10, // seconds from the attempt to connect until the server's first message
    SilenceTimeout = 15;           // seconds without a further message until the connection times out

// How far a connection is. Open: onConnected was called. Greeted: the first message has arrived; servers send
// one on connecting.
enum Progress { Connecting, Failed, Connected, Open, Greeted };

// One connection, from the attempt to connect until the client closes it or opens another one.
struct Connection {
    explicit Connection(asio::io_context& context) : socket(context), resolver(context) {}
    tcp::socket socket; // only connects; then the PolledSocket `link` takes it over, to send and receive
    tcp::resolver resolver;
    std::unique_ptr<PolledSocket> link;
    Progress progress = Connecting;
    asio::error_code error; // why the attempt to connect has failed
    // When the last message arrived, in microseconds. Before the first message: when MessageClients_Report()
    // first handled this connection.
    std::int64_t heardAt = 0;
    bool isOpen() const { return progress >= Open; }
};
} // namespace

struct GameNetClient::State {
    std::function<void(int, CLgcIBuff&, std::size_t)> onMessage;
    std::function<void()> onSendFailed, onConnected, onTimedOutInPlay, onClosed;
    std::function<void(int)> onConnectFailed;
    std::shared_ptr<Connection> connection;
    bool sendFailed = false, isWaitingForReply = false;
    bool mayBeSilent = false;
    int flag = 0;
    std::shared_ptr<asio::io_context> context; // shared by all clients, so it lives as long as any of them

    void connect(const std::string& ip, int port) {
        drop();
        auto attempt = connection = std::make_shared<Connection>(*context);
        auto done = [attempt](const asio::error_code& error, auto&&...) {
            if (attempt->progress != Connecting) return; // timed out or closed meanwhile
            attempt->progress = error ? Failed : Connected;
            attempt->error = error;
            if (!error) attempt->link = std::make_unique<PolledSocket>(std::move(attempt->socket));
        };
        asio::error_code addressError;
        const auto address = asio::ip::make_address(ip, addressError);
        if (port < 1 || port > 0xFFFF) {
            done(asio::error::invalid_argument);
        } else if (!addressError) {
            attempt->socket.async_connect({address, static_cast<std::uint16_t>(port)}, done);
        } else {
            attempt->resolver.async_resolve(ip, std::to_string(port),
                                            [attempt, done](const auto& error, const auto& found) {
                                                if (error || attempt->progress != Connecting)
                                                    done(error);
                                                else
                                                    asio::async_connect(attempt->socket, found, done);
                                            });
        }
    }

    // Closes the connection. Messages that have arrived but were not reported yet are lost.
    void drop() {
        auto old = std::exchange(connection, nullptr);
        if (!old) return;
        asio::error_code ignored;
        old->progress = Failed;
        old->resolver.cancel();
        old->socket.close(ignored);
        if (old->link) old->link->close();
    }
};

// Has a list of all clients, reads their connections and calls their callbacks.
struct MessageClientAccess {
    using State = GameNetClient::State;
    std::shared_ptr<asio::io_context> context = std::make_shared<asio::io_context>();
    std::vector<std::weak_ptr<State>> clients;

    static MessageClientAccess& get() {
        static MessageClientAccess access;
        return access;
    }

    std::vector<std::shared_ptr<State>> living() {
        std::vector<std::shared_ptr<State>> states;
        std::erase_if(clients, [](const auto& client) { return client.expired(); });
        for (const auto& client : clients) states.push_back(client.lock());
        return states;
    }

    void poll() {
        context->restart();
        context->poll();
    }

    static bool isLate(const Connection& connection, int seconds, std::int64_t now) {
        return now - connection.heardAt >= seconds * std::int64_t{1'000'000};
    }

    static void reportConnect(State& client, std::int64_t now) {
        Connection& connection = *client.connection;
        if (connection.heardAt == 0) connection.heardAt = now;
        if (connection.progress == Connected) {
            connection.progress = Open;
            guardedCopy(client.onConnected);
        } else if (connection.progress == Failed) {
            reportFailure(client, connection.error);
        } else if (isLate(connection, ConnectTimeout, now)) {
            reportFailure(client, asio::error::timed_out);
        }
    }

    static void reportFailure(State& client, const asio::error_code error) {
        client.drop();
        if (error == asio::error::timed_out && client.flag == 2)
            guardedCopy(client.onTimedOutInPlay);
        else
            guardedCopy(client.onConnectFailed, error.value());
    }

    static void reportMessages(State& client, std::int64_t now) {
        const auto connection = client.connection;
        PolledSocket& link = *connection->link;
        if (!link.flush()) client.sendFailed = true;
        link.receive();
        while (client.connection == connection) {
            auto message = link.nextMessage();
            if (!message) break;
            connection->progress = Greeted;
            connection->heardAt = now;
            client.isWaitingForReply = false;
            CLgcIBuff reader(message->payload);
            guardedCopy(client.onMessage, message->id, reader, message->payload.size());
        }
        if (client.connection == connection && link.ended()) {
            client.drop();
            guardedCopy(client.onClosed);
        }
        const bool late = connection->progress == Greeted
                              ? !client.mayBeSilent && isLate(*connection, SilenceTimeout, now)
                              : isLate(*connection, ConnectTimeout, now);
        if (client.connection == connection && late) reportFailure(client, asio::error::timed_out);
    }

    static void report(State& client, std::int64_t now) {
        if (client.connection && !client.connection->isOpen()) reportConnect(client, now);
        if (client.connection && client.connection->isOpen()) reportMessages(client, now);
        if (std::exchange(client.sendFailed, false)) guardedCopy(client.onSendFailed);
    }
};

GameNetClient::GameNetClient() : state(std::make_shared<State>()) {}
GameNetClient::~GameNetClient() { state->drop(); }

std::shared_ptr<GameNetClient> GameNetClient::create() {
    std::shared_ptr<GameNetClient> client(new GameNetClient());
    MessageClientAccess& access = MessageClientAccess::get();
    client->state->context = access.context;
    access.clients.push_back(client->state);
    return client;
}

void GameNetClient::connectServer(const std::string& ip, int port) {
    state->sendFailed = state->isWaitingForReply = false;
    state->connect(ip, port);
}

void GameNetClient::closesocket() {
    state->sendFailed = false;
    state->drop();
}

bool GameNetClient::didConnected() const { return state->connection && state->connection->isOpen(); }

void GameNetClient::sendData(const CLgcOBuff& message) {
    state->isWaitingForReply = true;
    if (!didConnected() || !state->connection->link->send(message.message())) state->sendFailed = true;
}

bool GameNetClient::isWaitingForReply() const { return state->isWaitingForReply; }
void GameNetClient::setMayBeSilent(bool may) { state->mayBeSilent = may; }
int GameNetClient::getFlag() const { return state->flag; }
void GameNetClient::setFlag(int flag) { state->flag = flag; }
void GameNetClient::setRecvDataFunc(std::function<void(int, CLgcIBuff&, std::size_t)> function) {
    state->onMessage = std::move(function);
}
void GameNetClient::setSendDataFailureFunc(std::function<void()> function) {
    state->onSendFailed = std::move(function);
}
void GameNetClient::setConnectOKFunc(std::function<void()> function) {
    state->onConnected = std::move(function);
}
void GameNetClient::setConnectErrorFunc(std::function<void(int)> function) {
    state->onConnectFailed = std::move(function);
}
void GameNetClient::setConnectError4PlayStatusFunc(std::function<void()> function) {
    state->onTimedOutInPlay = std::move(function);
}
void GameNetClient::setConnectCloseFunc(std::function<void()> function) {
    state->onClosed = std::move(function);
}

void MessageClients_Report(std::int64_t now) {
    MessageClientAccess& access = MessageClientAccess::get();
    access.poll();
    for (const auto& client : access.living()) MessageClientAccess::report(*client, now);
}

int MessageClients_Count() {
    int openCount = 0;
    for (const auto& client : MessageClientAccess::get().living())
        openCount += client->connection && client->connection->isOpen();
    return openCount;
}

void MessageClients_WaitUntilIdle(int milliseconds) {
    MessageClientAccess& all = MessageClientAccess::get();
    const auto clients = all.living();
    const auto end = std::chrono::steady_clock::now() + std::chrono::milliseconds(milliseconds);
    for (bool quiet = false; !quiet && std::chrono::steady_clock::now() < end;) {
        pollLocalServers();
        all.poll();
        quiet = true;
        for (const auto& client : clients) {
            if (!client->connection) continue;
            if (client->connection->progress == Connecting) quiet = false;
            if (PolledSocket* link = client->connection->link.get()) link->flush(), link->receive();
        }
        quiet = quiet && PolledSocket::areAllQuiet();
    }
}
