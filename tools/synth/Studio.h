// Effects for finished sounds: reverb, echo, equalizer, loudness.
#pragma once
#include "Wave.h"

struct Room {
    double seconds = 1.8, damping = 0.45, gain = 1; // reverb time to -60 dB; how fast high frequencies fade
};
Samples inRoom(const Samples& dry, const Room& room);
Samples echoes(const Samples& dry, double seconds, double again); // they alternate between left and right

void equalize(Samples& sound, const std::vector<std::array<double, 3>>& bands); // [hertz, decibels, q]
void removeRumble(Samples& sound, double hertz);

// Returns the loudness in LUFS: of the whole sound, or of its loudest 0.4 s.
double loudness(const Samples& sound, bool ofTheLoudest);
void limit(Samples& sound, double decibels); // lowers all peaks to this level
