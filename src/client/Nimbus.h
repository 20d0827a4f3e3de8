// Starts and ends the game client. Before the start, the program opens its window; a test creates a Harness
// instead, which runs frames without a window. Nimbus_End() resets all state, so that a process can start the
// client several times.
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

// Starts the client and shows the logo. Set the search paths (Files.h) and the Settings before this call.
void Nimbus_Start();
void Nimbus_SetCallbacks(); // sets the callbacks through which src/ui finds screens and reports events
// Does the rest of the start, such as loading the tables. Called only when the update server has accepted the
// game's version: before that, a patch may still replace the tables.
void NimbusInit();
void Nimbus_End(); // releases all screens and resets all state
