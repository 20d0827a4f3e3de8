// What differs between the game that players install, the one that ./play starts, and a test: addresses, keys and
// the writable folder. Settings.json beside the installed resources says it, in these words; what it leaves out stays as
// it is here. It is filled in before Nimbus_Start and kept by it.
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
    // The tutorial battle, the guide and the stories; without them play begins in the hub.
    bool leadsNewcomers = true;
    std::string appKey, appSecret, privateKey, oauthLoginServer; // of the channel service
};
inline SettingsState Settings;

// Takes over what the file says, all of it or nothing: then it answers each mistake with its place. Without a file it
// changes nothing. One that a patch brought may only name other servers to play on: whatever it says, the next patch
// can be fetched.
std::string Settings_Read(const std::string& path, bool patched = false);
