// Asks before the application ends, and tells that the update server can't be reached.
#pragma once

enum ExitBoxStatus { ExitBox_exitStatus = 1, ExitBox_connectErr, ExitBox_returnLogin };
void ExitBox_SetData(int status); // after loading; a new box tells of the failed connection
