// Unpacks an archive into a folder, whole or not at all: entries that are links, absolute or lead outside
// fail it.
#pragma once
#include <string>

struct UnpackResult {
    bool ok = false;
    std::string error;
};
UnpackResult unpackArchive(const std::string& archive, const std::string& folder);
