// Tests accidents with downloaded patches: the game is killed while it installs them, one of their files is
// damaged, or two games install them at the same time. The next start must always reach the login screen,
// with all files of the newest version. Each game is a process of its own, with its own server. To repeat the
// tests with other random accidents:
// --gtest_filter='AccidentsTest.*' --gtest_repeat=10
#include "client/Nimbus.h"
#include "client/Session/Settings.h"
#include "client/Session/Update.h"
#include "core/Log.h"
#include "engine/Harness.h"
#include "Packed.h"
#include "server/GameServer.h"
#include "TempPath.h"
#include "ui/UIManager.h"
#include <chrono>
#include <csignal>
#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>
#include <random>
#include <sys/wait.h>
#include <thread>

namespace fs = std::filesystem;
using Clock = std::chrono::steady_clock;

namespace {
constexpr int newest = 3, files = 60;

std::string nameOf(int file) { return "Script/part" + std::to_string(file); }

Patch patchFrom(int version) {
    const std::string next = std::to_string(version + 1);
    std::vector<PackedFile> content = {{"ResourcesEncode/Script/VersionConfig.txt", next}};
    for (int file = 0; file < files; ++file)
        content.push_back({"ResourcesEncode/" + nameOf(file), next + std::string(5000, 'x')});
    return {version, version + 1, "patch", packed(content)};
}

bool isWhole() {
    for (int file = 0; file < files; ++file)
        if (!Files_Read(nameOf(file)).bytes.starts_with(std::to_string(newest) + "x")) return false;
    return Nimbus.gameVersion == newest;
}

// What a start of the game led to: the login screen with all files of the newest version, the login screen
// with a file that is missing, damaged or older, or no login screen.
enum End { Whole, Mixed, Stuck };
// Starts the game, and accepts every patch until the login screen is open.
End start(const std::string& folder) {
    GameServer server;
    server.update.patches = {patchFrom(1), patchFrom(2)};
    Settings = {};
    Settings.writablePath = folder;
    Settings.UpdateServer.Port = server.updatePort;
    Harness game;
    Harness::findProjectFiles();
    Log.toConsole = false;
    Nimbus_Start();
    const auto end = Clock::now() + std::chrono::seconds(60);
    while (!UIManager_IsLoaded("Login")) {
        if (Clock::now() > end || Director::get().ended()) return Stuck;
        game.step();
        game.tap("button_ok");
        // Leaves processor time for another process of the game, which may be patching the same files.
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    return isWhole() ? Whole : Mixed;
}

struct AccidentsTest : testing::Test {
    const unsigned seed = std::random_device()();
    std::mt19937 random{seed};
    // Prints the seed if a test fails.
    const testing::ScopedTrace seedTrace{__FILE__, __LINE__, "seed " + std::to_string(seed)};
    const std::string folder = tempPath();
    AccidentsTest() { fs::remove_all(folder); }
    ~AccidentsTest() override { fs::remove_all(folder); }

    pid_t startProcess() const {
        const pid_t process = fork();
        if (process == 0) std::_Exit(start(folder));
        return process;
    }
    static int waitForEnd(pid_t process) {
        int status = 0;
        waitpid(process, &status, 0);
        return WIFEXITED(status) ? WEXITSTATUS(status) : -1;
    }
    std::size_t randomBelow(std::size_t end) { return random() % end; }
};
} // namespace

TEST_F(AccidentsTest, AGameIsKilledWhileItPatches) {
    const auto before = Clock::now();
    ASSERT_EQ(waitForEnd(startProcess()), Whole);
    const auto duration = std::chrono::duration_cast<std::chrono::microseconds>(Clock::now() - before);
    for (int round = 0; round < 5; ++round) {
        fs::remove_all(folder);
        const pid_t game = startProcess();
        const auto delay = duration * randomBelow(1000) / 1000;
        std::this_thread::sleep_for(delay);
        kill(game, SIGKILL);
        waitForEnd(game);
        EXPECT_EQ(waitForEnd(startProcess()), Whole) << "killed after " << delay.count() << " us";
    }
}

TEST_F(AccidentsTest, AnyFileOfThePatchesIsDamaged) {
    ASSERT_EQ(waitForEnd(startProcess()), Whole);
    for (int round = 0; round < 5; ++round) {
        std::vector<fs::path> all;
        for (const auto& entry : fs::recursive_directory_iterator(folder + "/Nimbus"))
            if (entry.is_regular_file()) all.push_back(entry.path());
        std::sort(all.begin(), all.end());
        const fs::path& file = all[randomBelow(all.size())];
        const std::size_t way = randomBelow(3), place = randomBelow(fs::file_size(file));
        if (way == 0) fs::remove(file);
        if (way == 1) fs::resize_file(file, place);
        if (way == 2) std::fstream(file).seekp(static_cast<std::streamoff>(place)).put('\0');
        EXPECT_EQ(waitForEnd(startProcess()), Whole) << file << " way " << way << " at " << place;
    }
}

TEST_F(AccidentsTest, TwoGamesPatchAtOnce) {
    for (int round = 0; round < 2; ++round) {
        fs::remove_all(folder);
        const pid_t one = startProcess(), other = startProcess();
        EXPECT_EQ(waitForEnd(one), Whole);
        EXPECT_EQ(waitForEnd(other), Whole);
        EXPECT_EQ(waitForEnd(startProcess()), Whole) << "the next start after both games";
    }
}
