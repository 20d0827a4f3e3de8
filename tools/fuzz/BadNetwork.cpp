/*
 * Gives each client its own connection to the real server and passes messages between the two
 * through one queue per client. carry() runs when a message arrives, uses up one byte of the
 * script and queues the message with a due time; deliver() runs at each poll of `front` and sends
 * what is due. Both directions of all clients share the script, so the order of arrival decides
 * which byte a message gets.
 */
#include "BadNetwork.h"
#include "core/Scheduler.h"
#include <algorithm>

constexpr std::int64_t Second = 1'000'000;

BadNetwork::BadNetwork(int itsPort) : serverPort(itsPort) {
    front.onConnect = [this](int client) { open(client); };
    front.onMessage = [this](int client, int id, CLgcIBuff& reader) { carry(client, true, id, reader); };
    front.onClose = [this](int client) { lines.erase(client); };
    front.onPoll = [this] {
        // Copies the ids first: deliver() may close a client, and onClose erases its entry from
        // `lines`.
        std::vector<int> clients;
        for (const auto& line : lines) clients.push_back(line.first);
        for (const int client : clients) deliver(client);
    };
    port = front.listen();
}

void BadNetwork::stopDisturbing() {
    script = {};
    for (auto& line : lines) line.second.lag = 0;
}

void BadNetwork::open(int client) {
    const auto server = lines[client].server = GameNetClient::create();
    server->setMayBeSilent(true);
    server->setRecvDataFunc(
        [this, client](int id, CLgcIBuff& reader, std::size_t) { carry(client, false, id, reader); });
    server->setConnectCloseFunc([this, client] { front.close(client); });
    server->setConnectErrorFunc([this, client](int) { front.close(client); });
    server->connectServer("127.0.0.1", serverPort);
}

void BadNetwork::carry(int client, bool up, int id, CLgcIBuff& reader) {
    const auto found = lines.find(client);
    if (found == lines.end() || found->second.silentSince) return;
    Line& line = found->second;
    enum Fate { Late = 10, Slower, Twice, Cut, Silent }; // what happens to the message; 0 to 9: nothing
    const int byte = script.empty() ? 0 : script.front(), fate = byte % 16;
    if (!script.empty()) script = script.subspan(1);
    // The low four bits select the fate, the high four the delay in quarter seconds. Byte 74 gives
    // fate 10 (Late) and 4 * 250,000, so one second.
    const std::int64_t now = quillo_tick(), delay = byte / 16 * Second / 4;
    if (fate == Cut) return front.close(client);
    if (fate >= Silent) line.silentSince = now;
    if (fate == Slower) line.lag += delay;
    CLgcOBuff content;
    content.outputMsgHead(id).outputRaw(reader.payload());
    for (int copy = 0; copy < (fate == Twice ? 2 : 1); ++copy)
        line.underway.push_back({now + line.lag + (fate == Late ? delay : 0), up, content});
}

void BadNetwork::deliver(int client) {
    constexpr std::int64_t silenceTimeout = 20 * Second;
    Line& line = lines.at(client);
    const std::int64_t now = quillo_tick();
    if (line.silentSince) {
        if (now - line.silentSince > silenceTimeout) front.close(client);
        return;
    }
    // Due messages keep their order of arrival, but a late one is overtaken by those behind it.
    const auto waits =
        std::stable_partition(line.underway.begin(), line.underway.end(),
                              [=](const Line::Message& message) { return message.due <= now; });
    // Takes the messages out before sending, so the loop below no longer needs `line` if a
    // callback erases it.
    const std::vector<Line::Message> due(line.underway.begin(), waits);
    line.underway.erase(line.underway.begin(), waits);
    const auto server = line.server;
    for (const Line::Message& message : due)
        if (message.up)
            server->sendData(message.content);
        else
            front.send(client, message.content);
}
