// The red dots on the hub's buttons: something waits there for the player.
#pragma once
#include "engine/Node.h"

void SetHomeTipShow(const NodePtr& dot);   // by its own rule; one that has none stays as it is
void HomeTips_Refresh(const NodePtr& hub); // all that have one, in their fixed order
