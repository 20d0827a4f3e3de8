// Plays one music track and many sound effects, unaffected by the engine's pause and time scale. Without a
// sound device nothing is heard, but the functions still keep track of what would be playing. If a file is
// missing, the same name is tried with the extensions .ogg, .wav and .mp3; if none exists, logs an error.
#pragma once
#include <string>
#include <string_view>
#include <vector>

void Audio_PlayMusic(std::string_view file, bool loop = true); // replaces the current track
void Audio_PauseMusic();
void Audio_ResumeMusic();
void Audio_StopMusic();
void Audio_SetMusicVolume(double volume); // 0 to 1
double Audio_MusicVolume();
bool Audio_MusicPlaying(); // false while paused

// Call it at the start of each frame: each effect can then sound again, and Audio_RequestedSounds() is empty.
void Audio_Step();
// Returns the effect's id, or 0 if none was started. An effect that is started several times within a frame
// sounds only once, or it would be too loud.
int Audio_PlayEffect(std::string_view file, bool loop = false);
void Audio_LoadEffect(std::string_view file); // loads the file now, not only when it is first played
void Audio_StopEffect(int id);
void Audio_PauseEffects(); // pauses the effects that are playing, but not those that start later
void Audio_ResumeEffects();
void Audio_StopEffects();
void Audio_SetEffectsVolume(double volume);
double Audio_EffectsVolume();
int Audio_EffectsPlaying(); // how many are playing; without a device only looped ones count

void Audio_Background(bool inBackground); // true: pauses all sound; false: resumes what was playing before
std::vector<std::string> Audio_RequestedSounds(); // files requested since the last Audio_Step(), for tests
bool Audio_Open();                                // opens the sound device; false if there is none
void Audio_Close();
