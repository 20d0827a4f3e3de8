// Shows a hero's arrival: light gathers and flashes, and a dark silhouette appears that takes on its colours.
#pragma once
#include "engine/Node.h"

constexpr double Arrival_Gathers = 0.5; // seconds until the silhouette appears

// `figure` must already be in its place. `middle`: the middle of the figure, in its parent's coordinates.
// `size`: scale of the light.
void Arrival_Play(const NodePtr& figure, Vec2 middle, double size = 1);
