#include "core/Random.h"
#include <random>

static std::mt19937_64 generator;

void seedRandom(std::uint64_t seed) { generator.seed(seed); }

int randomInt(int a, int b) { return b < a ? a : std::uniform_int_distribution<int>(a, b)(generator); }
