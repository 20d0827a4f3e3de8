// The part that HttpServer and MessageServer share: listens on loopback, accepts and closes connections.
// Each thread has a list of its servers, which pollLocalServers() goes through.
#pragma once
#include "core/PolledSocket.h"
#include <asio/io_context.hpp>
#include <functional>
#include <memory>

class LocalServer {
  public:
    explicit LocalServer(std::function<void()> poll);
    ~LocalServer();
    LocalServer(const LocalServer&) = delete;

    int listen(int port); // port 0 takes any free one; returns the port, or 0 if it failed
    void stop();
    std::shared_ptr<PolledSocket> accept(); // returns a new connection, or null if no client is waiting
    void closeWhenSent(std::shared_ptr<PolledSocket> link);
    void pollClosing(); // closes connections that closeWhenSent() couldn't close yet
    std::size_t closingCount() const { return closing.size(); }

    static bool listensOn(int port);

    asio::io_context context;
    asio::ip::tcp::acceptor acceptor{context};

  private:
    friend void pollLocalServers();
    std::function<void()> poll;
    // Connections that closeWhenSent() is closing: some data is unsent, or the client hasn't closed its end
    // yet.
    std::vector<std::shared_ptr<PolledSocket>> closing;
    int port = 0;
    // All servers of this thread. Shared with the thread_local variable `servers`, because a static server
    // may be destroyed after that variable and still has to remove itself from the list.
    std::shared_ptr<std::vector<LocalServer*>> serversOfThread;
};
