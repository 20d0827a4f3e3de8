#include "engine/Audio.h"
#include "core/Files.h"
#include "core/Log.h"
#include "engine/OutputGuard.h"
#include "TempPath.h"
#include <chrono>
#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>
#include <thread>

// Runs each test twice: without an audio device, and with SDL's dummy device, which discards the sound.
class AudioTest : public ::testing::TestWithParam<bool> {
  protected:
    AudioTest() : folder(tempPath()) {
        std::filesystem::create_directories(folder + "/Sound");
        write("Sound/long.wav", 10);
        write("Sound/short.wav", 0.3);
        write("Sound/other.wav", 10);
        Files.searchPaths = {folder};
        Log.toConsole = false;
        setenv("SDL_AUDIODRIVER", "dummy", 1);
        if (!GetParam()) return;
        EXPECT_TRUE(Audio_Open());
        // SDL can't pause sounds in the first millisecond after it was started, so waits until that is over.
        std::this_thread::sleep_for(std::chrono::milliseconds(5));
    }
    ~AudioTest() override {
        Audio_Background(false);
        Audio_StopMusic();
        Audio_StopEffects();
        Audio_Close();
        unsetenv("SDL_AUDIODRIVER");
        Log.toConsole = true;
        std::filesystem::remove_all(folder);
    }
    // Writes a file of equal samples, with 8 bits and 8000 samples per second. By default it is silent.
    void write(const std::string& name, double seconds, char sample = '\x80') const {
        auto number = [](std::uint32_t value, int bytes) {
            std::string text;
            for (int i = 0; i < bytes; i++) text += static_cast<char>(value >> (8 * i));
            return text;
        };
        const auto size = static_cast<std::uint32_t>(8000 * seconds);
        Files_Write(folder + "/" + name, "RIFF" + number(size + 36, 4) + "WAVEfmt " + number(16, 4) +
                                             number(1, 2) + number(1, 2) + number(8000, 4) + number(8000, 4) +
                                             number(1, 2) + number(8, 2) + "data" + number(size, 4) +
                                             std::string(size, sample));
    }
    std::string folder;
};
INSTANTIATE_TEST_SUITE_P(Device, AudioTest, ::testing::Bool());

TEST_P(AudioTest, OneTrackPlaysUntilItIsStopped) {
    EXPECT_FALSE(Audio_MusicPlaying());
    Audio_PlayMusic("Sound/long.wav");
    EXPECT_TRUE(Audio_MusicPlaying());
    Audio_PauseMusic();
    EXPECT_FALSE(Audio_MusicPlaying());
    Audio_ResumeMusic();
    EXPECT_TRUE(Audio_MusicPlaying());
    Audio_PauseMusic();
    Audio_PlayMusic("Sound/other.wav"); // a new track is not paused
    EXPECT_TRUE(Audio_MusicPlaying());
    Audio_StopMusic();
    EXPECT_FALSE(Audio_MusicPlaying());
}

TEST_P(AudioTest, MissingMusicDoesNotPlay) {
    Audio_PlayMusic("Sound/long.wav");
    Audio_PlayMusic("Sound/nowhere.wav");
    EXPECT_FALSE(Audio_MusicPlaying());
}

TEST_P(AudioTest, EffectsArePausedAndStoppedTogether) {
    Audio_PlayEffect("Sound/long.wav", true);
    const int second = Audio_PlayEffect("Sound/other.wav", true);
    EXPECT_EQ(Audio_EffectsPlaying(), 2);
    Audio_PauseEffects();
    EXPECT_EQ(Audio_EffectsPlaying(), 0);
    Audio_PlayEffect("Sound/long.wav", true); // a new effect starts although the others are paused
    EXPECT_EQ(Audio_EffectsPlaying(), 1);
    Audio_ResumeEffects();
    EXPECT_EQ(Audio_EffectsPlaying(), 3);
    Audio_StopEffect(second);
    Audio_StopEffect(second);
    EXPECT_EQ(Audio_EffectsPlaying(), 2);
    Audio_StopEffects();
    EXPECT_EQ(Audio_EffectsPlaying(), 0);
}

