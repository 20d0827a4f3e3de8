// Creates sound files from recipes, the descriptions of sounds in art/Sound. docs/FORMATS.md describes their
// format.
#pragma once
#include "Wave.h"
#include <filesystem>

inline constexpr const char* SynthVersion = "5"; // change it to make the build create all sounds again

struct Sound {
    Samples samples;
    std::size_t loopStart = 0, loopLength = 0; // in samples; length 0: no loop
};

// Creates the sound that a recipe file describes. If the recipe has a mistake, throws an exception with a
// message for its author. `instruments` is the folder with the instruments for scores. `take`, from 1,
// selects one of several versions of an effect, which differ a little in pitch and in all that is random.
Sound makeSound(const std::filesystem::path& recipe, const std::filesystem::path& instruments, int take = 1);
int takesOf(const std::filesystem::path& recipe);
void writeOgg(const Sound& sound, const std::filesystem::path& file); // never leaves an incomplete file
