// The start of the client, as one sequence of calls. main() opens the window, tests make a Harness; both then
// call Nimbus_Start, and Nimbus_End when it is over. Several runs in one process each start fresh.
#pragma once
#include <string>
#include <vector>

struct NimbusState {
    std::string writablePath;               // ends in a separator
    int pid = 1;                            // product
    int parterId = 1;                       // partner
    int gameVersion = 0;                    // raised by each patch
    std::vector<std::string> packagedPaths; // the search list without the patches
};
extern NimbusState Nimbus;

// Up to the logo. The search paths (Files.h) and the Settings stand already.
void Nimbus_Start();
void Nimbus_HandDown(); // what the storeys below ask of the game: its screens, its events
void NimbusInit();      // the rest of the framework, once the update server has accepted the version
void Nimbus_End();      // lets go of all screens and states
