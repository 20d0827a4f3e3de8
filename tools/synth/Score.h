// Turns the score of a piece of music into notes. docs/FORMATS.md describes the format.
#pragma once
#include "Instrument.h"
#include <map>

struct Part { // the notes and settings of one instrument
    std::string name, sound;
    double gain = 1, pan = 0, reverb = 0, echo = 0;
    // Each chord has `voices` notes, none of them below `low`. `octave` moves all notes up by this many
    // octaves.
    int octave = 0, low = 48, voices = 4;
    double legato = 0.95, strum = 0, late = 0, loose = 0.006;
    std::vector<Note> notes;
};

struct Score {
    std::vector<Part> parts;
    double length = 0, beat = 0.5;    // seconds
    explicit Score(const Json& json); // throws on mistakes
};

int pitchOf(const std::string& name); // in semitones: "C4" is 60
