// A path for a test's own files: several runs may go on at once on one machine.
#pragma once
#include <algorithm>
#include <gtest/gtest.h>
#include <string>
#include <unistd.h>

inline std::string tempPath() {
    std::string name = testing::UnitTest::GetInstance()->current_test_info()->name();
    std::replace(name.begin(), name.end(), '/', '.'); // before the number of a parameter
    return testing::TempDir() + name + "." + std::to_string(getpid());
}
