// The maps of both campaigns, with a page for each open chapter. The screens are MapMain and EliteMapMain.
#pragma once

void MapMain_SetIsFromHome(bool fromHome); // true: the next map that is shown turns to its newest chapter
void MapMain_SetSBaoxiang();               // updates stars and chests, while a map is shown