TEST_P(AudioTest, ComesBackFromTheBackgroundAsItWas) {
    Audio_PlayMusic("Sound/long.wav");
    Audio_PauseMusic();
    Audio_PlayEffect("Sound/long.wav", true);
    Audio_PauseEffects();
    Audio_PlayEffect("Sound/other.wav", true);
    Audio_Background(true);
    EXPECT_EQ(Audio_PlayEffect("Sound/short.wav"), 0);
    Audio_Background(false);
    EXPECT_FALSE(Audio_MusicPlaying());
    EXPECT_EQ(Audio_EffectsPlaying(), 1);
    Audio_Background(true);
    Audio_ResumeMusic(); // takes effect once the game is back in the foreground
    Audio_Background(false);
    EXPECT_TRUE(Audio_MusicPlaying());
}

TEST_P(AudioTest, AMissingFileIsLoggedAndAnotherFormatTaken) {
    const int before = Log.errors;
    EXPECT_NE(Audio_PlayEffect("Sound/long.mp3"), 0);
    EXPECT_EQ(Log.errors, before);
    EXPECT_EQ(Audio_PlayEffect("Sound/nothing" + std::to_string(GetParam()) + ".mp3"), 0);
    EXPECT_EQ(Log.errors, before + 1);
    EXPECT_EQ(Audio_RequestedSounds().back().substr(0, 13), "Sound/nothing");
    Audio_Step();
    EXPECT_TRUE(Audio_RequestedSounds().empty()) << "the list of sounds must not grow for the whole game";
}

class AudioDeviceTest : public AudioTest {};
INSTANTIATE_TEST_SUITE_P(Device, AudioDeviceTest, ::testing::Values(true));

TEST_P(AudioDeviceTest, AnEffectPausesInTheBackgroundAndThenEnds) {
    Audio_PlayEffect("Sound/short.wav");
    Audio_Background(true);
    std::this_thread::sleep_for(std::chrono::milliseconds(500)); // longer than the sound lasts
    EXPECT_EQ(Audio_EffectsPlaying(), 1);
    Audio_Background(false);
    for (int i = 0; i < 500 && Audio_EffectsPlaying(); i++)
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
    EXPECT_EQ(Audio_EffectsPlaying(), 0);
}

TEST_P(AudioDeviceTest, ABrokenFileIsSilent) {
    Files_Write(folder + "/Sound/broken.ogg", "OggS, and then nothing of the kind");
    Audio_PlayMusic("Sound/broken.mp3");
    EXPECT_FALSE(Audio_MusicPlaying());
    EXPECT_EQ(Audio_PlayEffect("Sound/broken.mp3"), 0);
}

// Lets SDL write the sound to a file, faster than a device would play it, and listens to that file.
class AudioOutputTest : public AudioTest {
  protected:
    AudioOutputTest() {
        setenv("SDL_AUDIODRIVER", "disk", 1);
        setenv("SDL_DISKAUDIOFILE", heard.c_str(), 1);
        setenv("SDL_DISKAUDIODELAY", "1", 1);
        EXPECT_TRUE(Audio_Open());
    }
    float loudness() const {
        constexpr std::uintmax_t fading = 1 << 16; // bytes: after a change, the sound fades in or out
        std::vector<float> samples(4096);
        const std::uintmax_t begin = std::filesystem::file_size(heard) + fading,
                             end = begin + samples.size() * sizeof(float);
        for (int i = 0; i < 5000 && std::filesystem::file_size(heard) < end; i++)
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        std::ifstream file(heard, std::ios::binary);
        file.seekg(static_cast<std::streamoff>(begin));
        file.read(reinterpret_cast<char*>(samples.data()), static_cast<std::streamsize>(end - begin));
        EXPECT_TRUE(file);
        const auto [lowest, highest] = std::ranges::minmax(samples);
        return std::max(-lowest, highest);
    }
    const std::string heard = folder + "/heard";
};
INSTANTIATE_TEST_SUITE_P(Device, AudioOutputTest, ::testing::Values(false)); // opens its device itself

