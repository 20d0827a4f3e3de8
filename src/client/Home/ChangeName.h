// The box for renaming the player: free the first time, then for diamonds.
#pragma once

// Handles the server's reply to a new name: closes the box, or tells the player why the name was refused.
void ChangeName_Callback(int code);
