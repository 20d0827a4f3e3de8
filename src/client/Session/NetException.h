// The message box that tells the player that the connection to the game server is lost, with a button to
// reconnect.
#pragma once

enum NetExceptionStatus { NetException_EXCEPTION = 1, NetException_DISABLE };
// Chooses the text and buttons of the message box: NetException_EXCEPTION offers to reconnect, any other
// state doesn't. Call it after UIManager_LoadLayer("NetException"); before, it has no effect.
void NetException_SetData(int state);
