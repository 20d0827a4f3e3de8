// What differs between the game that players install, the one that ./play starts, and a test: addresses, keys and
// the writable folder. Filled in before Nimbus_Start and kept by it.
#pragma once
#include <string>
#include <vector>

struct ServerRow {
    std::string Id = "1区", Ip = "127.0.0.1", Name = "测试服";
    int Port = 8080;
    int ServerId = 1;
    std::string Status = "新服"; // or "火爆" (busy), "维护" (closed for maintenance)
    int WorldId = 10;
};

struct SettingsState {
    std::string writablePath; // empty: where the platform keeps a game's own files
    struct Address {
        std::string Ip = "127.0.0.1";
        int Port = 5601;
    };
    Address UpdateServer;
    std::vector<ServerRow> LogicServer = {{}};
    std::string tokenUrl = "https://127.0.0.1/token.php"; // checks the platform's session
    int platform = 1;                // ThirdPartSDK.h: on this one nothing can be paid yet
    std::string account = "1001";    // whom the platform's stand-ins log in first
    std::string loginKey = "nimbus"; // of the login's digest; the servers know it too
    bool leadsNewcomers =
        true; // the tutorial battle, the guide and the stories; without them play begins in the hub
    std::string appKey, appSecret, privateKey, oauthLoginServer; // of the channel service
};
inline SettingsState Settings;
