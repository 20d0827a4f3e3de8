// A path for a test's own files: several runs may go on at once on one machine.
#pragma once
#include <gtest/gtest.h>
#include <string>
#include <unistd.h>

inline std::string tempPath() {
    return testing::TempDir() + testing::UnitTest::GetInstance()->current_test_info()->name() + "." +
           std::to_string(getpid());
}
