// A screen's name is that of its row in cfg_interface. The data check (tools/check data) finds unknown names
// in the code.
#pragma once
#include <string>
#include <string_view>
#include <vector>

std::vector<std::string> UINames(); // all screens but those of the start scene; cfg_interface must be loaded

struct ScreenName {
    ScreenName(const char* name) : text(name) {}
    ScreenName(const std::string& name) : text(name) {}
    std::string_view text;
};
