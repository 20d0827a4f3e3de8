// A network that is worse than none. It stands between the client and its server, and a script says what becomes of
// each message: it comes late, twice, before another or not at all, or the line is cut or falls silent.
#pragma once
#include "core/MessageClient.h"
#include "core/MessageServer.h"
#include <map>
#include <span>
#include <vector>

class BadNetwork {
  public:
    explicit BadNetwork(int serverPort);
    int port = 0;                         // for the client
    std::span<const std::uint8_t> script; // a byte for each message; the network is good when none is left
    void heal();                          // at once, but what has fallen silent stays so

  private:
    struct Line {
        std::shared_ptr<GameNetClient> server;
        struct Message {
            std::int64_t due;
            bool up; // to the server
            CLgcOBuff content;
        };
        std::vector<Message> underway;
        std::int64_t lag = 0, silentSince = 0; // microseconds
    };
    void open(int client);
    void carry(int client, bool up, int id, CLgcIBuff& reader);
    void deliver(int client);

    int serverPort;
    std::map<int, Line> lines; // by the client's connection
    MessageServer front;
};
