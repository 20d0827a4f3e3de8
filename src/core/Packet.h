// The typed fields of a message, little-endian. A message is a head (payload length, id, an extra number) and
// a payload; a text is its length in bytes and its UTF-8 bytes. There is no field for fractions.
#pragma once
#include "core/BitSet.h"
#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

constexpr std::size_t Packet_HeadSize = 8;                   // UInt length, UShort id, UShort extra
constexpr std::size_t Packet_PayloadLimit = 8 * 1024 * 1024; // a longer payload means a broken connection

class CLgcOBuff {
  public:
    CLgcOBuff& outputMsgHead(int id, int extra = 0); // starts the message
    CLgcOBuff& outputByte(std::int64_t value);
    CLgcOBuff& outputChar(std::int64_t value);
    CLgcOBuff& outputShort(std::int64_t value);
    CLgcOBuff& outputUShort(std::int64_t value);
    CLgcOBuff& outputInt(std::int64_t value);
    CLgcOBuff& outputUInt(std::int64_t value);
    CLgcOBuff& outputInt64(std::int64_t value);
    CLgcOBuff& outputString(std::string_view text); // cuts a text over 65535 bytes between two characters
    CLgcOBuff& outputBitSet(const CLgcBitSet& flags);
    CLgcOBuff& outputMD5(std::int64_t time, std::int64_t partnerId,
                         std::string_view userId); // the digest for the login
    CLgcOBuff& outputRaw(std::span<const std::uint8_t> bytes);

    std::vector<std::uint8_t> message() const; // head with the right length, and payload
    std::span<const std::uint8_t> payload() const;
    int id() const { return bytes[4] | bytes[5] << 8; }
    static void setDigestKey(std::string key); // shared with the server
    static std::string digest(std::int64_t time, std::int64_t partnerId, std::string_view userId);

  private:
    std::vector<std::uint8_t> bytes = std::vector<std::uint8_t>(Packet_HeadSize);
};

// Reads a payload. Past its end every field is 0 or empty and the reader stays failed: a handler reads its
// whole message, tests `failed` once, and only then stores anything.
class CLgcIBuff {
  public:
    CLgcIBuff() = default;
    explicit CLgcIBuff(std::span<const std::uint8_t> payload) : all(payload) {}
    int inputByte();
    int inputChar();
    int inputShort();
    int inputUShort();
    int inputInt();
    std::int64_t inputUInt();
    std::int64_t inputInt64();
    std::string inputString(); // invalid bytes replaced
    CLgcBitSet inputLgcBitSet();
    // Checks a count that was just read, before the caller loops over it. If it is negative, or if `count`
    // entries of at least `bytesPerEntry` bytes don't fit into the rest of the message, marks the reader as
    // failed and returns 0.
    int checkCount(std::int64_t count, std::size_t bytesPerEntry);

    bool failed() const { return broken; }
    void fail() { broken = true; }
    std::size_t bytesLeft() const { return all.size() - place; }
    std::span<const std::uint8_t> rest() const { return all.subspan(place); }
    std::span<const std::uint8_t> payload() const { return all; } // all of it, even what was read already

  private:
    std::span<const std::uint8_t> takeBytes(std::size_t count);
    std::uint64_t take(std::size_t count);
    std::span<const std::uint8_t> all;
    std::size_t place = 0;
    bool broken = false;
};
