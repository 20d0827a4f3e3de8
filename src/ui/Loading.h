// Covers the screen while the client waits for a reply of the server, and closes itself after a timeout.
#pragma once

// Shows the overlay immediately, without the usual half second of delay, over any scene, even over a battle.
// The caller must unload it when the game goes on, or when a message tells the player why it doesn't.
void Loading_ShowUntilUnloaded(int netTimeOut = 0); // milliseconds; 0: no timeout

// Sets the timeout (milliseconds; 0: none; default 3000) for the next show of the loaded screen. If
// `waitTimeOut` is above 0, as by default, the panel appears after half a second, with a turning ring;
// otherwise immediately, with a ring that stands still.
void Loading_SetNetTimeOut(int netTimeOut, int waitTimeOut);
