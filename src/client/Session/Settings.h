// The settings that differ between an installed game, a test, and a game with a local server (./play):
// addresses, keys and the writable folder. An installed game reads them from Settings.json in its folder, by
// the names used here; a setting that is missing there keeps its default. A test sets them in the code,
// before it calls Nimbus_Start(), which doesn't read that file.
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
    std::string writablePath; // empty: the platform's usual folder for a game's data
    struct Address {
        std::string Ip = "127.0.0.1";
        int Port = 5601;
    };
    Address UpdateServer;
    std::vector<ServerRow> LogicServer = {{}};
    std::string tokenUrl = "https://127.0.0.1/token.php"; // checks the session of the platform's login
    // How players log in: a value of the enum Platform (ThirdPartSDK.h). The default has no payment yet.
    int platform = 1;
    std::string account = "1001";    // first account of the simulated login services
    std::string loginKey = "nimbus"; // key for the digest in the login message, shared with the servers
    // Shows the tutorial battle, the newcomer's guide and the dialogues before fights. If false, the game
    // starts on the home screen.
    bool leadsNewcomers = true;
    // Keys and login server for an app store's service, which handles login and payment (ChannelSdk.h).
    std::string appKey, appSecret, privateKey, oauthLoginServer;
};
inline SettingsState Settings;

// Reads the settings from a file. If the file has mistakes, changes nothing and returns each mistake with its
// line and column. A missing file is no mistake. `patched`: the file belongs to a downloaded patch. It can
// only change LogicServer, the list of game servers, so that it can't prevent the download of the next patch.
std::string Settings_Read(const std::string& path, bool patched = false);
