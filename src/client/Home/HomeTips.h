// The red dots on the hub's buttons: something waits there for the player.
#pragma once
#include "engine/Node.h"

void SetHomeTipShow(const NodePtr& dot); // by its own rule, now; hidden while that has not been built
void HomeTips_Refresh(
    const NodePtr& hub); // all of them, in their fixed order, once a frame however often it is asked
