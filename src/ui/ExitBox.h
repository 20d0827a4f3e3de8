// Asks the player before the application quits, also after the back key, and tells why it can't start.
#pragma once

enum ExitBoxStatus { ExitBox_exitStatus = 1, ExitBox_connectErr, ExitBox_returnLogin, ExitBox_diskErr };
// Chooses the text that the box shows when it is opened next. The default is ExitBox_connectErr.
void ExitBox_SetData(int status);
