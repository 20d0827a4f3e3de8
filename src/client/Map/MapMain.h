// The maps on which the player chooses a stage, with a page for each open chapter: the screen MapMain for the
// normal campaign, EliteMapMain for the elite campaign.
#pragma once

void MapMain_SetIsFromHome(bool fromHome); // true: the next map that is shown turns to its newest chapter
void MapMain_SetSBaoxiang();               // updates stars and chests, if a map is on the screen
