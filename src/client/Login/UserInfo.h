// The last-login record: SaveData/UserInfo in the writable folder, one line that each login rewrites.
#pragma once
#include <optional>
#include <string>
#include <string_view>

struct SavedUserInfo {
    std::string UserName = {}, Password = {}; // the password is a placeholder
    int LastLoginIndex = 0; // the server's place in the list, from 1; 0: nobody has logged in yet
    int WorldId = 0;
    std::string Ip = {};
    bool operator==(const SavedUserInfo&) const = default;
};
extern SavedUserInfo g_saveUserInfo; // as it was at the start: a login changes the file only

void UserInfo_Read(); // an empty record when there is none, or none that can be understood
bool UserInfo_Write(const SavedUserInfo& info);
// Who is logged in now, or was last; nothing before the first login.
std::optional<SavedUserInfo> UserInfo_LastLogin();
// Any name is possible: all but letters, digits and "_-." is encoded.
std::string userFileName(std::string_view user);

std::string userInfoText(const SavedUserInfo& info); // a text with "]]" in it is left out
std::optional<SavedUserInfo> parseUserInfo(std::string_view text);
