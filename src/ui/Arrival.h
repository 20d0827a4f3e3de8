// Shows how a hero arrives: light gathers and flashes, then the hero appears as a dark silhouette, which
// slowly takes on his colours.
#pragma once
#include "engine/Node.h"

constexpr double Arrival_Gathers = 0.5; // seconds from the start until the hero's silhouette appears

// Plays the arrival of `figure`, a hero's figure that is already in its place. `middle` is the middle of the
// figure in its parent's coordinates, `size` the scale of the light around it.
void Arrival_Play(const NodePtr& figure, Vec2 middle, double size = 1);
