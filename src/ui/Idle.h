// Endless small movements that make a screen look alive. The movement starts as if it had already run for
// `elapsed` seconds: with different values, nodes don't move in step.
#pragma once
#include "engine/Node.h"

void Idle_Float(Node& island, double elapsed = 0); // lets it rise by four units and sink again, for ever
void Idle_Hop(Node& chest, double elapsed = 0);    // lets a treasure chest hop every four seconds
