// Turns numerals in the key into chords: "I", "vi7", "IVadd9", "bVII", "V7/3" with the third in the bass.
#pragma once
#include <array>
#include <string_view>
#include <vector>

inline constexpr std::array MajorScale{0, 2, 4, 5, 7, 9, 11};

struct Chord {
    std::vector<int> tones; // its notes from the root up, in semitones above the first note of the key
    int bass = 0, fifth = 7;
    static Chord parse(std::string_view text); // throws if there is no such chord

    // Spreads the chord over `voices` notes, none below `low`. Uses every tone, and keeps each voice close to its note
    // in the chord before.
    std::vector<int> voiced(int key, int low, int voices, const std::vector<int>& before) const;
};
