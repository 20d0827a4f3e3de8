// Checks the versions of clients and brings them to the newest with patches.
#pragma once
#include "core/MessageServer.h"
#include <string>
#include <vector>

struct Patch {
    int version = 1, nextversion = 2;
    std::string name, content;
    bool packed = true;   // an archive of files for the patch folder, the new VersionConfig.txt among them
    std::string md5 = {}; // none: the right one
};

class UpdateServer {
  public:
    UpdateServer();
    std::vector<Patch> patches; // what a client gets whose version is named there
    bool refuses = false;       // every version
    MessageServer net;

  private:
    void checkVersion(int client, int version);
    void sendPatch(int client, int version, int offset);
    const Patch* patchFor(int version) const;
};
