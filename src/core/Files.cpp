#include "core/Files.h"
#include <algorithm>
#include <cstdio>
#include <fcntl.h>
#include <filesystem>
#include <fstream>
#include <map>
#include <mutex>
#include <sys/file.h>
#include <unistd.h>
#include <utility>

namespace fs = std::filesystem;

FilesState Files;
static std::mutex searchMutex; // guards the search paths and results: several threads read pictures

// Turns a name into a path relative to a search folder, without superfluous separators. Returns an empty path
// if the name could lead out of the folder: some names contain text that a server has sent.
static fs::path relativePath(std::string_view name) {
    name.remove_prefix(std::min(name.find_first_not_of('/'), name.size()));
    fs::path path(name);
    for (const fs::path& part : path)
        if (part == "..") return {};
    return path.is_absolute() ? fs::path() : path.lexically_normal();
}

void Files_SetSearchPaths(std::vector<std::string> folders) {
    const std::lock_guard lock(searchMutex);
    Files.searchPaths = std::move(folders);
}

void Files_Patched() {
    const std::lock_guard lock(searchMutex);
    ++Files.patches;
}

bool CacheValidity::becameOutdated() {
    if (patches == Files.patches && searchPaths == Files.searchPaths) return false;
    searchPaths = Files.searchPaths;
    std::vector<std::string> existing;
    for (std::error_code ignored; const std::string& folder : searchPaths)
        if (fs::is_directory(folder, ignored)) existing.push_back(folder);
    const bool same = std::exchange(patches, Files.patches) == Files.patches && folders == existing;
    folders = std::move(existing);
    return !same;
}

// Returns the path of the file in the first of the folders that has it. `hasFolder` caches which subfolders
// exist, so that no file is searched in a missing one: most pictures are in sprite sheets, and their names
// contain folders that don't exist.
static std::optional<std::string> searchIn(std::string_view name, const std::vector<std::string>& folders,
                                           std::map<std::string, bool>& hasFolder) {
    fs::path relative = relativePath(name);
    if (relative.empty()) return std::nullopt;
    for (const std::string& folder : folders) {
        fs::path path = fs::path(folder) / relative;
        std::error_code ignored;
        const auto [parent, isNew] = hasFolder.try_emplace(path.parent_path().string());
        if (isNew) parent->second = fs::is_directory(parent->first, ignored);
        if (parent->second && fs::is_regular_file(path, ignored)) return path.string();
    }
    return std::nullopt;
}

// Caches which path was found for each name, because the file system is slow and the same few names are
// searched again and again during play.
std::optional<std::string> Files_Find(std::string_view name) {
    const std::lock_guard lock(searchMutex);
    static CacheValidity validity;
    static std::map<std::string, std::optional<std::string>, std::less<>> cache;
    static std::map<std::string, bool> hasFolder;
    if (validity.becameOutdated()) {
        cache.clear();
        hasFolder.clear();
    }
    auto found = cache.find(name);
    if (found == cache.end()) found = cache.emplace(name, searchIn(name, validity.folders, hasFolder)).first;
    return found->second;
}

std::string Files_PlainName(std::string_view name) {
    constexpr std::size_t longestExtension = 5; // ".json"
    std::string plain;
    for (char letter : name)
        if (letter != '/' || (!plain.empty() && plain.back() != '/')) plain += letter;
    const std::size_t dot = plain.rfind('.');
    if (dot != std::string::npos && dot + longestExtension >= plain.size() &&
        plain.find('/', dot) == std::string::npos)
        plain.resize(dot);
    return plain;
}

std::map<std::string, std::vector<std::string>> Files_List(std::string_view folder) {
    std::map<std::string, std::vector<std::string>> files;
    const fs::path relative = relativePath(folder);
    if (relative.empty()) return files;
    for (const std::string& root : Files.searchPaths) {
        std::error_code ignored;
        for (const auto& entry : fs::directory_iterator(fs::path(root) / relative, ignored))
            if (entry.is_regular_file(ignored))
                files[entry.path().filename().string()].push_back(entry.path().string());
    }
    return files;
}

bool Files_SetWritablePath(std::string path, const std::vector<std::string>& foldersToMake) {
    if (!path.ends_with('/')) path += '/';
    Files.writablePath = std::move(path);
    bool areWritable = true;
    for (const std::string& folder : foldersToMake) {
        const std::string whole = Files.writablePath + folder;
        std::error_code ignored;
        fs::create_directories(whole, ignored);
        areWritable &= ::access(whole.c_str(), W_OK) == 0;
    }
    return areWritable;
}

FileContent Files_Read(std::string_view name) {
    auto path = Files_Find(name);
    return path ? Files_ReadPath(*path) : FileContent();
}

FileContent Files_ReadPath(const std::string& path) {
    std::error_code ignored;
    if (!fs::exists(path, ignored)) return {};
    FileContent content{ReadResult::Failed, {}};
    std::ifstream in(path, std::ios::binary);
    if (!in || fs::is_directory(path, ignored)) return content;
    if (const auto size = fs::file_size(path, ignored); !ignored) content.bytes.reserve(size);
    char block[65536];
    while (in.read(block, sizeof block) || in.gcount() > 0) content.bytes.append(block, in.gcount());
    if (in.bad())
        content.bytes.clear();
    else
        content.result = ReadResult::Ok;
    return content;
}

bool Files_Write(const std::string& path, std::string_view bytes) {
    std::string temporary = path + ".new";
    std::ofstream out(temporary, std::ios::binary);
    out.write(bytes.data(), static_cast<std::streamsize>(bytes.size()));
    out.close();
    std::error_code error;
    if (out) fs::rename(temporary, path, error);
    if (out && !error) return true;
    fs::remove(temporary, error);
    return false;
}

struct OutputFile::State {
    std::FILE* file = nullptr;
    bool good = true;
};

std::shared_ptr<OutputFile> OutputFile::open(const std::string& path, std::string_view mode) {
    std::FILE* file = std::fopen(path.c_str(), std::string(mode).c_str());
    if (!file) return nullptr;
    std::shared_ptr<OutputFile> output(new OutputFile());
    output->state = std::make_unique<State>();
    output->state->file = file;
    return output;
}

OutputFile::~OutputFile() { close(); }

bool OutputFile::write(std::span<const std::uint8_t> bytes) {
    return write(std::string_view(reinterpret_cast<const char*>(bytes.data()), bytes.size()));
}

bool OutputFile::write(std::string_view text) {
    if (!state->file || std::fwrite(text.data(), 1, text.size(), state->file) != text.size())
        state->good = false;
    return state->good;
}

bool OutputFile::flush() {
    if (!state->file || std::fflush(state->file) != 0) state->good = false;
    return state->good;
}

bool OutputFile::close() {
    if (state->file && std::fclose(state->file) != 0) state->good = false;
    state->file = nullptr;
    return state->good;
}

std::shared_ptr<void> Files_Lock(const std::string& path) {
    const int file = ::open(path.c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0644);
    // If the file can't be opened for writing, no other program can lock it either: counts as locked by us.
    if (file < 0) return std::make_shared<int>(file);
    if (::flock(file, LOCK_EX | LOCK_NB) == 0)
        return {new int(file), [](int* held) {
                    ::close(*held);
                    delete held;
                }};
    ::close(file);
    return nullptr;
}

void Files_Sync(const std::string& folder) {
#ifdef __linux__
    const int file = ::open(folder.c_str(), O_RDONLY | O_CLOEXEC);
    if (file >= 0) ::syncfs(file);
    if (file >= 0) ::close(file);
#else
    ::sync();
#endif
}

void setCryptFlag(int) {}
