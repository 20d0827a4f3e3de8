// Fuzz tests: call everything that reads external data with broken input, under the sanitizers. To add a
// target, write a function and add it to the table in Targets.cpp. The function calls require() for each
// condition that must always hold.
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
    std::vector<Bytes> seeds; // valid inputs; the fuzzer changes them into broken ones
    unsigned cost = 1;        // divides the number of inputs, for slow targets
};
const std::vector<FuzzTarget>& fuzzTargets();
