// Shows how a hero arrives: light gathers and flashes, then the hero appears as a dark silhouette, which
// slowly takes on his colours.
#pragma once
#include "engine/Node.h"

constexpr double Arrival_Gathers = 0.5; // seconds from Arrival_Play() until the hero's silhouette appears

// Hides a hero's figure, which must already be in its place, then lets it appear in a flash of light.
// `middle` is the middle of the figure in its parent's coordinates, `size` the scale of the light.
void Arrival_Play(const NodePtr& figure, Vec2 middle, double size = 1);
