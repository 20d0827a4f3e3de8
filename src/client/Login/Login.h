// The login screen, the step from a finished login into the game, and what the player hears of the connection.
#pragma once

void Login_Show();                   // with the chosen server
void Login_SetCovered(bool covered); // by a box: its title and its button would stick out behind it

void Login_EnterGame(); // the first time in play since the login
void Login_EnterHome();

// What happens to the game connection. A lost one opens the network-error box over whatever runs.
void Login_NetConnectOK();
void Login_NetConnectError(int code);
void Login_NetCloseConnect4SendData();   // something was to be sent
void Login_NetConnectError4PlayStatus(); // a reconnect in play timed out
void Login_NetCloseConnect();
