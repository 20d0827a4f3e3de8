#include "core/LocalServer.h"
#include "core/HttpServer.h"
#include <algorithm>
#include <utility>

using asio::ip::tcp;

static thread_local auto servers = std::make_shared<std::vector<LocalServer*>>();

LocalServer::LocalServer(std::function<void()> pollFunction)
    : poll(std::move(pollFunction)), serversOfThread(servers) {
    servers->push_back(this);
}

LocalServer::~LocalServer() { std::erase(*serversOfThread, this); }

int LocalServer::listen(int wanted) {
    stop();
    asio::error_code error;
    const tcp::endpoint endpoint(asio::ip::address_v4::loopback(), static_cast<std::uint16_t>(wanted));
    acceptor.open(endpoint.protocol(), error);
    acceptor.set_option(tcp::acceptor::reuse_address(true), error);
    acceptor.bind(endpoint, error);
    if (!error) acceptor.listen(64, error);
    if (!error) acceptor.non_blocking(true, error);
    if (error)
        stop();
    else
        port = acceptor.local_endpoint().port();
    return port;
}

void LocalServer::stop() {
    asio::error_code ignored;
    acceptor.close(ignored);
    port = 0;
    for (const auto& link : std::exchange(closing, {})) link->close();
}

std::shared_ptr<PolledSocket> LocalServer::accept() {
    if (!acceptor.is_open()) return nullptr;
    asio::error_code error;
    tcp::socket socket = acceptor.accept(error);
    return error ? nullptr : std::make_shared<PolledSocket>(std::move(socket));
}

void LocalServer::closeWhenSent(std::shared_ptr<PolledSocket> link) {
    if (!link->closeWhenSent()) closing.push_back(std::move(link));
}

void LocalServer::pollClosing() {
    std::erase_if(closing, [](const auto& link) { return link->closeWhenSent(); });
}

bool LocalServer::listensOn(int port) {
    return std::any_of(servers->begin(), servers->end(),
                       [=](LocalServer* server) { return server->port == port; });
}

void pollLocalServers() {
    for (LocalServer* server : std::vector(*servers))
        if (std::find(servers->begin(), servers->end(), server) != servers->end()) server->poll();
}
