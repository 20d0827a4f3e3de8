/*
 * Checks the rewards of an occupation against a table with a single row: type 2 earns it 18 times,
 * so 2 diamonds become 36.
 */
#include "game/Occupation.h"
#include "Field.h"
#include <gtest/gtest.h>

TEST(OccupationTest, ALongerOccupationEarnsMore) {
    useTables({{"cfg_occupy", {"Id=1 GainDiamonde=2 GainGold=1000 HeroExp=40"}}});
    // Each ten minutes earn the amounts of the table.
    for (const auto& [type, times] : {std::pair(1, 6), {2, 18}, {3, 60}})
        EXPECT_EQ(Occupation{.type = type}.rewards(1),
                  (std::vector<ItemCount>{{GoodsId_Diamond, 2 * times},
                                          {GoodsId_Gold, 1000 * times},
                                          {GoodsId_CardExp, 40 * times}}))
            << type;
    // The table has no row 7, so nothing is earned.
    EXPECT_TRUE(Occupation{.type = 1}.rewards(7).empty());
}
