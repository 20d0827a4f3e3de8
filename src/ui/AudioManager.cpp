#include "ui/AudioManager.h"
#include "core/Log.h"
#include "engine/Audio.h"
#include "ui/Global.h"

AudioManagerState AudioManager;

static std::string soundFile(std::string_view name) { return Dir::Sound + std::string(name); }

void AudioManagerState::SetMusicAndEffect(bool on) { musicDie = effectDie = !on; }

void AudioManagerState::playBgMusic(std::string_view file) {
    if (musicDie) return;
    const bool keep = file.empty() || file == "null";
    if (keep ? Audio_MusicPlaying() : file == playingMusic) return;
    if (!keep) stopBgMusic();
    playingMusic = keep ? bgMusic : std::string(file);
    Audio_PlayMusic(soundFile(playingMusic));
}

void AudioManagerState::pauseBgMusic() {
    Log_PrintEmphasis("pauseMusic");
    Audio_PauseMusic();
}
void AudioManagerState::resumeBgMusic() {
    Log_PrintEmphasis("resumeMusic");
    Audio_ResumeMusic();
}
void AudioManagerState::stopBgMusic() {
    Log_PrintEmphasis("stopMusic");
    Audio_StopMusic();
}

void AudioManagerState::playEffect(std::string_view file, bool loop) {
    if (effectDie) return;
    if (file.empty()) return Log_PrintEmphasis("playEffect file is nil");
    Audio_PlayEffect(soundFile(file), loop);
}
void AudioManagerState::loadEffect(std::string_view file) {
    if (!effectDie && !file.empty()) Audio_LoadEffect(soundFile(file));
}
void AudioManagerState::playButtonEffect(std::string_view file) {
    if (!effectDie) Audio_PlayEffect(file.empty() ? button_click : soundFile(file));
}

void AudioManagerState::pauseAllEffect() {
    Log_PrintEmphasis("pauseAllEffects");
    Audio_PauseEffects();
}
void AudioManagerState::resumeAllEffect() {
    Log_PrintEmphasis("resumeAllEffects");
    Audio_ResumeEffects();
}
void AudioManagerState::stopAllEffects() {
    Log_PrintEmphasis("stopAllEffects");
    Audio_StopEffects();
}

void AudioManagerState::setBgMusicVolume(double volume) {
    Log_PrintEmphasis("setMusicVolume: ", volume);
    Audio_SetMusicVolume(volume);
}
void AudioManagerState::setEffectVolume(double volume) {
    Log_PrintEmphasis("setEffectsVolume: ", volume);
    Audio_SetEffectsVolume(volume);
}
void AudioManagerState::setSoundOff() {
    setBgMusicVolume(0);
    setEffectVolume(0);
}
