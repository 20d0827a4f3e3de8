// Runs the game client: reads Settings.json, opens the window, and returns when the player quits.
#pragma once

int Client_Run(); // returns the program's exit code
