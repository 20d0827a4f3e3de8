// What the client's code says about its screens: a call with a misspelt name, or a screen that nobody registered, would
// do nothing and say nothing.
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

void checkCode(Check& check) {
    const fs::path root = fs::path(check.project()) / "src/client";
    if (!fs::exists(root)) return;
    const std::string list = readAll(root / "Common/ScreenList.cpp");
    static const std::regex call(
        R"re(\b(?:(?:UIManager|MoneyShare|NewbieGuide)_\w+|notBuilt|isBuilt|Home_RefreshTip)\(\s*"(\w+)")re");
    static const std::regex record(R"(\bextern const ScreenCode Screen_(\w+)\s*[{=])");
    for (const auto& entry : fs::recursive_directory_iterator(root)) {
        if (entry.path().extension() != ".cpp" && entry.path().extension() != ".h") continue;
        const std::string text = readAll(entry.path());
        const std::string file = entry.path().lexically_relative(check.project()).generic_string();
        const auto each = [&](const std::regex& pattern, const auto& look) {
            for (std::sregex_iterator it(text.begin(), text.end(), pattern), end; it != end; ++it)
                look((*it)[1].str(), lineOf(text, it->position()));
        };
        each(call, [&](const std::string& name, int line) {
            if (!GetEntry(cfg_interface, name))
                check.error(file, line, 0, "there is no screen " + name + " in cfg_interface");
        });
        each(record, [&](const std::string& name, int line) {
            if (list.find("screen(" + name + ")") == std::string::npos)
                check.error(file, line, 0, "ScreenList.cpp does not name " + name + ": it never opens");
        });
    }
}
