// Base class for tests that need a running scene and files of their own. write() creates such a file in a
// temporary folder, and it is found before a project file of the same name.
#pragma once
#include "core/Files.h"
#include "Stage.h"
#include "TempPath.h"
#include <filesystem>

class StageWithFiles : public Stage {
  protected:
    StageWithFiles() { Files.searchPaths.insert(Files.searchPaths.begin(), folder); }
    ~StageWithFiles() override { std::filesystem::remove_all(folder); }
    void write(const std::string& name, const std::string& text) {
        const std::string path = folder + "/" + name;
        std::filesystem::create_directories(path.substr(0, path.rfind('/')));
        ASSERT_TRUE(Files_Write(path, text));
    }
    const std::string folder = tempPath();
};
