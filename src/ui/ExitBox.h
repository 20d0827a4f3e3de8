// Asks the player before the application quits, and tells why it can't start.
#pragma once

enum ExitBoxStatus { ExitBox_exitStatus = 1, ExitBox_connectErr, ExitBox_returnLogin, ExitBox_diskErr };
void ExitBox_SetData(int status); // chooses the text of the next show; default: ExitBox_connectErr
