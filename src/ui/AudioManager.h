// Plays all music and sounds. A music track goes on across screens until another one is requested. File names
// are relative to the Sound folder. Muting only keeps new sounds from starting: what already plays goes on.
// The player mutes music and sounds on his own page (RoleInfo) or in a battle's pause menu (BattlePauseBox).
#pragma once
#include <string>
#include <string_view>

struct AudioManagerState {
    bool musicDie = false, effectDie = false; // muted; not saved, so the next start has sound
    std::string playingMusic;                 // the track that was started last
    std::string bgMusic = "bgm_main.mp3";     // starts if playBgMusic() gets no file and nothing plays
    std::string button_click = "Sound/ui_button_click.mp3";

    void SetMusicAndEffect(bool on);
    void playBgMusic(std::string_view file = ""); // "null" or no name: the current track goes on
    void pauseBgMusic();
    void resumeBgMusic();
    void stopBgMusic();
    void playEffect(std::string_view file, bool loop = false);
    void loadEffect(std::string_view file);
    void playButtonEffect(std::string_view file = ""); // "": the usual click
    void pauseAllEffect();
    void resumeAllEffect();
    void stopAllEffects();
    void setBgMusicVolume(double volume); // 0 to 1
    void setEffectVolume(double volume);
    void setSoundOff();
};
extern AudioManagerState AudioManager;
