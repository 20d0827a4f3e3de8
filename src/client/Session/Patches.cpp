#include "client/Session/Patches.h"
#include "client/Session/Settings.h"
#include "core/Digest.h"
#include "core/Files.h"
#include "core/Log.h"
#include "core/Text.h"
#include "ui/AccountState.h"
#include <algorithm>
#include <filesystem>
#include <map>
#include <utility>

namespace fs = std::filesystem;

namespace {
struct PatchesState {
    std::shared_ptr<void> lock;
    bool isUsable = false;
};
RunState<PatchesState> Patches;

constexpr const char* ListName = "Files.txt";
using FileList = std::map<std::string, std::string>; // digest of each file, by its path in the patch folder

std::string resources() { return Patches_Folder() + "ResourcesEncode"; }

FileList readList() {
    FileList list;
    for (const std::string& line : splitText(Files_ReadPath(Patches_Folder() + ListName).bytes, "\n"))
        if (const std::size_t space = line.find(' '); space != line.npos)
            list[line.substr(space + 1)] = line.substr(0, space);
    return list;
}

std::vector<std::string> filesBelow(const std::string& folder) {
    std::vector<std::string> names;
    std::error_code ignored;
    for (fs::recursive_directory_iterator it(folder, ignored), end; it != end; it.increment(ignored))
        if (!it->is_directory(ignored)) names.push_back(it->path().string());
    return names;
}

bool isIntact() {
    const FileList list = readList();
    for (const std::string& file : filesBelow(resources()))
        if (!list.contains(file.substr(Patches_Folder().size()))) return false;
    return std::ranges::all_of(list, [](const auto& entry) {
        const auto digest = md5File(Patches_Folder() + entry.first);
        return digest && sameDigest(*digest, entry.second);
    });
}

void moveDamagedAside() {
    std::string folder = Patches_Folder();
    folder.pop_back();
    Log_PrintError("The patches are not whole. They lie in " + folder +
                   ".damaged now, and will be fetched anew.");
    std::error_code ignored;
    fs::remove_all(folder + ".damaged", ignored);
    fs::rename(folder, folder + ".damaged", ignored);
    fs::create_directories(folder, ignored);
}

// Writes the list of all patched files with their digests: those of the earlier patches, and those just
// unpacked into the folder `unpacked`. The list is written into `unpacked`, too, and moves to the patch
// folder last, after all other files of the patch.
void writeList(const std::string& unpacked) {
    FileList list = readList();
    for (const std::string& file : filesBelow(unpacked))
        list[file.substr(unpacked.size() + 1)] = md5File(file).value_or("");
    // The list doesn't contain its own file, ListName. If the patch brings a file of that name, the list
    // overwrites it below.
    list.erase(ListName);
    std::string text;
    for (const auto& [name, digest] : list) text += digest + ' ' + name + '\n';
    if (!Files_Write(unpacked + "/" + ListName, text))
        throw fs::filesystem_error("can't write", unpacked, std::make_error_code(std::errc::io_error));
}
} // namespace

std::string Patches_Folder() { return Files.writablePath + "Nimbus/"; }

int Patches_Version() {
    const std::string name = "Script/VersionConfig.txt";
    Patches->isUsable = Patches_Lock();
    if (Patches->isUsable && !isIntact()) moveDamagedAside();
    const FileContent patched = Patches->isUsable ? Files_ReadPath(resources() + "/" + name) : FileContent();
    return static_cast<int>(parseInt(trimText((patched ? patched : Files_Read(name)).bytes)).value_or(1));
}

void Patches_Use() {
    if (!Patches->isUsable) return;
    std::vector<std::string> folders = {resources() + "/Interface", resources()};
    folders.insert(folders.end(), Files.searchPaths.begin(), Files.searchPaths.end());
    Files_SetSearchPaths(std::move(folders));
    const std::string errors = Settings_Read(resources() + "/Settings.json", true);
    if (!errors.empty()) Log_PrintError(errors);
}

bool Patches_Lock() {
    if (!Patches->lock) Patches->lock = Files_Lock(Files.writablePath + "Nimbus.lock");
    return Patches_Locked();
}
bool Patches_Locked() { return Patches->lock != nullptr; }
void Patches_Unlock() { Patches->lock = nullptr; }

UnpackResult Patches_Apply(const std::string& archive) {
    std::string folder = Patches_Folder();
    return unpackArchive(archive, folder, ListName, writeList);
}
