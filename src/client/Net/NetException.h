// Tells that the game connection is lost, and connects again.
#pragma once

enum NetExceptionStatus { NetException_EXCEPTION = 1, NetException_DISABLE };
void NetException_SetData(int state); // after loading
