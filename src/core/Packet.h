// Writes and reads the fields of network messages, little-endian. A message is a head (payload length, id, an
// extra number) and a payload. A text field is its length in bytes, then its UTF-8 bytes. There is no field
// type for fractions.
#pragma once
#include "core/BitSet.h"
#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

constexpr std::size_t Packet_HeadSize = 8;                   // bytes: length (4), id (2), extra number (2)
constexpr std::size_t Packet_PayloadLimit = 8 * 1024 * 1024; // bytes; a longer message ends the connection

class CLgcOBuff {
  public:
    CLgcOBuff& outputMsgHead(int id, int extra = 0); // starts a new message; call it before the others
    CLgcOBuff& outputByte(std::int64_t value);
    CLgcOBuff& outputChar(std::int64_t value);
    CLgcOBuff& outputShort(std::int64_t value);
    CLgcOBuff& outputUShort(std::int64_t value);
    CLgcOBuff& outputInt(std::int64_t value);
    CLgcOBuff& outputUInt(std::int64_t value);
    CLgcOBuff& outputInt64(std::int64_t value);
    // Truncates a text of more than 65535 bytes, without splitting a character.
    CLgcOBuff& outputString(std::string_view text);
    CLgcOBuff& outputBitSet(const CLgcBitSet& flags);
    // Writes the digest by which the server checks a login.
    CLgcOBuff& outputMD5(std::int64_t time, std::int64_t partnerId, std::string_view userId);
    CLgcOBuff& outputRaw(std::span<const std::uint8_t> bytes);

    std::vector<std::uint8_t> message() const; // the head with the payload's length, then the payload
    std::span<const std::uint8_t> payload() const;
    int id() const { return bytes[4] | bytes[5] << 8; }
    static void setDigestKey(std::string key); // sets the secret that client and server share
    static std::string digest(std::int64_t time, std::int64_t partnerId, std::string_view userId);

  private:
    std::vector<std::uint8_t> bytes = std::vector<std::uint8_t>(Packet_HeadSize);
};

// Reads the fields of a payload. Reading beyond its end returns 0 or empty values, and failed() stays true
// from then on. So a message handler reads the whole message, checks failed() once, and only then stores the
// values.
class CLgcIBuff {
  public:
    CLgcIBuff() = default;
    explicit CLgcIBuff(std::span<const std::uint8_t> payload) : whole(payload) {}
    int inputByte();
    int inputChar();
    int inputShort();
    int inputUShort();
    int inputInt();
    std::int64_t inputUInt();
    std::int64_t inputInt64();
    std::string inputString(); // invalid UTF-8 is replaced
    CLgcBitSet inputLgcBitSet();
    // Checks the number of entries that a message announces; call it before a loop over them. Returns `count`
    // if the rest of the message is long enough for so many entries of at least `bytesPerEntry` bytes. If it
    // isn't, or if `count` is negative, marks the reader as failed and returns 0.
    int checkCount(std::int64_t count, std::size_t bytesPerEntry);

    bool failed() const { return hasFailed; }
    void fail() { hasFailed = true; }
    std::size_t bytesLeft() const { return whole.size() - position; }
    std::span<const std::uint8_t> rest() const { return whole.subspan(position); }
    // The whole payload, including the part that was read already.
    std::span<const std::uint8_t> payload() const { return whole; }

  private:
    std::span<const std::uint8_t> takeBytes(std::size_t count);
    std::uint64_t take(std::size_t count);
    std::span<const std::uint8_t> whole;
    std::size_t position = 0;
    bool hasFailed = false;
};
