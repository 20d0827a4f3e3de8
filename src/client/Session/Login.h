// The login screen, the step from a finished login into the game, and the callbacks of the game connection.
#pragma once

void Login_Show();                   // shows the version and the chosen server, if the screen is loaded
void Login_SetCovered(bool covered); // true: hides title and button, which would stick out behind a box

// Takes the player into the game: a new player into his first battle, everybody else to the home screen. Call
// it once after each login, not after a reconnect.
void Login_EnterGame();
void Login_EnterHome();

// Callbacks of the game connection, which open or close the box about a network error.
void Login_NetConnectOK();               // closes the box
void Login_NetConnectError(int code);    // opens the box: the connection failed
void Login_NetCloseConnect4SendData();   // opens the box: a message couldn't be sent
void Login_NetConnectError4PlayStatus(); // opens the box: a reconnect during the game timed out
// The connection was closed: opens the box. But a player who is in the game and waits for no reply sees the
// box only when his next request fails.
void Login_NetCloseConnect();
