// The type for names of screens, and the list of all names. A screen has the name of its row in
// cfg_interface; the data check (tools/check data) finds unknown names in the code.
#pragma once
#include <string>
#include <string_view>
#include <vector>

// Returns the names of all screens in the table cfg_interface, except the logo at startup. The table must be
// loaded.
std::vector<std::string> UINames();

struct ScreenName {
    ScreenName(const char* name) : text(name) {}
    ScreenName(const std::string& name) : text(name) {}
    std::string_view text;
};
