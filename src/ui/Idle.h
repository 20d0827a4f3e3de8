// What moves by itself while the player only looks. `after`: so many seconds ahead of the others, that not all move alike.
#pragma once
#include "engine/Node.h"

void Idle_Float(Node& isle, double after = 0); // rises by four units and sinks again
void Idle_Hop(Node& chest, double after = 0);  // every four seconds
