// Functions for all screens that show a place of the territory, a map of places that players occupy with
// their heroes. `node` is the place: a row of cfg_occupy.
#pragma once
#include "engine/Widgets.h"

// Shows the name and the picture of the place `node` in those children of `where` that are called Text_Name
// and Image_Node.
void Place_Set(const NodePtr& where, int node);
// Shows the background of the fight for this place, behind everything else on the screen.
void Place_ShowGround(const NodePtr& root, int node);
// Writes into the label whether the place is held or invaded, or its occupation is completed (`state`: a
// HoldState).
void Place_SetState(const std::shared_ptr<Label>& label, int state);
