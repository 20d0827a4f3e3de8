// The screen about one kind of trial (a special fight), where the player chooses the difficulty.
#pragma once

void VirtrialMain_SetData(int kind); // sets the kind (VIRTRIAL_...); call it before showing the screen
