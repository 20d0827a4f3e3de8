// Turns a recipe of art/Sound into a sound file. docs/FORMATS.md describes what a recipe may say.
#pragma once
#include "Wave.h"
#include <filesystem>

inline constexpr const char* SynthVersion = "5"; // change it to make the build create all sounds again

struct Sound {
    Samples samples;
    std::size_t loopStart = 0, loopLength = 0; // in samples; length 0: no loop
};

// Throws with a message for the author of the recipe. `instruments` is the folder with the instruments for scores.
// `take`, from 1, selects a version of an effect: they differ a little in pitch, noise and grains.
Sound makeSound(const std::filesystem::path& recipe, const std::filesystem::path& instruments, int take = 1);
int takesOf(const std::filesystem::path& recipe);
void writeOgg(const Sound& sound, const std::filesystem::path& file); // never leaves an incomplete file
