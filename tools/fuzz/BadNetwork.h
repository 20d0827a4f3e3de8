// A proxy between client and server that simulates a bad network. A script decides what happens to each message: it is
// delayed, reordered, duplicated or lost, or the connection breaks or stops transporting data.
#pragma once
#include "core/MessageClient.h"
#include "core/MessageServer.h"
#include <map>
#include <span>
#include <vector>

class BadNetwork {
  public:
    explicit BadNetwork(int serverPort);
    int port = 0; // the client connects to this port
    // Each byte decides what happens to one message, in the order of their arrival. After the last byte,
    // messages pass unchanged.
    std::span<const std::uint8_t> script;
    // Stops disturbing the messages. But a connection that has stopped transporting data doesn't start again.
    void stopDisturbing();

  private:
    struct Line {
        std::shared_ptr<GameNetClient> server;
        struct Message {
            std::int64_t due;
            bool up; // true: from the client to the server
            CLgcOBuff content;
        };
        std::vector<Message> underway;
        // In microseconds. `lag` delays each message. `silentSince` is when the connection stopped
        // transporting data, or 0.
        std::int64_t lag = 0, silentSince = 0;
    };
    void open(int client);
    void carry(int client, bool up, int id, CLgcIBuff& reader);
    void deliver(int client);

    int serverPort;
    std::map<int, Line> lines; // the connection of each client, by its id
    MessageServer front;
};
