// Starts and ends the game client. Before the start, the program opens its window; a test creates a Harness
// instead, which runs frames without a window. Nimbus_End() resets all state, so that a process can start the
// client several times.
#pragma once
#include "client/Session/NimbusInit.h"

// Starts the client and shows the logo. Set the search paths (Files.h) and the Settings before this call.
void Nimbus_Start();
void Nimbus_SetCallbacks(); // sets the callbacks through which src/ui finds screens and reports events
void Nimbus_End();          // releases all screens and resets all state
