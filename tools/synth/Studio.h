// What happens to a sound after it was played: the room, echoes, an even loudness.
#pragma once
#include "Wave.h"

struct Room {
    double seconds = 1.8, damping = 0.45, gain = 1; // until 60 dB are gone; how fast the high tones go
};
Samples inRoom(const Samples& dry, const Room& room);
Samples echoes(const Samples& dry, double seconds, double again); // from side to side

void equalize(Samples& sound, const std::vector<std::array<double, 3>>& bands); // [hertz, decibels, q]
void removeRumble(Samples& sound, double hertz);

// As broadcasters measure it, in LUFS: of the whole, or of the loudest 0.4 s.
double loudness(const Samples& sound, bool ofTheLoudest);
void limit(Samples& sound, double decibels); // no peak above
