// One kind of the trials, with its difficulties.
#pragma once

void VirtrialMain_SetData(int kind); // before it is shown
