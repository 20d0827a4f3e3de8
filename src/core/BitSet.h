// A set of numbered flags; flag i is bit i. For an index outside the set, at() returns 0 and set() does
// nothing.
#pragma once
#include <cstdint>
#include <vector>

class CLgcBitSet {
  public:
    CLgcBitSet() : CLgcBitSet(std::uint64_t{0}) {}
    explicit CLgcBitSet(std::uint64_t number);                  // 64 flags: the number's bits, lowest first
    explicit CLgcBitSet(std::vector<std::uint8_t> packedBytes); // flag 0 is the lowest bit of the first byte
    int at(int index) const;
    void set(int index, int flag);
    std::uint64_t touint() const;
    const std::vector<std::uint8_t>& packed() const { return bytes; }

  private:
    std::vector<std::uint8_t> bytes;
};
