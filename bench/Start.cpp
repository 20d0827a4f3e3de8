// Measures how long a player waits for a newly started client: first until the first picture, then until the
// framework and all tables are loaded and the login screen is drawn. Run it twice, because the first run
// reads the files from the disk.
// The next line tells CMake what to link:
// uses: client
#include "client/Nimbus.h"
#include "client/Session/Settings.h"
#include "core/Log.h"
#include "engine/App.h"
#include "engine/Harness.h"
#include "ui/StartScene.h"
#include "ui/UIManager.h"
#include <benchmark/benchmark.h>
#include <chrono>
#include <filesystem>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

extern char** environ;

// Runs the client in the process that startClient() starts. Writes a character to the standard output after
// it has drawn the first picture, and another after the login screen.
static int play() {
    Log.toConsole = false;
    Harness::findProjectFiles();
    Settings.writablePath = std::filesystem::temp_directory_path() / "nimbus-bench";
    std::string why;
    const auto app = App::open({.sound = false}, why);
    if (!app) return 1;
    const auto draw = [&] {
        Director::get().step(Harness::Frame);
        app->drawFrame();
        return write(STDOUT_FILENO, "!", 1) == 1;
    };
    Nimbus_Start();
    bool written = draw();
    NimbusInit();
    StartScene_End();
    UIManager_Show("Login");
    written &= draw();
    std::_Exit(written ? 0 : 1);
}

// Runs play() in a new process, which writes a character after each picture. Returns the seconds until the
// first picture, and until that of the login screen.
static std::pair<double, double> startClient() {
    int pipes[2];
    if (pipe(pipes) != 0) return {};
    posix_spawn_file_actions_t actions;
    posix_spawn_file_actions_init(&actions);
    posix_spawn_file_actions_adddup2(&actions, pipes[1], STDOUT_FILENO);
    posix_spawn_file_actions_addclose(&actions, pipes[0]);
    char program[] = "/proc/self/exe", role[] = "--play";
    char* const words[] = {program, role, nullptr};
    const auto start = std::chrono::steady_clock::now();
    const auto secondsToCharacter = [&] {
        char letter = 0;
        const bool came = read(pipes[0], &letter, 1) == 1;
        return came ? std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count() : 0;
    };
    pid_t child = 0;
    const bool started = posix_spawn(&child, program, &actions, nullptr, words, environ) == 0;
    close(pipes[1]);
    const double first = secondsToCharacter(), second = secondsToCharacter();
    close(pipes[0]);
    if (started) waitpid(child, nullptr, 0);
    posix_spawn_file_actions_destroy(&actions);
    return {first, second};
}

static void FirstPicture(benchmark::State& state) {
    for (auto _ : state) {
        const auto [first, second] = startClient();
        if (first <= 0) return state.SkipWithError("the client does not start");
        state.SetIterationTime(first);
    }
}
BENCHMARK(FirstPicture)->UseManualTime()->Unit(benchmark::kMillisecond)->Iterations(10);

static void FrameworkAndTables(benchmark::State& state) {
    for (auto _ : state) {
        const auto [first, second] = startClient();
        if (second <= 0) return state.SkipWithError("the client does not start");
        state.SetIterationTime(second - first);
    }
}
BENCHMARK(FrameworkAndTables)->UseManualTime()->Unit(benchmark::kMillisecond)->Iterations(10);

int main(int count, char** words) {
    if (count > 1 && std::string_view(words[1]) == "--play") return play();
    setenv("SDL_VIDEODRIVER", "offscreen", 0);
    benchmark::Initialize(&count, words);
    benchmark::RunSpecifiedBenchmarks();
}
