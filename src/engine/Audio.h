// One music track and many effects. Not touched by the engine's pause or time scale. Without a sound device it
// keeps its state all the same. A file that is missing is logged and silent; one of that name in another format
// is taken in its place.
#pragma once
#include <string>
#include <string_view>
#include <vector>

void Audio_PlayMusic(std::string_view file, bool loop = true); // in place of the one before
void Audio_PauseMusic();
void Audio_ResumeMusic();
void Audio_StopMusic();
void Audio_SetMusicVolume(double volume); // 0 to 1
double Audio_MusicVolume();
bool Audio_MusicPlaying(); // paused music does not count

void Audio_Step(); // in each frame: tells which effects begin at once
// Its id; 0 when nothing sounds. Several that begin at once are no louder than one.
int Audio_PlayEffect(std::string_view file, bool loop = false);
void Audio_LoadEffect(std::string_view file); // ahead of its first time
void Audio_StopEffect(int id);
void Audio_PauseEffects(); // those that sound now
void Audio_ResumeEffects();
void Audio_StopEffects();
void Audio_SetEffectsVolume(double volume);
double Audio_EffectsVolume();
int Audio_EffectsPlaying(); // without a device an effect that isn't looped is over at once

void Audio_Background(bool inBackground); // pauses all, and brings it back as it was
std::vector<std::string> Audio_Played();  // what was asked for since the last Audio_Step, for tests
bool Audio_Open();                        // a real device; without it everything is silent
void Audio_Close();
