// Finds files in an ordered list of folders: the first that has the name wins, so a patched file shadows a
// packaged one. Pictures, layouts, fonts, sounds and tables are all found this way.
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
    int patches = 0;
};
extern FilesState Files;

// After files were patched: pictures, layouts, figures and the theme are read anew when next asked for.
void Files_Patched();
// Kept by whoever remembers what files said.
class FilesSeen {
  public:
    bool outdated(); // answers true once after the files, or the folders that hold them, have changed
    std::vector<std::string> folders; // of the search list, those that are there
  private:
    std::vector<std::string> searchPaths;
    int patches = -1;
};

// The path of the first file under that relative name, or nothing. A doubled separator counts as one, a
// leading one is ignored; a name with ".." finds nothing, since some names are built from what a server sent.
std::optional<std::string> Files_Find(std::string_view name);
// Without its extension and without separators too many: each loader adds its own extension.
std::string Files_PlainName(std::string_view name);
// What lies in a folder of all search folders: the paths under each name, the first that is found in front.
std::map<std::string, std::vector<std::string>> Files_List(std::string_view folder);
void Files_SetWritablePath(std::string path, const std::vector<std::string>& foldersToMake);

enum class ReadResult { Ok, NoFile, Failed };
struct FileContent {
    ReadResult result = ReadResult::NoFile;
    std::string bytes;
    explicit operator bool() const { return result == ReadResult::Ok; }
};
FileContent Files_Read(std::string_view name);       // through the search list
FileContent Files_ReadPath(const std::string& path); // one path as it stands
bool Files_Write(const std::string& path,
                 std::string_view bytes); // beside it, then renamed: whole or not at all

// A file that is written piece by piece: "ab+" appends, "wb+" starts empty.
class OutputFile {
  public:
    static std::shared_ptr<OutputFile> open(const std::string& path, std::string_view mode);
    ~OutputFile();
    bool write(std::span<const std::uint8_t> bytes);
    bool write(std::string_view text);
    bool flush();
    bool close(); // false when anything since the opening failed

  private:
    OutputFile() = default;
    struct State;
    std::unique_ptr<State> state;
};

// Held by whoever has the pointer, in this program or another; null while somebody else holds it.
std::shared_ptr<void> Files_Lock(const std::string& path);
void Files_Sync(const std::string& folder); // what was written there survives a power cut

void setCryptFlag(int flag); // resources are plain: takes 0 and does nothing
