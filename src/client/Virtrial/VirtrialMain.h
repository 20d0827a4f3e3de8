// One kind of the trials, with its difficulties.
#pragma once

void VirtrialMain_SetData(int kind); // call before showing the screen
