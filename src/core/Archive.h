// Unpacks an archive (zip, or tar with gzip or xz) into a folder, completely or not at all. Files of the same
// name are replaced, others stay. Fails if an entry is a link, has an absolute path or leads out of the
// folder. The file called `last` is replaced after all others: if its new version is there, all other new
// files are there, too.
#pragma once
#include <functional>
#include <string>

struct UnpackResult {
    bool ok = false;
    bool notWritten = false; // the disk is full, or the folder may not be written
    std::string error;
};
UnpackResult unpackArchive(const std::string& archive, const std::string& folder,
                           const std::string& last = {},
                           // called before the files move from `unpacked` to `folder`; may add files
                           const std::function<void(const std::string& unpacked)>& complete = {});
