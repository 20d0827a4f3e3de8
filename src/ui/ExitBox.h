// Asks before the application ends, and tells why it can't begin.
#pragma once

enum ExitBoxStatus { ExitBox_exitStatus = 1, ExitBox_connectErr, ExitBox_returnLogin, ExitBox_diskErr };
void ExitBox_SetData(int status); // for the next show; at first it tells of the failed connection
