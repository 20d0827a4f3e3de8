// The one door to music and sounds: one track goes on across screens until another is asked for. Files are
// names in the Sound folder. What plays goes on when it is muted; only new sounds are held back.
#pragma once
#include <string>
#include <string_view>

struct AudioManagerState {
    bool musicDie = false, effectDie = false; // muted
    std::string playingMusic;                 // started last
    std::string bgMusic = "bgm_main.mp3";     // when nothing plays and nothing else is asked for
    std::string button_click = "Sound/ui_button_click.mp3";

    void SetMusicAndEffect(bool on);
    void playBgMusic(std::string_view file = ""); // "null", as tables say it, or none: keep what plays
    void pauseBgMusic();
    void resumeBgMusic();
    void stopBgMusic();
    void playEffect(std::string_view file, bool loop = false);
    void loadEffect(std::string_view file);            // ahead of its first time
    void playButtonEffect(std::string_view file = ""); // none: the click
    void pauseAllEffect();
    void resumeAllEffect();
    void stopAllEffects();
    void setBgMusicVolume(double volume); // 0 to 1
    void setEffectVolume(double volume);
    void setSoundOff();
};
extern AudioManagerState AudioManager;
