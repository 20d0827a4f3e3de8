// The box that tells the player that the game connection is lost, with a button to reconnect.
#pragma once

enum NetExceptionStatus { NetException_EXCEPTION = 1, NetException_DISABLE };
void NetException_SetData(int state); // has no effect before the screen is loaded
