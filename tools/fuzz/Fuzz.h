// Whatever reads bytes from outside is fed broken ones here, under the sanitizers. To add a target, write one
// function and enter it in the table of Targets.cpp. A target requires what has to hold.
#pragma once
#include <cstdint>
#include <cstdlib>
#include <span>
#include <string>
#include <string_view>
#include <vector>

using Bytes = std::vector<std::uint8_t>;
using Input = std::span<const std::uint8_t>;

inline void require(bool right) {
    if (!right) std::abort();
}
inline std::string_view textOf(Input input) {
    return {reinterpret_cast<const char*>(input.data()), input.size()};
}
inline Bytes bytesOf(std::string_view text) { return {text.begin(), text.end()}; }

struct FuzzTarget {
    std::string name;
    void (*run)(Input input);
    std::vector<Bytes> seeds; // good inputs, which are then broken
    unsigned cost = 1;        // a slow one gets only this part of the inputs
};
const std::vector<FuzzTarget>& fuzzTargets();
