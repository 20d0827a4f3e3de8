// Covers the screen while the client waits for a reply of the server, and closes itself after a timeout.
#pragma once

// Shows the overlay at once, over any scene. The caller must unload it when the game goes on, or when a
// message tells the player why it doesn't.
void Loading_ShowUntilUnloaded(int netTimeOut = 0); // milliseconds; 0: no timeout

// Sets the timeout (milliseconds; 0: none; default 3000) for the next show of the loaded screen. If
// `waitTimeOut` is above 0, as by default, the panel appears after half a second with a turning ring; else at
// once with a still one.
void Loading_SetNetTimeOut(int netTimeOut, int waitTimeOut);
