#include "client/Prompt/GuideConfig.h"
#include "client/Session/NimbusInit.h"
#include "client/Session/UserInfo.h"
#include "core/Files.h"
#include "core/Log.h"
#include "ui/AccountState.h"
#include <cstdio>

namespace {
std::string textOf(const GuideProgress& progress) {
    return "return {Level = " + std::to_string(progress.Level) +
           ",SubId = " + std::to_string(progress.SubId) + "}";
}
std::string textOf(const DialogueProgress& progress) {
    return "return {index = " + std::to_string(progress.index) + "}";
}

bool scan(const std::string& text, GuideProgress& progress) {
    return std::sscanf(text.c_str(), "return {Level = %9d,SubId = %9d}", &progress.Level, &progress.SubId) ==
           2;
}
bool scan(const std::string& text, DialogueProgress& progress) {
    return std::sscanf(text.c_str(), "return {index = %9d}", &progress.index) == 1;
}

template <class Record>
struct SavedProgress {
    std::string path; // the file that `record` belongs to
    std::optional<Record> record;

    // Returns the progress saved in a file: zeros if there is no file, no value if the file is damaged. A
    // file counts as damaged if it isn't exactly what write() would write.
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
    void write(const std::string& file, const Record& newRecord) {
        if (file.empty()) return;
        path = file;
        record = newRecord;
        Files_Write(file, textOf(newRecord));
    }
};

struct GuideConfigState {
    SavedProgress<GuideProgress> guide;
    SavedProgress<DialogueProgress> dialogue;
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
// "Dialoge" is misspelled, but the files of existing players have this name.
std::string dialogueFile() { return fileOf("DialogeConfig"); }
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