TEST_P(AudioOutputTest, ThePlayerHearsWhatPlays) {
    write("Sound/loud.wav", 1, '\xC0');
    const struct {
        const char* what;
        std::function<void()> change;
        bool isHeard;
    } steps[] = {
        {"nothing yet", [] {}, false},
        {"music", [] { Audio_PlayMusic("Sound/loud.wav", true); }, true},
        {"paused music", Audio_PauseMusic, false},
        {"resumed music", Audio_ResumeMusic, true},
        {"music in the background", [] { Audio_Background(true); }, false},
        {"music in the foreground", [] { Audio_Background(false); }, true},
        {"music without volume", [] { Audio_SetMusicVolume(0); }, false},
        {"music with volume", [] { Audio_SetMusicVolume(1); }, true},
        {"stopped music", Audio_StopMusic, false},
        {"effect", [] { Audio_PlayEffect("Sound/loud.wav", true); }, true},
        {"paused effect", Audio_PauseEffects, false},
        {"resumed effect", Audio_ResumeEffects, true},
        {"effect in the background", [] { Audio_Background(true); }, false},
        {"effect in the foreground", [] { Audio_Background(false); }, true},
        {"effect without volume", [] { Audio_SetEffectsVolume(0); }, false},
        {"effect with volume", [] { Audio_SetEffectsVolume(1); }, true},
        {"stopped effect", Audio_StopEffects, false},
    };
    for (const auto& it : steps) {
        it.change();
        EXPECT_EQ(loudness() > 0.1f, it.isHeard) << it.what;
    }
    for (int i = 0; i < 6; i++) Audio_PlayEffect("Sound/loud.wav", true);
    EXPECT_LE(loudness(), 0.98f) << "louder sound would be distorted";
}

// Returns stereo samples in which `voices` equal sounds play a tone together. Each sound adds a third of the
// full loudness, so more than three are too loud.
static std::vector<float> tone(int voices, std::size_t frames) {
    std::vector<float> samples;
    for (std::size_t i = 0; i < frames; i++)
        samples.insert(samples.end(), 2,
                       static_cast<float>(voices * 0.33 * std::sin(static_cast<double>(i) * 0.06 + 1)));
    return samples;
}

TEST(OutputGuard, SoundThatIsCutOffDoesNotClickAndLoudSoundsDoNotDistort) {
    OutputGuard guard;
    std::vector<float> all;
    auto play = [&](std::vector<float> samples) {
        guard.process(samples.data(), samples.size() / 2);
        all.insert(all.end(), samples.begin(), samples.end());
    };
    play(std::vector<float>(2048));
    // The tone begins and ends in the middle of a wave. This would click without announceJump().
    for (int i = 0; i < 2; i++) {
        guard.announceJump();
        play(tone(1, 1024));
        guard.announceJump();
        play(std::vector<float>(2048));
    }
    for (std::size_t i = 2; i < all.size(); i++) ASSERT_LT(std::abs(all[i] - all[i - 2]), 0.03) << i;
    EXPECT_LT(std::abs(all.back()), 0.01);
    play(tone(6, 1024));
    for (float sample : all) ASSERT_LE(std::abs(sample), 0.98f);
}

TEST_P(AudioTest, AnEffectStartedSeveralTimesAtOncePlaysOnce) {
    for (int hero = 0; hero < 6; ++hero) EXPECT_NE(Audio_PlayEffect("Sound/long.wav"), 0);
    if (GetParam()) EXPECT_EQ(Audio_EffectsPlaying(), 1);
}

TEST_P(AudioTest, ASoundCanBePreloadedRightAfterAPatch) {
    write("Sound/blow.wav", 0.3);
    write("Sound/blow_2.wav", 0.3);
    for (int time = 0; time < 2; ++time) {
        Files_Patched();
        Audio_LoadEffect("Sound/blow.wav");
        EXPECT_NE(Audio_PlayEffect("Sound/blow.wav"), 0);
        Audio_Step();
    }
}
