// How a place of the territory is shown, wherever it is.
#pragma once
#include "engine/Widgets.h"

// Its picture (Image_Node) and its name (Text_Name). A row of cfg_occupy.
void Place_Set(const NodePtr& where, int node);
// As it looks there: where its guardian is fought, behind everything on the screen.
void Place_ShowGround(const NodePtr& root, int node);
void Place_SetState(const std::shared_ptr<Label>& label, int state); // HoldState
