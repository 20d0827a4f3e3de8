// The login screen, the step from a finished login into the game, and the callbacks of the game connection.
#pragma once

void Login_Show();                   // redraws the box with the chosen server, if the screen is loaded
void Login_SetCovered(bool covered); // true: hides title and button, which would stick out behind a box

void Login_EnterGame(); // called once after each login, not after a reconnect
void Login_EnterHome();

// Callbacks of the game connection. When it is lost, they open the network-error box over the running scene.
void Login_NetConnectOK();
void Login_NetConnectError(int code);
void Login_NetCloseConnect4SendData();   // a message couldn't be sent
void Login_NetConnectError4PlayStatus(); // a reconnect during the game timed out
void Login_NetCloseConnect();
