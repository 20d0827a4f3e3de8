// What the servers of this folder share: listening on loopback, and saying good-bye. The servers that live in
// one thread are known, so that a test's step can let them answer before it goes on.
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

    int listen(int port); // 0 takes any free port; answers the port, or 0 when it could not
    void stop();
    std::shared_ptr<PolledSocket> accept();         // null when nobody waits
    void leave(std::shared_ptr<PolledSocket> link); // sends the rest, then closes
    void pollLeaving();
    std::size_t leavingCount() const { return leaving.size(); }

    static bool listensOn(int port);

    asio::io_context context;
    asio::ip::tcp::acceptor acceptor{context};

  private:
    friend void pollLocalServers();
    std::function<void()> poll;
    std::vector<std::shared_ptr<PolledSocket>> leaving; // closed from this side, but not yet from the other
    int port = 0;
    // Of this thread; a static one may outlive the thread's own.
    std::shared_ptr<std::vector<LocalServer*>> all;
};
