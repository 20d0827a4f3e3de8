// The part that HttpServer and MessageServer share: listens on loopback, accepts and closes connections. All
// servers of a thread are in a list, so that tests can poll them between two steps (pollLocalServers).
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

    int listen(int port); // 0: any free port; returns the port, or 0 if it failed
    void stop();
    std::shared_ptr<PolledSocket> accept();         // null if no client is waiting
    void leave(std::shared_ptr<PolledSocket> link); // sends what is left to send, then closes
    void pollLeaving();
    std::size_t leavingCount() const { return leaving.size(); }

    static bool listensOn(int port);

    asio::io_context context;
    asio::ip::tcp::acceptor acceptor{context};

  private:
    friend void pollLocalServers();
    std::function<void()> poll;
    std::vector<std::shared_ptr<PolledSocket>> leaving; // closed here, but not yet by the client
    int port = 0;
    // All servers of this thread. Shared, because a static server may outlive the thread's own pointer.
    std::shared_ptr<std::vector<LocalServer*>> all;
};
