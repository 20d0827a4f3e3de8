// The box for renaming the player: free the first time, then for diamonds.
#pragma once

void ChangeName_Callback(int code); // handles the server's reply
