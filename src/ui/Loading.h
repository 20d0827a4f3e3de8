// The overlay "Loading": blocks all touches while the client waits for a reply from the server, and closes
// itself after a timeout.
#pragma once

// Shows the overlay during a long wait, such as a login or a reconnect: at once, without the usual half
// second of delay, and even over a battle. The caller must unload it when the wait has succeeded or failed.
void Loading_ShowUntilUnloaded(int netTimeOut = 0); // closes itself after these ms; 0: never

// Sets how the overlay behaves when it is shown next. Load it first, or this does nothing.
//   netTimeOut    the overlay closes itself after this time, in milliseconds; 0: never. The default is 3000.
//   waitTimeOut   above 0 (the default): the overlay becomes visible after half a second, with a turning
//                 ring; otherwise immediately, with a ring that stands still.
void Loading_SetNetTimeOut(int netTimeOut, int waitTimeOut);
