#include "engine/Audio.h"
#include <algorithm>

// What should sound, whether or not there is a device that plays it.
namespace {
struct AudioState {
    std::string music;
    bool musicPaused = false;
    double musicVolume = 1, effectsVolume = 1;
    int lastEffect = 0;
    std::vector<std::string> played;
};
AudioState state;
} // namespace

void Audio_PlayMusic(std::string_view file, bool) {
    state.music = file;
    state.musicPaused = false;
    state.played.emplace_back(file);
}

void Audio_PauseMusic() { state.musicPaused = true; }
void Audio_ResumeMusic() { state.musicPaused = false; }
void Audio_StopMusic() { state.music.clear(); }
void Audio_SetMusicVolume(double volume) { state.musicVolume = std::clamp(volume, 0.0, 1.0); }
double Audio_MusicVolume() { return state.musicVolume; }
bool Audio_MusicPlaying() { return !state.music.empty() && !state.musicPaused; }

int Audio_PlayEffect(std::string_view file, bool) {
    state.played.emplace_back(file);
    return ++state.lastEffect;
}

void Audio_StopEffect(int) {}
void Audio_PauseEffects() {}
void Audio_ResumeEffects() {}
void Audio_StopEffects() {}
void Audio_SetEffectsVolume(double volume) { state.effectsVolume = std::clamp(volume, 0.0, 1.0); }
double Audio_EffectsVolume() { return state.effectsVolume; }
std::vector<std::string> Audio_Played() { return state.played; }
