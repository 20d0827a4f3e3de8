#include "ScreenStand.h"
#include <gtest/gtest.h>

static std::string top() { return UIManager_GetCurrentShowLayer().value_or("nothing"); }

TEST(UIManager, FullScreenGroupsHideAndComeBack) {
    ScreenStand stand;
    UIManager_Show("Home");
    UIManager_Show("RoleInfo");
    EXPECT_EQ(stand.taken(), "+Home Home +RoleInfo RoleInfo");
    UIManager_Show("HeroList");
    EXPECT_EQ(stand.taken(), "+HeroList -Home -RoleInfo HeroList");
    EXPECT_EQ(top(), "HeroList");
    UIManager_Hide("HeroList");
    EXPECT_EQ(stand.taken(), "-HeroList Home RoleInfo");
    EXPECT_EQ(top(), "RoleInfo");
}
