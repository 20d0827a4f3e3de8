// The update server: checks a client's version and sends the patches that lead to the newest one.
#pragma once
#include "core/MessageServer.h"
#include <string>
#include <vector>

struct Patch {
    int version = 1, nextversion = 2;
    std::string name, content;
    // True if `content` is an archive of files for the patch folder, including the new VersionConfig.txt.
    bool packed = true;
    std::string md5 = {}; // the digest to send; empty: the correct one
};

class UpdateServer {
  public:
    UpdateServer();
    std::vector<Patch> patches; // a client of version N gets the patch whose `version` is N
    bool refuses = false;       // rejects every version
    MessageServer net;

  private:
    void checkVersion(int client, int version);
    void sendPatch(int client, int version, int offset);
    const Patch* patchFor(int version) const;
};
