// One music track and many effects. Not touched by the engine's pause or time scale. Without a sound device
// it keeps its state all the same.
#pragma once
#include <string>
#include <string_view>
#include <vector>

void Audio_PlayMusic(std::string_view file, bool loop = true); // stops the one before
void Audio_PauseMusic();
void Audio_ResumeMusic();
void Audio_StopMusic();
void Audio_SetMusicVolume(double volume); // 0 to 1
double Audio_MusicVolume();
bool Audio_MusicPlaying(); // paused music does not count
int Audio_PlayEffect(std::string_view file, bool loop = false);
void Audio_StopEffect(int id);
void Audio_PauseEffects();
void Audio_ResumeEffects();
void Audio_StopEffects();
void Audio_SetEffectsVolume(double volume);
double Audio_EffectsVolume();
void Audio_Background(bool inBackground); // pauses all, and brings it back as it was
std::vector<std::string> Audio_Played();  // since the start, for tests
bool Audio_Open();                        // a real device; without it everything is silent
void Audio_Close();
