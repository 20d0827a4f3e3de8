#include "client/Guide/GuideConfig.h"
#include "client/Login/UserInfo.h"
#include "client/Nimbus.h"
#include "core/Files.h"
#include "core/Log.h"
#include "core/Text.h"
#include "ui/AccountState.h"
#include <cstdio>

namespace {
std::string textOf(const GuideProgress& it) {
    return "return {Level = " + std::to_string(it.Level) + ",SubId = " + std::to_string(it.SubId) + "}";
}
std::string textOf(const DialogueProgress& it) { return "return {index = " + std::to_string(it.index) + "}"; }

bool scan(const std::string& text, GuideProgress& it) {
    return std::sscanf(text.c_str(), "return {Level = %9d,SubId = %9d}", &it.Level, &it.SubId) == 2;
}
bool scan(const std::string& text, DialogueProgress& it) {
    return std::sscanf(text.c_str(), "return {index = %9d}", &it.index) == 1;
}

template <class Record>
struct Kept {
    std::string path; // whose record this is
    std::optional<Record> record;

    // What is read must be what would be written, to the last sign.
    std::optional<Record> read(const std::string& file) {
        if (file == path) return record;
        path = file;
        record = Record{};
        const FileContent saved = Files_ReadPath(file);
        if (saved.result == ReadResult::NoFile) return record;
        if (!saved || !scan(saved.bytes, *record) || textOf(*record) != saved.bytes) {
            Log_PrintError("The progress file can't be understood:", file);
            record.reset();
        }
        return record;
    }
    void write(const std::string& file, const Record& now) {
        if (file.empty()) return;
        path = file;
        record = now;
        Files_Write(file, textOf(now));
    }
};

struct GuideConfigState {
    Kept<GuideProgress> guide;
    Kept<DialogueProgress> dialogue;
};
RunState<GuideConfigState> GuideConfig;

std::string fileOf(const char* name) {
    const auto user = UserInfo_LastLogin();
    if (!user) {
        Log_Once(LogLevel_Error, std::string("Nobody has logged in: there is no ") + name);
        return "";
    }
    return Nimbus.writablePath + "SaveData/" + name + "_" + userFileName(user->UserName) + "_" +
           std::to_string(user->WorldId);
}
std::string guideFile() { return fileOf("GuideConfig"); }
std::string dialogueFile() { return fileOf("DialogeConfig"); } // as it has always been spelled
} // namespace

std::optional<GuideProgress> GuideConfig_Read() {
    const std::string file = guideFile();
    return file.empty() ? std::nullopt : GuideConfig->guide.read(file);
}
void GuideConfig_Write(GuideProgress progress) { GuideConfig->guide.write(guideFile(), progress); }

std::optional<DialogueProgress> GuideConfig_ReadDialoge() {
    const std::string file = dialogueFile();
    return file.empty() ? std::nullopt : GuideConfig->dialogue.read(file);
}
void GuideConfig_WriteDialoge(DialogueProgress progress) {
    GuideConfig->dialogue.write(dialogueFile(), progress);
}
