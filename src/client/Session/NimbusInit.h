// What the program knows about its installation, and the second half of its start.
#pragma once
#include <string>
#include <vector>

struct NimbusState {
    std::string writablePath;               // folder for saved files; ends in a separator
    int pid = 1;                            // product id, sent to the update server
    int parterId = 1;                       // partner id, sent at the login; depends on the app store
    int gameVersion = 0;                    // version of the installed files; each patch raises it
    std::vector<std::string> packagedPaths; // search paths of the installed files, without patches
};
extern NimbusState Nimbus;

// Does the rest of the start, such as loading the tables. Called only when the update server has accepted the
// game's version: before that, a patch may still replace the tables.
void NimbusInit();
