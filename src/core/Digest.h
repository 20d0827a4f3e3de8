// Digests, and the mapping that keeps attribute values from lying in memory as they are shown.
#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

std::string md5Text(std::string_view bytes); // lower-case hex
std::optional<std::string> md5File(const std::string& path);
bool sameDigest(std::string_view a, std::string_view b); // without regard to case

// One and the same mapping, its own inverse, for any key of 32 bits.
constexpr std::int64_t encodeInt64Value(std::int64_t value, std::int64_t key) {
    const std::uint64_t half = static_cast<std::uint64_t>(key) & 0xFFFFFFFFu;
    return static_cast<std::int64_t>(static_cast<std::uint64_t>(value) ^ (half << 32 | (half ^ 0x5A5A5A5Au)));
}
constexpr std::int64_t decodeInt64Value(std::int64_t value, std::int64_t key) {
    return encodeInt64Value(value, key);
}
