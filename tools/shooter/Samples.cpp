#include "Samples.h"
#include <map>

static auto& samples() {
    static std::map<std::string_view, void (*)()> all;
    return all;
}

Sample::Sample(std::string_view screen, void (*give)()) { samples()[screen] = give; }

void giveSample(std::string_view screen) {
    if (const auto found = samples().find(screen); found != samples().end()) found->second();
}
