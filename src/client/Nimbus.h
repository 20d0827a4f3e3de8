// The start of the client, as one sequence of calls. main() opens the window, tests make a Harness; both then
// call Nimbus_Start, and Nimbus_End when it is over. Several runs in one process each start fresh.
#pragma once
#include <string>
#include <vector>

struct NimbusState {
    std::string writablePath;               // ends in a separator
    int pid = 1;                            // product id
    int parterId = 1;                       // partner id
    int gameVersion = 0;                    // raised by each patch
    std::vector<std::string> packagedPaths; // search paths without the patches
};
extern NimbusState Nimbus;

// Starts the client up to the logo. The search paths (Files.h) and the Settings must be set before.
void Nimbus_Start();
void Nimbus_HandDown(); // sets the callbacks through which src/ui finds screens and reports events
void NimbusInit();      // the rest of the start, after the update server has accepted the version
void Nimbus_End();      // releases all screens and resets all state
