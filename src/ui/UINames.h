// How a screen is named in a call: by its row in cfg_interface. The data check knows all names and finds every call in
// the code with another one.
#pragma once
#include <string>
#include <string_view>
#include <vector>

std::vector<std::string> UINames(); // all that the screen manager shows, once the tables are loaded

struct ScreenName {
    ScreenName(const char* name) : text(name) {}
    ScreenName(const std::string& name) : text(name) {}
    std::string_view text;
};
