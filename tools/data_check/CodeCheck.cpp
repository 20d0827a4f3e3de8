// What the code says about screens and features: a call with a misspelt name, or what nobody registered, would do nothing
// and say nothing.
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

// Calls look(name, file, line) for what the pattern finds in the code below the folder.
template <class Look>
static void eachIn(const Check& check, const char* folder, const std::regex& pattern, const Look& look) {
    const fs::path root = fs::path(check.project()) / folder;
    if (!fs::exists(root)) return;
    for (const auto& entry : fs::recursive_directory_iterator(root)) {
        if (entry.path().extension() != ".cpp" && entry.path().extension() != ".h") continue;
        const std::string text = readAll(entry.path());
        const std::string file = entry.path().lexically_relative(check.project()).generic_string();
        for (std::sregex_iterator it(text.begin(), text.end(), pattern), end; it != end; ++it)
            look((*it)[1].str(), file, lineOf(text, it->position()));
    }
}

void checkCode(Check& check) {
    static const std::regex call(
        R"re(\b(?:(?:UIManager|MoneyShare|NewbieGuide)_\w+|Home_RefreshTip)\(\s*"(\w+)")re");
    eachIn(check, "src", call, [&](const std::string& name, const std::string& file, int line) {
        if (!GetEntry(cfg_interface, name))
            check.error(file, line, 0, "there is no screen " + name + " in cfg_interface");
    });

    struct Register {
        const char *folder, *list, *entry, *record, *otherwise;
    };
    static constexpr Register registers[] = {
        {"src", "client/ScreenList.cpp", "screen(", R"(\bextern const ScreenCode Screen_(\w+)\s*[{=])",
         "it never opens"},
        {"src/server", "FeatureList.cpp", "feature(", R"(\bextern const ServerFeature Server_(\w+)\s*[{=])",
         "nothing calls it"}};
    for (const Register& it : registers) {
        const std::string list = readAll(fs::path(check.project()) / it.folder / it.list);
        eachIn(check, it.folder, std::regex(it.record),
               [&](const std::string& name, const std::string& file, int line) {
                   if (list.find(it.entry + name + ")") == std::string::npos)
                       check.error(file, line, 0,
                                   std::string(it.list) + " does not name " + name + ": " + it.otherwise);
               });
    }
}
