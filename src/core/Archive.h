// Unpacks an archive (zip, or tar with gzip or xz) into a folder, whole or not at all: files there are
// replaced, others stay. Entries that are links, absolute or lead outside fail it. The file called `last` is
// replaced after all others: whoever finds the new one finds all of them.
#pragma once
#include <functional>
#include <string>

struct UnpackResult {
    bool ok = false;
    bool notWritten = false; // for lack of room, or of the right to
    std::string error;
};
UnpackResult unpackArchive(const std::string& archive, const std::string& folder,
                           const std::string& last = {},
                           // may add to what was unpacked, before any of it moves
                           const std::function<void(const std::string& unpacked)>& complete = {});
