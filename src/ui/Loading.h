// The overlay "Loading": blocks all touches while the client waits for a reply from the server, and closes
// itself after a timeout.
#pragma once

// Shows the overlay immediately, without the usual half second of delay, over any scene, even over a battle.
// The caller must unload it when the game goes on, or when a message tells the player why it doesn't.
void Loading_ShowUntilUnloaded(int netTimeOut = 0); // milliseconds; 0: no timeout

// Sets how the overlay behaves when it is shown next. Load it first, or this does nothing.
//   netTimeOut    closes it after this time in milliseconds; 0: never. 3000 without a call of this function.
//   waitTimeOut   above 0: it becomes visible after half a second, with a turning ring, as without a call;
//                 otherwise immediately, with a ring that stands still.
void Loading_SetNetTimeOut(int netTimeOut, int waitTimeOut);
