// Finds files in an ordered list of search folders. The first folder that has the file wins, so a file from a
// patch replaces the installed one. Pictures, layouts, fonts, sounds and tables are all found this way.
#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

struct FilesState {
    std::vector<std::string> searchPaths;
    std::string writablePath; // ends in a separator
    int patches = 0;          // number of Files_Patched() calls; a new one makes all caches outdated
};
extern FilesState Files;

// Changes Files.searchPaths safely while other threads may still be reading pictures.
void Files_SetSearchPaths(std::vector<std::string> folders);
// Makes the caches of file contents outdated, so that pictures, layouts, animated figures and the theme are
// read again at their next use. Call it after a patch has replaced files.
void Files_Patched();
// Tells the owner of a cache of file contents when the cache is out of date. Each cache has its own
// CacheValidity.
class CacheValidity {
  public:
    bool becameOutdated(); // returns true once after files were patched or the search folders have changed
    std::vector<std::string> folders; // the search folders that exist
  private:
    std::vector<std::string> searchPaths;
    int patches = -1;
};

// Returns the path of the first file with this relative name in the search folders, or nothing. A doubled "/"
// counts as one, a leading "/" is ignored. A name with ".." finds nothing: some names contain text that a
// server has sent, which must not lead out of the search folders.
std::optional<std::string> Files_Find(std::string_view name);
// Returns the name without its extension and superfluous "/". Each loader adds its own extension.
std::string Files_PlainName(std::string_view name);
// Returns all files of a folder, which may exist in several search folders: each file name with its paths.
// The first path of a name is the one that Files_Find() returns.
std::map<std::string, std::vector<std::string>> Files_List(std::string_view folder);
// Sets Files.writablePath and makes folders in it. Returns false if files can't be saved there.
bool Files_SetWritablePath(std::string path, const std::vector<std::string>& foldersToMake);

enum class ReadResult { Ok, NoFile, Failed };
struct FileContent {
    ReadResult result = ReadResult::NoFile;
    std::string bytes;
    explicit operator bool() const { return result == ReadResult::Ok; }
};
FileContent Files_Read(std::string_view name);       // finds the file in the search folders and reads it
FileContent Files_ReadPath(const std::string& path); // reads exactly this path, without a search
// Writes a new file beside the old one, then replaces it, so that the file is never half written.
bool Files_Write(const std::string& path, std::string_view bytes);

// A file that is written piece by piece: "ab+" appends, "wb+" starts empty.
class OutputFile {
  public:
    static std::shared_ptr<OutputFile> open(const std::string& path, std::string_view mode);
    ~OutputFile();
    bool write(std::span<const std::uint8_t> bytes);
    bool write(std::string_view text);
    bool flush();
    bool close(); // false if anything has failed since the file was opened

  private:
    OutputFile() = default;
    struct State;
    std::unique_ptr<State> state;
};

// Locks a file for as long as the returned pointer exists. Returns null if somebody else has locked it, in
// this program or another one.
std::shared_ptr<void> Files_Lock(const std::string& path);
void Files_Sync(const std::string& folder); // waits until its files are on the disk and survive a power cut

void setCryptFlag(int flag); // does nothing: resources are not encrypted
