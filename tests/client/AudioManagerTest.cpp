#include "ui/AudioManager.h"
#include "core/Log.h"
#include "engine/Audio.h"
#include "engine/Harness.h"
#include <gtest/gtest.h>

class AudioManagerTest : public ::testing::Test {
  protected:
    AudioManagerTest() {
        Harness::findProjectFiles();
        Log.toConsole = false;
        Audio_StopMusic();
        AudioManager = {};
        before = Audio_RequestedSounds().size();
    }
    ~AudioManagerTest() override {
        Audio_StopMusic();
        Audio_SetMusicVolume(1);
        Audio_SetEffectsVolume(1);
        AudioManager = {};
        Log.toConsole = true;
    }
    std::string played() { // what has started to play since the last call
        std::string names;
        for (const auto all = Audio_RequestedSounds(); before < all.size(); before++)
            names += (names.empty() ? "" : " ") + all[before];
        return names;
    }
    std::size_t before;
};

TEST_F(AudioManagerTest, MusicGoesOnUntilAnotherIsAskedFor) {
    AudioManager.playBgMusic("null"); // "null" keeps the current music; if none plays, the default starts
    AudioManager.playBgMusic("bgm_main.mp3");
    AudioManager.playBgMusic("null");
    EXPECT_EQ(played(), "Sound/bgm_main.mp3");
    AudioManager.playBgMusic("bgm_fight.mp3");
    AudioManager.playBgMusic("null");
    AudioManager.playBgMusic();
    EXPECT_EQ(played(), "Sound/bgm_fight.mp3");
    AudioManager.stopBgMusic();
    EXPECT_EQ(AudioManager.playingMusic, "bgm_fight.mp3"); // the pause box restarts the music by this name
    AudioManager.playBgMusic();
    EXPECT_EQ(played(), "Sound/bgm_main.mp3");
}

TEST_F(AudioManagerTest, WhileMutedNoSoundStartsAndTheMusicIsNotStopped) {
    AudioManager.playBgMusic("bgm_fight.mp3");
    AudioManager.SetMusicAndEffect(false);
    EXPECT_TRUE(Audio_MusicPlaying());
    AudioManager.playBgMusic("bgm_main.mp3");
    AudioManager.playEffect("hit_fire.mp3");
    AudioManager.playButtonEffect();
    EXPECT_EQ(played(), "Sound/bgm_fight.mp3");
    EXPECT_EQ(AudioManager.playingMusic, "bgm_fight.mp3");
    AudioManager.SetMusicAndEffect(true);
    EXPECT_EQ(played(), "");
    AudioManager.playEffect("hit_fire.mp3");
    EXPECT_EQ(played(), "Sound/hit_fire.mp3");
}

TEST_F(AudioManagerTest, AButtonWithoutASoundOfItsOwnClicks) {
    AudioManager.playButtonEffect("");
    AudioManager.playButtonEffect("ui_hero_lvup.mp3");
    EXPECT_EQ(played(), "Sound/ui_button_click.mp3 Sound/ui_hero_lvup.mp3");
    AudioManager.playEffect("");
    EXPECT_EQ(played(), "");
    EXPECT_NE(Log_Recent().back().find("playEffect file is nil"), std::string::npos);
    AudioManager.setSoundOff();
    EXPECT_EQ(Audio_MusicVolume() + Audio_EffectsVolume(), 0);
}
