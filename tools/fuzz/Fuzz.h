// Whatever reads bytes from outside is fed broken ones here, under the sanitizers. To add a target, write one
// function and enter it in the table of Targets.cpp. A target that finds a wrong result calls std::abort.
#pragma once
#include <cstdint>
#include <span>
#include <string>
#include <vector>

using Bytes = std::vector<std::uint8_t>;

struct FuzzTarget {
    std::string name;
    void (*run)(std::span<const std::uint8_t> input);
    std::vector<Bytes> seeds; // good inputs, which are then broken
    unsigned cost = 1;        // a slow one gets only this part of the inputs
};
const std::vector<FuzzTarget>& fuzzTargets();
