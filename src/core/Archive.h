// Unpacks an archive (zip, or tar with gzip or xz) into a folder. A file with the same name as one in the
// archive is replaced, other files stay. If the archive can't be unpacked completely, changes no file. Fails
// if an entry is a link, has an absolute path or leads out of the folder.
#pragma once
#include <functional>
#include <string>

struct UnpackResult {
    bool ok = false;
    bool notWritten = false; // it failed because the disk is full or the folder is read-only
    std::string error;
};
UnpackResult unpackArchive(const std::string& archive, const std::string& folder,
                           // name of the file that is replaced after all others: if its new version is there,
                           // all other new files are there, too
                           const std::string& last = {},
                           // called before the files move from `unpacked` to `folder`; may add files
                           const std::function<void(const std::string& unpacked)>& complete = {});
