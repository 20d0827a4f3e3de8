// A score as text, turned into notes. docs/FORMATS.md describes how it is written.
#pragma once
#include "Instrument.h"
#include <map>

struct Part { // what one instrument plays, and how
    std::string name, sound;
    double gain = 1, pan = 0, reverb = 0, echo = 0;
    int octave = 0, low = 48, voices = 4; // of chords: the lowest note, how many
    double legato = 0.95, strum = 0, late = 0, loose = 0.006;
    std::vector<Note> notes;
};

struct Score {
    std::vector<Part> parts;
    double length = 0, beat = 0.5;    // seconds
    explicit Score(const Json& json); // throws
};

int pitchOf(const std::string& name); // "C4" is 60
