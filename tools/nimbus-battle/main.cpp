// nimbus-battle FILE [--trace] [--tables DIR]
// Repeats the battle whose record is in FILE, without graphics, and prints the result as one JSON object.
// --trace: first prints each random number and each change of hp.
// --tables: the folder with the design tables; default: those of the project.
// Exit code 2: FILE contains no battle that can be repeated.
#include "core/Files.h"
#include "core/Json.h"
#include "core/Log.h"
#include "game/Battle/BattleLogic.h"
#include "game/Battle/HeroController.h"
#include "game/Scp/Scp.h"
#include <cstdio>
#include <fmt/format.h>

namespace {
struct Options {
    std::string file, tables = NIMBUS_SOURCE_DIR "/Resources/Script/Scp";
    bool trace = false;
};

std::optional<Options> read(int count, char** words) {
    Options options;
    for (int i = 1; i < count; ++i) {
        const std::string word = words[i];
        if (word == "--trace")
            options.trace = true;
        else if (word == "--tables" && i + 1 < count)
            options.tables = words[++i];
        else if (options.file.empty() && !word.starts_with("--"))
            options.file = word;
        else
            return std::nullopt;
    }
    return options.file.empty() ? std::nullopt : std::optional(options);
}

struct Trace : BattleViewHooks {
    bool print = false;
    int draws = 0;
    void onRandomNumber(std::int64_t a, std::int64_t b, std::int64_t value) override {
        ++draws;
        if (print) fmt::print("draw {} {} {} {}\n", BattleLogic->bout, a, b, value);
    }
    void onHpChanged(int slot, int change, int hp) override {
        if (print && BattleLogic->bout > 0)
            fmt::print("hp {} {} {} {}\n", BattleLogic->bout, slot, change, hp);
    }
};

// Reads the record of a battle. Returns why this battle can't be repeated, or an empty text if it can.
std::string load(const std::string& path, BattleVideo& video) {
    const FileContent file = Files_ReadPath(path);
    if (!file) return "cannot be read";
    std::string error;
    const auto json = parseJson(file.bytes, &error);
    if (!json || !video.FromJson(*json, &error)) return error;
    if (video.GetMode() == BattleVideo_Mode::RandomNum || video.GetMode() == BattleVideo_Mode::Report)
        return fmt::format("a record with mode {} can't be repeated from a file", video.GetMode());
    return {};
}

Json report(const BattleResult& result, int draws) {
    const auto orNull = [](std::optional<int> number) { return number ? Json(*number) : Json(); };
    Json json = {{"ret", orNull(result.ret)},
                 {"rate", orNull(result.rate)},
                 {"ticks", BattleLogic->bout},
                 {"draws", draws},
                 {"cards", Json::array()}};
    for (const auto& [slot, card] : HeroController->heroInfos)
        json["cards"].push_back({{"slot", slot},
                                 {"hp", card->getCurHp()},
                                 {"anger", card->getAnger()},
                                 {"alive", HeroController_Get(slot) != nullptr}});
    return json;
}
} // namespace

int main(int count, char** words) {
    const auto options = read(count, words);
    if (!options) {
        fmt::print(stderr, "usage: nimbus-battle FILE [--trace] [--tables DIR]\n");
        return 2;
    }
    Global_IsServer = true;
    Log.toConsole = false;
    Files.searchPaths = {options->tables};
    const auto problems = initcfg("");
    const auto video = std::make_shared<BattleVideo>();
    if (const std::string why = load(options->file, *video); !why.empty()) {
        fmt::print(stderr, "nimbus-battle: {}: {}\n", options->file, why);
        return 2;
    }
    for (const CfgProblem& problem : problems)
        fmt::print(stderr, "{}/{}: {}{}\n", options->tables, problem.file,
                   problem.line > 0 ? fmt::format("line {}: ", problem.line) : "", problem.text);

    Trace trace;
    trace.print = options->trace;
    BattleLogic_SetViewHooks(&trace);
    BattleLogic_SetVideo(video);
    const BattleResult result = *BattleLogic_Start();
    fmt::print("{}\n", writeJson(report(result, trace.draws)));
}
