// Answers HTTP GET requests on loopback, in the thread that calls poll(). Used by the local game
// server and the tests.
#pragma once
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>

struct HttpReply {
    int status = 200;
    std::string text;
};

class HttpServer {
  public:
    HttpServer();
    ~HttpServer();
    int listen(int port = 0); // port 0 takes any free one; returns the port, or 0 if it failed
    void stop();
    void poll(); // accepts connections and answers the requests that have arrived; never blocks

    // Called for each request with its path ("/token.php") and the decoded values of its query.
    std::function<HttpReply(const std::string& path, const std::map<std::string, std::string>& query)> onGet;

  private:
    std::optional<HttpReply> answer(std::string_view request);
    struct State;
    std::unique_ptr<State> state;
};

// Lets all servers of this thread, HttpServers and MessageServers, answer what has arrived. Call it once a
// frame if client and server run in the same thread, as in tests and in the game that ./play starts.
void pollLocalServers();
