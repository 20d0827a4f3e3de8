// The maps of both campaigns, the screens MapMain and EliteMapMain: a page for each open chapter.
#pragma once

void MapMain_SetIsFromHome(bool fromHome); // the next map that is shown turns to its newest chapter
void MapMain_SetSBaoxiang();               // stars and chests have changed
