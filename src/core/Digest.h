// MD5 digests, and the encoding of attribute values in memory, where a cheater would search for the
// numbers on the screen.
#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

std::string md5Text(std::string_view bytes); // lower-case hex
std::optional<std::string> md5File(const std::string& path);
bool sameDigest(std::string_view a, std::string_view b); // ignores upper and lower case

// Encodes and decodes: applying it twice gives the value again. The key has 32 bits.
constexpr std::int64_t encodeInt64Value(std::int64_t value, std::int64_t key) {
    const std::uint64_t half = static_cast<std::uint64_t>(key) & 0xFFFFFFFFu;
    return static_cast<std::int64_t>(static_cast<std::uint64_t>(value) ^ (half << 32 | (half ^ 0x5A5A5A5Au)));
}
constexpr std::int64_t decodeInt64Value(std::int64_t value, std::int64_t key) {
    return encodeInt64Value(value, key);
}
