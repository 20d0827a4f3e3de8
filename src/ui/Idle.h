// Endless small movements that make a screen look alive. `after` advances a node's movement by that many
// seconds, so that not all nodes move in step.
#pragma once
#include "engine/Node.h"

void Idle_Float(Node& island, double after = 0); // rises by four units and sinks again
void Idle_Hop(Node& chest, double after = 0);    // hops every four seconds
