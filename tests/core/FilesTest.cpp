#include "core/Files.h"
#include "TempPath.h"
#include <filesystem>
#include <gtest/gtest.h>

namespace fs = std::filesystem;

class FilesTest : public testing::Test {
  protected:
    void SetUp() override {
        fs::remove_all(root);
        Files_SetWritablePath(root, {"SaveData", "patch/Ini", "game/Ini"});
        Files.searchPaths = {root + "/patch", root + "/game"};
        write("game/Ini/a.csv", "packaged");
        write("game/Ini/b.csv", "b");
        write("secret", "outside");
    }
    void TearDown() override {
        fs::remove_all(root);
        Files = {};
    }
    void write(const std::string& name, std::string_view text) {
        ASSERT_TRUE(Files_Write(root + "/" + name, text));
    }

    std::string root = tempPath();
};

TEST_F(FilesTest, APatchedFileShadowsThePackagedOne) {
    EXPECT_EQ(Files_Read("Ini/a.csv").bytes, "packaged");
    EXPECT_FALSE(Files_Find("New/a.csv"));
    write("patch/Ini/a.csv", "patched");
    fs::create_directories(root + "/patch/New");
    write("patch/New/a.csv", "new");
    Files_Patched();
    EXPECT_EQ(Files_Read("Ini/a.csv").bytes, "patched");
    EXPECT_EQ(Files_Read("New/a.csv").bytes, "new") << "a new folder in the patch is found, too";
    const std::string patched = root + "/patch/Ini/", packaged = root + "/game/Ini/";
    EXPECT_EQ(Files_List("Ini"),
              (std::map<std::string, std::vector<std::string>>{
                  {"a.csv", {patched + "a.csv", packaged + "a.csv"}}, {"b.csv", {packaged + "b.csv"}}}));
}

TEST_F(FilesTest, FindsOnlyWhatLiesInTheSearchFolders) {
    EXPECT_TRUE(Files_Find("/Ini//a.csv"));
    for (std::string name : {"../secret", "Ini/../../secret", "Ini", "", "/"})
        EXPECT_FALSE(Files_Find(name)) << name;
    EXPECT_FALSE(Files_Find(root + "/secret"));
}

TEST_F(FilesTest, DistinguishesAMissingFileFromAFailure) {
    EXPECT_EQ(Files_Read("Ini/none").result, ReadResult::NoFile);
    EXPECT_EQ(Files_ReadPath(root + "/game").result, ReadResult::Failed);
}

TEST_F(FilesTest, AFailedWriteLeavesNothingBehind) {
    EXPECT_FALSE(Files_Write(root + "/game", "text")); // this is a folder
    EXPECT_FALSE(Files_Write(root + "/none/file", "text"));
    EXPECT_TRUE(fs::is_directory(root + "/game"));
    EXPECT_FALSE(fs::exists(root + "/game.new"));
}

TEST_F(FilesTest, OpensToAppendAndToStartEmpty) {
    std::string path = Files.writablePath + "SaveData/log";
    const std::pair<const char*, std::size_t> sizes[] = {{"ab+", 5}, {"ab+", 10}, {"wb+", 5}};
    for (auto [mode, size] : sizes) {
        auto file = OutputFile::open(path, mode);
        ASSERT_TRUE(file);
        EXPECT_TRUE(file->write("line\n") && file->close());
        EXPECT_FALSE(file->write("late"));
        EXPECT_EQ(Files_ReadPath(path).bytes.size(), size) << mode;
    }
    EXPECT_FALSE(OutputFile::open(root + "/none/file", "ab+"));
}
