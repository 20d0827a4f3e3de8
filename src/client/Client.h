// The game in its window, from the start to its end.
#pragma once

int Client_Run(); // returns the program's exit code
