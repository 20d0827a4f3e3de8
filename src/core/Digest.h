// MD5 digests, and an encoding that hides attribute values such as hp: a cheater who searches the program's
// memory for a number that he sees on the screen doesn't find it.
#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

std::string md5Text(std::string_view bytes);                 // the digest as lower-case hex digits
std::optional<std::string> md5File(const std::string& path); // nothing if the file can't be read
bool sameDigest(std::string_view a, std::string_view b);     // ignores upper and lower case

// Encodes a value, or decodes an encoded one: calling it twice with the same key gives the original value.
// Only the lower 32 bits of the key are used.
constexpr std::int64_t encodeInt64Value(std::int64_t value, std::int64_t key) {
    const std::uint64_t half = static_cast<std::uint64_t>(key) & 0xFFFFFFFFu;
    return static_cast<std::int64_t>(static_cast<std::uint64_t>(value) ^ (half << 32 | (half ^ 0x5A5A5A5Au)));
}
constexpr std::int64_t decodeInt64Value(std::int64_t value, std::int64_t key) {
    return encodeInt64Value(value, key);
}
