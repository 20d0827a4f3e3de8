#include "core/Archive.h"
#include "core/Files.h"
#include "Packed.h"
#include "TempPath.h"
#include <filesystem>
#include <gtest/gtest.h>
#include <sys/stat.h>

namespace fs = std::filesystem;

static void pack(const std::string& path, const std::vector<PackedFile>& files,
                 Packing packing = Packing::Gzip) {
    Files_Write(path, packed(files, packing));
}

class ArchiveTest : public testing::Test {
  protected:
    void SetUp() override {
        fs::remove_all(root);
        fs::create_directories(root + "/patch/Ini");
        Files_Write(root + "/patch/Ini/a", "old");
        Files_Write(root + "/patch/kept", "kept");
    }
    void TearDown() override { fs::remove_all(root); }
    // Lists all files below the root with their contents, except the archive.
    std::string tree() {
        std::set<std::string> names;
        for (const auto& entry : fs::recursive_directory_iterator(root))
            if (!entry.is_directory() && entry.path() != file)
                names.insert(entry.path().lexically_relative(root).string() + "=" +
                             Files_ReadPath(entry.path().string()).bytes + " ");
        std::string all;
        for (const std::string& name : names) all += name;
        return all;
    }
    std::string root = tempPath();
    std::string file = root + "/archive";
    const std::string before = "patch/Ini/a=old patch/kept=kept ";
};

TEST_F(ArchiveTest, ReplacesFilesAndKeepsTheOthers) {
    for (const Packing packing : {Packing::Gzip, Packing::Xz, Packing::Zip}) {
        const std::string content = std::to_string(static_cast<int>(packing));
        pack(file, {{"Ini/", "", AE_IFDIR}, {"Ini/a", content}, {"New/体力", "b"}}, packing);
        UnpackResult result = unpackArchive(file, root + "/patch/");
        EXPECT_TRUE(result.ok) << result.error;
        EXPECT_EQ(tree(), "patch/Ini/a=" + content + " patch/New/体力=b patch/kept=kept ");
    }
}

TEST_F(ArchiveTest, ABadEntryRejectsTheWholeArchive) {
    const PackedFile bad[] = {{"../outside", "x"},
                              {"Ini/../../outside", "x"},
                              {"/tmp/outside", "x"},
                              {"link", "", AE_IFLNK},
                              {"hard", "", AE_IFREG, "Ini/a"},
                              {"pipe", "", AE_IFIFO},
                              {"Ini", "a file where a folder stands"},
                              {"kept/x", "and the reverse"}};
    for (const PackedFile& entry : bad) {
        pack(file, {{"Ini/a", "new"}, entry});
        UnpackResult result = unpackArchive(file, root + "/patch");
        EXPECT_FALSE(result.ok) << entry.name;
        EXPECT_NE(result.error, "");
        EXPECT_EQ(tree(), before) << entry.name;
    }
}

TEST_F(ArchiveTest, ABrokenArchiveChangesNothing) {
    for (const Packing packing : {Packing::Gzip, Packing::Xz, Packing::Zip}) {
        std::string text;
        for (int i = 0; i < 9999; ++i) text += std::to_string(i * i);
        pack(file, {{"Ini/a", "new"}, {"b", text}}, packing);
        const std::string whole = Files_ReadPath(file).bytes;
        for (std::size_t size : {std::size_t{0}, std::size_t{10}, whole.size() / 2, whole.size() * 3 / 4}) {
            Files_Write(file, whole.substr(0, size));
            EXPECT_FALSE(unpackArchive(file, root + "/patch").ok) << static_cast<int>(packing) << " " << size;
            EXPECT_TRUE(tree() == before) << static_cast<int>(packing) << " " << size;
        }
    }
    EXPECT_FALSE(unpackArchive(root + "/none", root + "/patch").ok);
}

// The file with the version number is replaced last. So if unpacking fails halfway, the old version number is
// still there. Here unpacking fails because a file can't be moved to a folder on another disk.
TEST_F(ArchiveTest, TheLastFileIsReplacedAfterAllOthers) {
    const fs::path otherDisk = "/dev/shm/" + fs::path(root).filename().string();
    std::error_code none;
    fs::create_directories(otherDisk, none);
    struct stat here {
    }, there{};
    if (stat(root.c_str(), &here) || stat(otherDisk.c_str(), &there) || here.st_dev == there.st_dev)
        GTEST_SKIP() << "there is no second disk";
    // The operating system lists the files in any order, so the right file may be replaced last by chance. So
    // the test demands of each file in turn that it is the last.
    std::vector<PackedFile> files;
    for (const char* name : {"Version", "a", "b", "c", "d", "e", "f", "g"}) files.push_back({name, "new"});
    for (const char* far : {"far", "away", "there"}) {
        fs::create_symlink(otherDisk, root + "/patch/" + far);
        files.push_back({std::string(far) + "/x", "new"});
        pack(file, files);
        files.pop_back();
        for (const PackedFile& last : files) {
            Files_Write(root + "/patch/" + last.name, "old");
            EXPECT_FALSE(unpackArchive(file, root + "/patch", last.name).ok);
            EXPECT_EQ(Files_ReadPath(root + "/patch/" + last.name).bytes, "old");
        }
    }
    fs::remove_all(otherDisk);
}
