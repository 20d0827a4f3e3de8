// Turns a recipe of art/Sound into a sound file. docs/FORMATS.md describes what a recipe may say.
#pragma once
#include "Wave.h"
#include <filesystem>

inline constexpr const char* SynthVersion = "5"; // another one makes all sounds again

struct Sound {
    Samples samples;
    std::size_t loopStart = 0, loopLength = 0; // 0: it doesn't loop
};

// Throws with what is wrong. Scores take their instruments from that folder. Takes of an effect, from 1 on, are the same
// blow once more: a little higher or lower, its noises and grains fall otherwise.
Sound makeSound(const std::filesystem::path& recipe, const std::filesystem::path& instruments, int take = 1);
int takesOf(const std::filesystem::path& recipe);
void writeOgg(const Sound& sound, const std::filesystem::path& file); // whole or not at all
