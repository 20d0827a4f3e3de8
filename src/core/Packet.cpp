#include "core/Packet.h"
#include "core/Digest.h"
#include "core/Log.h"
#include "core/Text.h"
#include <algorithm>
#include <fmt/format.h>

static std::string digestKey;

static void append(std::vector<std::uint8_t>& bytes, std::int64_t value, int size) {
    for (int i = 0; i < size; ++i) bytes.push_back(static_cast<std::uint8_t>(value >> 8 * i));
}

CLgcOBuff& CLgcOBuff::outputMsgHead(int id, int extra) {
    bytes.clear();
    append(bytes, 0, 4);
    append(bytes, id, 2);
    append(bytes, extra, 2);
    return *this;
}

CLgcOBuff& CLgcOBuff::outputByte(std::int64_t value) { return append(bytes, value, 1), *this; }
CLgcOBuff& CLgcOBuff::outputChar(std::int64_t value) { return append(bytes, value, 1), *this; }
CLgcOBuff& CLgcOBuff::outputShort(std::int64_t value) { return append(bytes, value, 2), *this; }
CLgcOBuff& CLgcOBuff::outputUShort(std::int64_t value) { return append(bytes, value, 2), *this; }
CLgcOBuff& CLgcOBuff::outputInt(std::int64_t value) { return append(bytes, value, 4), *this; }
CLgcOBuff& CLgcOBuff::outputUInt(std::int64_t value) { return append(bytes, value, 4), *this; }
CLgcOBuff& CLgcOBuff::outputInt64(std::int64_t value) { return append(bytes, value, 8), *this; }

CLgcOBuff& CLgcOBuff::outputString(std::string_view text) {
    const std::string whole = cutText(text, 0xFFFF);
    if (whole.size() < text.size())
        Log_PrintError(fmt::format("a text of {} bytes is cut: a message's text holds 65535", text.size()));
    outputUShort(static_cast<std::int64_t>(whole.size()));
    bytes.insert(bytes.end(), whole.begin(), whole.end());
    return *this;
}

CLgcOBuff& CLgcOBuff::outputBitSet(const CLgcBitSet& flags) {
    const auto& packed = flags.packed();
    const std::size_t size = std::min<std::size_t>(packed.size(), 0xFF);
    if (size < packed.size()) Log_PrintError("a bit set is cut: a message's bit set holds 2040 flags");
    return outputByte(static_cast<std::int64_t>(size)).outputRaw({packed.data(), size});
}

CLgcOBuff& CLgcOBuff::outputMD5(std::int64_t time, std::int64_t partnerId, std::string_view userId) {
    return outputString(digest(time, partnerId, userId));
}

CLgcOBuff& CLgcOBuff::outputRaw(std::span<const std::uint8_t> raw) {
    bytes.insert(bytes.end(), raw.begin(), raw.end());
    return *this;
}

std::vector<std::uint8_t> CLgcOBuff::message() const {
    std::vector<std::uint8_t> whole = bytes;
    const std::size_t length = payload().size();
    for (int i = 0; i < 4; ++i) whole[i] = static_cast<std::uint8_t>(length >> 8 * i);
    return whole;
}

std::span<const std::uint8_t> CLgcOBuff::payload() const { return std::span(bytes).subspan(Packet_HeadSize); }

void CLgcOBuff::setDigestKey(std::string key) { digestKey = std::move(key); }

std::string CLgcOBuff::digest(std::int64_t time, std::int64_t partnerId, std::string_view userId) {
    return md5Text(fmt::format("{}|{}|{}|{}", digestKey, time, partnerId, userId));
}

std::span<const std::uint8_t> CLgcIBuff::takeBytes(std::size_t count) {
    if (hasFailed || bytesLeft() < count) {
        hasFailed = true;
        return {};
    }
    position += count;
    return whole.subspan(position - count, count);
}

// Reads an integer that is `count` bytes long, lowest byte first. Returns 0 beyond the payload's end.
std::uint64_t CLgcIBuff::take(std::size_t count) {
    auto bytes = takeBytes(count);
    std::uint64_t number = 0;
    for (std::size_t i = 0; i < bytes.size(); ++i) number |= std::uint64_t{bytes[i]} << 8 * i;
    return number;
}

int CLgcIBuff::inputByte() { return static_cast<std::uint8_t>(take(1)); }
int CLgcIBuff::inputChar() { return static_cast<std::int8_t>(take(1)); }
int CLgcIBuff::inputShort() { return static_cast<std::int16_t>(take(2)); }
int CLgcIBuff::inputUShort() { return static_cast<std::uint16_t>(take(2)); }
int CLgcIBuff::inputInt() { return static_cast<std::int32_t>(take(4)); }
std::int64_t CLgcIBuff::inputUInt() { return static_cast<std::uint32_t>(take(4)); }
std::int64_t CLgcIBuff::inputInt64() { return static_cast<std::int64_t>(take(8)); }

std::string CLgcIBuff::inputString() {
    auto text = takeBytes(take(2));
    return validText({reinterpret_cast<const char*>(text.data()), text.size()});
}

CLgcBitSet CLgcIBuff::inputLgcBitSet() {
    auto packed = takeBytes(take(1));
    return CLgcBitSet(std::vector<std::uint8_t>(packed.begin(), packed.end()));
}

int CLgcIBuff::checkCount(std::int64_t count, std::size_t bytesPerEntry) {
    const std::size_t maxCount = bytesLeft() / std::max<std::size_t>(bytesPerEntry, 1);
    if (count < 0 || static_cast<std::uint64_t>(count) > maxCount) hasFailed = true;
    return hasFailed ? 0 : static_cast<int>(count);
}
