// Effects for finished sounds: reverb, echo, equalizer, loudness.
#pragma once
#include "Wave.h"

struct Room {
    // `seconds`: until the reverb has faded to -60 dB. `damping`: how fast its high frequencies fade.
    double seconds = 1.8, damping = 0.45, gain = 1;
};
Samples inRoom(const Samples& dry, const Room& room);
// Returns the echoes of a sound, which alternate between left and right.
Samples echoes(const Samples& dry, double seconds, double feedback);

void equalize(Samples& sound, const std::vector<std::array<double, 3>>& bands); // [hertz, decibels, q]
void removeRumble(Samples& sound, double hertz);

// Returns the loudness in LUFS: of the whole sound, or of its loudest 0.4 s.
double loudness(const Samples& sound, bool ofTheLoudest);
void limit(Samples& sound, double decibels); // lowers all peaks to this level
