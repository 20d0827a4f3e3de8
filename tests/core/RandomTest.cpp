#include "core/Random.h"
#include <gtest/gtest.h>
#include <vector>

// A replay repeats its battle from the recorded random seed. If a seed gave other numbers than before, all
// existing replays would change.
TEST(LgcRandom, ASeedAlwaysGivesTheSameNumbers) {
    const struct {
        std::int32_t seed;
        std::vector<std::int64_t> numbers;
    } cases[] = {{1, {5666, 7458, 9711, 4444, 4443}}, {-1, {4520, 3794, 9309, 741, 7151}}};
    for (const auto& one : cases) {
        LgcRandom random;
        random.srand(one.seed);
        for (std::int64_t number : one.numbers)
            EXPECT_EQ(random.rand(1, 10000), number) << "seed " << one.seed;
    }
}

TEST(LgcRandom, TakesOneStepPerCallWhateverTheRange) {
    LgcRandom a, b;
    a.srand(7);
    b.srand(7);
    EXPECT_EQ(a.rand(1, 0), 1);
    b.rand(1, 1000000);
    EXPECT_EQ(a.rand(1, 10000), b.rand(1, 10000));
}
