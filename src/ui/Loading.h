// Covers the screen while an answer is awaited, and closes itself when none comes.
#pragma once

// For the next show, after loading: a new overlay has 3000 and 500. 0: it never closes itself; the panel shows at once
// and its ring does not turn.
void Loading_SetNetTimeOut(int netTimeOut, int waitTimeOut); // milliseconds
