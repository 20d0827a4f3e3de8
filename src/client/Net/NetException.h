// The box that tells the player that the game connection is lost, with a button to reconnect.
#pragma once

enum NetExceptionStatus { NetException_EXCEPTION = 1, NetException_DISABLE };
// Chooses the box's text and buttons: NetException_EXCEPTION offers to reconnect, any other state doesn't.
// Call it after the screen is loaded, or it has no effect.
void NetException_SetData(int state);
