// tempPath() returns a path for the temporary files of the current test. It contains the process id, so that
// several test programs can run at the same time. When the program ends, the files are deleted.
#pragma once
#include <algorithm>
#include <filesystem>
#include <gtest/gtest.h>
#include <set>
#include <string>
#include <unistd.h>

inline struct TempPaths : std::set<std::string> {
    ~TempPaths() {
        std::error_code ignored;
        for (const auto& path : *this) std::filesystem::remove_all(path, ignored);
    }
} tempPaths;

inline const std::string& tempPath() {
    std::string name = testing::UnitTest::GetInstance()->current_test_info()->name();
    std::replace(name.begin(), name.end(), '/', '.'); // the name of a parameterized test contains a slash
    return *tempPaths.insert(testing::TempDir() + name + "." + std::to_string(getpid())).first;
}
