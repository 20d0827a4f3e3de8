// Covers the screen while an answer is awaited, and closes itself when none comes.
#pragma once

// Over whatever runs, at once, until it is unloaded: play goes on, or the player is told why not.
void Loading_Stay(int netTimeOut = 0); // or so many milliseconds have passed

// For the next show, after loading: a new overlay has 3000 and 500. 0: it never closes itself; the panel shows at once
// and its ring does not turn.
void Loading_SetNetTimeOut(int netTimeOut, int waitTimeOut); // milliseconds
