// The record of the last login: a file with one line, SaveData/UserInfo in the writable folder. Each login
// rewrites it.
#pragma once
#include <optional>
#include <string>
#include <string_view>

struct SavedUserInfo {
    std::string UserName = {}, Password = {}; // the game saves "1" in place of the real password
    int LastLoginIndex = 0; // the server's place in the list, from 1; 0: nobody has logged in yet
    int WorldId = 0;
    std::string Ip = {};
    bool operator==(const SavedUserInfo&) const = default;
};
// The last login before this start of the game, read from the file SaveData/UserInfo. A later login changes
// this file, but not the variable.
extern SavedUserInfo g_saveUserInfo;

// Reads g_saveUserInfo from SaveData/UserInfo. Leaves it empty if the file is missing or can't be parsed.
void UserInfo_Read();
bool UserInfo_Write(const SavedUserInfo& info);
// The current login, or else the last one; nothing before the first login.
std::optional<SavedUserInfo> UserInfo_LastLogin();
// A valid file name for any user name: percent-encodes all but letters, digits and "_-.".
std::string userFileName(std::string_view user);

// Returns the line that UserInfo_Write() saves for this login. A name, password or address is saved as empty
// if it contains "]]" or ends with "]", because "]]" marks the end of each text.
std::string userInfoText(const SavedUserInfo& info);
std::optional<SavedUserInfo> parseUserInfo(std::string_view text);
