// Turns a recipe of art/Sound into a sound file. docs/FORMATS.md describes what a recipe may say.
#pragma once
#include "Wave.h"
#include <filesystem>

inline constexpr const char* SynthVersion = "5"; // another one makes all sounds again

struct Sound {
    Samples samples;
    std::size_t loopStart = 0, loopLength = 0; // 0: it doesn't loop
};

// Throws with what is wrong. Scores take their instruments from that folder.
Sound makeSound(const std::filesystem::path& recipe, const std::filesystem::path& instruments);
void writeOgg(const Sound& sound, const std::filesystem::path& file); // whole or not at all
