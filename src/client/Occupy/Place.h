// Parts of the territory's screens that show one of its places.
#pragma once
#include "engine/Widgets.h"

// Sets picture (Image_Node) and name (Text_Name) of the place, which is a row of cfg_occupy.
void Place_Set(const NodePtr& where, int node);
// Shows the background of the fight for this place, behind everything else on the screen.
void Place_ShowGround(const NodePtr& root, int node);
void Place_SetState(const std::shared_ptr<Label>& label, int state); // HoldState
