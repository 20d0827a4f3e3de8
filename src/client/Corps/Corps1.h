// The guild screen of a player without a guild: a list of guilds, founding one, and a search by id.
#pragma once

void Corps1_SetCorpsIcon(int icon); // chooses the icon for a guild that the player wants to found
int Corps1_GetCorpsIcon();
void Corps1_Refresh(); // updates the list of guilds, if it is shown
