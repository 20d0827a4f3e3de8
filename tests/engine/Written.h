// Files that a test writes for itself; they shadow the project's own.
#pragma once
#include "core/Files.h"
#include "Stage.h"
#include "TempPath.h"
#include <filesystem>

class Written : public Stage {
  protected:
    Written() { Files.searchPaths.insert(Files.searchPaths.begin(), folder); }
    ~Written() override { std::filesystem::remove_all(folder); }
    void write(const std::string& name, const std::string& text) {
        const std::string path = folder + "/" + name;
        std::filesystem::create_directories(path.substr(0, path.rfind('/')));
        ASSERT_TRUE(Files_Write(path, text));
    }
    const std::string folder = tempPath();
};
