#include "client/Session/UserInfo.h"
#include "core/Files.h"
#include "core/Log.h"
#include "core/Text.h"
#include "ui/AccountState.h"

SavedUserInfo g_saveUserInfo;
static RunState<std::optional<SavedUserInfo>> lastLogin;

static std::string path() { return Files.writablePath + "SaveData/UserInfo"; }

void UserInfo_Read() {
    g_saveUserInfo = {};
    lastLogin->reset();
    const FileContent file = Files_ReadPath(path());
    if (!file || file.bytes.empty()) return;
    *lastLogin = parseUserInfo(file.bytes);
    if (*lastLogin)
        g_saveUserInfo = **lastLogin;
    else
        Log_PrintError("The last-login record is broken:", path());
}

bool UserInfo_Write(const SavedUserInfo& info) {
    *lastLogin = info;
    return Files_Write(path(), userInfoText(info));
}

std::optional<SavedUserInfo> UserInfo_LastLogin() { return *lastLogin; }

std::string userFileName(std::string_view user) { return replaceText(percentEncode(user), "~", "%7E"); }

std::string userInfoText(const SavedUserInfo& info) {
    const auto quoted = [](const std::string& text) {
        return "[[" + (text.find("]]") == std::string::npos && !text.ends_with(']') ? text : "") + "]]";
    };
    return "g_saveUserInfo = {UserName=" + quoted(info.UserName) + ",Password=" + quoted(info.Password) +
           ",LastLoginIndex=" + std::to_string(info.LastLoginIndex) +
           ",WorldId=" + std::to_string(info.WorldId) + ",Ip=" + quoted(info.Ip) + ",}";
}

namespace {
// Parses the saved line of the last login (see userInfoText) from front to back. After the first unexpected
// character `failed` stays set.
struct RecordReader {
    std::string_view rest;
    bool failed = false;

    void expect(std::string_view text) {
        if (rest.starts_with(text))
            rest.remove_prefix(text.size());
        else
            failed = true;
    }
    std::string_view until(std::string_view end) {
        const std::size_t length = rest.find(end);
        if (failed || length == std::string_view::npos) {
            failed = true;
            return {};
        }
        const std::string_view taken = rest.substr(0, length);
        rest.remove_prefix(length + end.size());
        return taken;
    }
    std::string text(std::string_view key) {
        expect(key);
        expect("=[[");
        return std::string(until("]]"));
    }
    int number(std::string_view key) {
        expect(key);
        expect("=");
        const auto value = parseInt(until(","));
        failed |= !value || *value < 0 || *value > 1'000'000'000;
        return failed ? 0 : static_cast<int>(*value);
    }
};
} // namespace

std::optional<SavedUserInfo> parseUserInfo(std::string_view text) {
    RecordReader reader{text};
    SavedUserInfo info;
    reader.expect("g_saveUserInfo = {");
    info.UserName = reader.text("UserName");
    info.Password = reader.text(",Password");
    reader.expect(",");
    info.LastLoginIndex = reader.number("LastLoginIndex");
    info.WorldId = reader.number("WorldId");
    info.Ip = reader.text("Ip");
    reader.expect(",}");
    return reader.failed || !reader.rest.empty() ? std::nullopt : std::optional(info);
}
