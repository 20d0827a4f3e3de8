// A temporary path for a test's own files. Each process has its own, so that several runs can go on at once,
// and deletes it at its end.
#pragma once
#include <algorithm>
#include <filesystem>
#include <gtest/gtest.h>
#include <set>
#include <string>
#include <unistd.h>

inline struct TempPaths : std::set<std::string> {
    ~TempPaths() {
        std::error_code gone;
        for (const auto& path : *this) std::filesystem::remove_all(path, gone);
    }
} tempPaths;

inline const std::string& tempPath() {
    std::string name = testing::UnitTest::GetInstance()->current_test_info()->name();
    std::replace(name.begin(), name.end(), '/', '.'); // the name of a parameterized test contains a slash
    return *tempPaths.insert(testing::TempDir() + name + "." + std::to_string(getpid())).first;
}
