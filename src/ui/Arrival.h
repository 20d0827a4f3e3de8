// Somebody has come: light gathers, and before its flash stands a dark shape that takes its colours.
#pragma once
#include "engine/Node.h"

constexpr double Arrival_Gathers = 0.5; // seconds until he is seen

// `who` hangs in its place already. `middle` is his own, in his parent; `size` is that of the light.
void Arrival_Play(const NodePtr& who, Vec2 middle, double size = 1);
