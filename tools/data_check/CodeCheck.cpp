// Checks names of screens, features, columns and settings in the code: without this check, a call with a misspelt name
// or a screen that isn't registered would silently do nothing.
#include "Check.h"
#include "game/Scp/Scp.h"
#include <algorithm>
#include <filesystem>
#include <fstream>
#ifndef __clang__
#pragma GCC diagnostic ignored "-Wmaybe-uninitialized" // within the library, with the sanitizers on
#endif
#include <regex>

namespace fs = std::filesystem;

static std::string readAll(const fs::path& file) {
    std::ifstream in(file);
    return {std::istreambuf_iterator<char>(in), {}};
}

static int lineOf(const std::string& text, std::ptrdiff_t place) {
    return 1 + static_cast<int>(std::count(text.begin(), text.begin() + place, '\n'));
}

// Searches the code below the folder for a pattern, and calls report(name, file, line) for each match. `name`
// is the text that the first group of the pattern has matched.
template <class Report>
static void eachIn(const Check& check, const char* folder, const std::regex& pattern, const Report& report) {
    const fs::path root = fs::path(check.project()) / folder;
    if (!fs::exists(root)) return;
    for (const auto& entry : fs::recursive_directory_iterator(root)) {
        if (entry.path().extension() != ".cpp" && entry.path().extension() != ".h") continue;
        const std::string text = readAll(entry.path());
        const std::string file = entry.path().lexically_relative(check.project()).generic_string();
        for (std::sregex_iterator it(text.begin(), text.end(), pattern), end; it != end; ++it)
            report((*it)[1].str(), file, lineOf(text, it->position()));
    }
}

// Reports texts for the player that use another name for a thing than the rest of the game. `names` lists
// such names, each with the right one.
static void checkNames(Check& check) {
    static constexpr std::pair<const char*, const char*> names[] = {
        {"挑战之门", "传送门"},  {"守护商店", "灯塔商店"}, {"共享经验", "卡牌经验"},
        {"战斗力", "战力"},      {"升阶", "进阶"},         {"迟缓", "减速"},
        {"请离", "请出"},        {"升级技能", "提升技能"}, {"蓝匣子", "蓝色的宝箱"},
        {"紫匣子", "紫色的宝箱"}};
    const fs::path resources = fs::path(check.project()) / "Resources";
    for (const char* part : {"Interface", "Script/Scp"}) {
        if (!fs::exists(resources / part)) continue;
        for (const auto& entry : fs::recursive_directory_iterator(resources / part)) {
            if (!entry.is_regular_file()) continue;
            const std::string text = readAll(entry.path());
            for (const auto& [other, name] : names)
                if (const std::size_t place = text.find(other); place != std::string::npos)
                    check.error(entry.path().lexically_relative(check.project()).generic_string(),
                                lineOf(text, static_cast<std::ptrdiff_t>(place)), 0,
                                std::string(other) + " is called " + name);
        }
    }
}

// Reports columns and settings that no table has. Reading them would give 0, an empty text or the fallback.
static void checkColumnsAndSettings(Check& check) {
    struct Reader {
        const char* function;
        bool (Value::*canRead)() const;
    };
    static constexpr Reader readers[] = {
        {"getInt", &Value::isInt}, {"getText", &Value::isText}, {"getList", &Value::isList}};
    for (const Reader& reader : readers)
        eachIn(check, "src", std::regex(reader.function + std::string(R"re(\("(\w+)"\))re")),
               [&](const std::string& column, const std::string& file, int line) {
                   for (int table = 1; table <= GlobalCfgCount; table++) {
                       const auto& rows = GetCfg(table)->rows();
                       if (!rows.empty() && (rows[0].value(column).*reader.canRead)()) return;
                   }
                   check.error(file, line, 0, "no table has a column " + column + " for " + reader.function);
               });
    eachIn(check, "src", std::regex(R"re(\bGetConfig\("(\w+)",)re"),
           [&](const std::string& setting, const std::string& file, int line) {
               if (!GetEntry(cfg_config, setting))
                   check.error(file, line, 0, "there is no setting " + setting + " in cfg_config");
           });
}

void checkCode(Check& check) {
    checkNames(check);
    static const std::regex call(
        R"re(\b(?:(?:UIManager|MoneyShare|NewbieGuide)_\w+|Home_RefreshTip)\(\s*"(\w+)")re");
    eachIn(check, "src", call, [&](const std::string& name, const std::string& file, int line) {
        if (!GetEntry(cfg_interface, name))
            check.error(file, line, 0, "there is no screen " + name + " in cfg_interface");
    });

    struct Register {
        const char *folder, *list, *entry, *record, *consequence;
    };
    static constexpr Register registers[] = {
        {"src", "client/ScreenList.cpp", "screen(", R"(\bextern const ScreenCode Screen_(\w+)\s*[{=])",
         "it never opens"},
        {"src/server", "FeatureList.cpp", "feature(", R"(\bextern const ServerFeature Server_(\w+)\s*[{=])",
         "nothing calls it"}};
    for (const Register& source : registers) {
        const std::string list = readAll(fs::path(check.project()) / source.folder / source.list);
        eachIn(check, source.folder, std::regex(source.record),
               [&](const std::string& name, const std::string& file, int line) {
                   if (list.find(source.entry + name + ")") == std::string::npos)
                       check.error(file, line, 0,
                                   std::string(source.list) + " does not name " + name + ": " +
                                       source.consequence);
               });
    }
    checkColumnsAndSettings(check);
}
