// The random numbers of battles. The same seed must give the same numbers on every machine and in every
// version: client and server both simulate each battle, and a replay simulates it again.
#pragma once
#include <cstdint>

class LgcRandom {
  public:
    void srand(std::int32_t seed) { state = static_cast<std::uint32_t>(seed); }
    // Returns a number from a to b, both included, or a if b < a. Each call takes exactly one step
    // of the generator.
    std::int64_t rand(std::int64_t a, std::int64_t b) {
        state += 0x9E3779B97F4A7C15u;
        std::uint64_t z = state;
        z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9u;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EBu;
        const std::uint64_t upper = (z ^ (z >> 31)) >> 32;
        if (b < a) return a;
        return a + static_cast<std::int64_t>((upper * static_cast<std::uint64_t>(b - a + 1)) >> 32);
    }

  private:
    std::uint64_t state = 1;
};

// Random numbers for what the client only displays, such as poses and jitter, and for the names that it
// suggests to new players. They come from a generator of their own, so they don't change the random numbers
// of battles.
void seedRandom(std::uint64_t seed);
int randomInt(int a, int b); // both ends included
