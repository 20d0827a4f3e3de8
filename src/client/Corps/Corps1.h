// For who has no guild: those to choose from, a new one, and the search for one.
#pragma once

void Corps1_SetCorpsIcon(int icon); // of the guild to be founded
int Corps1_GetCorpsIcon();
void Corps1_Refresh(); // the list, while it is on show
