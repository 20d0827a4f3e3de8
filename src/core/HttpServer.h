// Answers HTTP GET requests on loopback, in the thread that calls poll. The local game server and the tests
// stand on it.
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
    int listen(int port = 0); // 0 takes any free port; answers the port, or 0 when it could not
    void stop();
    void poll(); // never waits

    // The path as it stands ("/token.php") and the decoded values of the query.
    std::function<HttpReply(const std::string& path, const std::map<std::string, std::string>& query)> onGet;

  private:
    std::optional<HttpReply> answer(std::string_view request);
    struct State;
    std::unique_ptr<State> state;
};

// For tests: lets all servers that live in this thread answer, those of messages too.
void pollLocalServers();
