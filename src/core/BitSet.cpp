#include "core/BitSet.h"

CLgcBitSet::CLgcBitSet(std::uint64_t number) {
    for (int i = 0; i < 8; ++i) bytes.push_back(static_cast<std::uint8_t>(number >> 8 * i));
}

CLgcBitSet::CLgcBitSet(std::vector<std::uint8_t> packedBytes) : bytes(std::move(packedBytes)) {}

int CLgcBitSet::at(int index) const {
    const auto byte = static_cast<std::size_t>(index) / 8; // a negative index becomes huge and gives 0
    return byte < bytes.size() ? bytes[byte] >> index % 8 & 1 : 0;
}

void CLgcBitSet::set(int index, int flag) {
    const auto byte = static_cast<std::size_t>(index) / 8;
    if (byte >= bytes.size()) return;
    const auto bit = static_cast<std::uint8_t>(1 << index % 8);
    bytes[byte] = static_cast<std::uint8_t>(flag ? bytes[byte] | bit : bytes[byte] & ~bit);
}

std::uint64_t CLgcBitSet::touint() const {
    std::uint64_t number = 0;
    for (std::size_t i = 0; i < bytes.size() && i < 8; ++i) number |= std::uint64_t{bytes[i]} << 8 * i;
    return number;
}
