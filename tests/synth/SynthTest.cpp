#include "synth/Chord.h"
#include "synth/Recipe.h"
#include "synth/Score.h"
#include "synth/Studio.h"
#include "TempPath.h"
#include <algorithm>
#include <fstream>
#include <gtest/gtest.h>
#include <numbers>

namespace fs = std::filesystem;

// Returns how strong a frequency is in the samples between `from` and `to`, given in seconds.
static double strength(const std::vector<float>& samples, double hertz, double from, double to) {
    double sine = 0, cosine = 0;
    for (auto i = static_cast<std::size_t>(from * Rate); i < static_cast<std::size_t>(to * Rate); i++) {
        const double angle = 2 * std::numbers::pi * hertz * static_cast<double>(i) / Rate;
        sine += samples[i] * std::sin(angle);
        cosine += samples[i] * std::cos(angle);
    }
    return std::hypot(sine, cosine);
}

TEST(Instrument, SoundsAtThePitchOfTheNote) {
    for (const char* wave : {R"("saw")", R"("string")", "[1, 0.3]"})
        for (double pitch : {43.0, 69.0, 86.0}) {
            const Json json = Json::parse(
                std::string(R"({ "layers": [{ "envelope": [0.001, 1, 1, 0.1], "wave": )") + wave + "}] }");
            Fields fields(json);
            const Instrument instrument(fields);
            Note note;
            note.pitch = pitch;
            note.length = 1;
            Samples samples(Rate);
            instrument.play(note, samples);
            const double right = strength(samples.left, hertzOf(pitch), 0.1, 0.9);
            for (double cents : {-15, 15})
                EXPECT_GT(right, strength(samples.left, hertzOf(pitch + cents / 100), 0.1, 0.9))
                    << wave << pitch;
        }
}

TEST(Chord, VoicesMoveAsLittleAsTheyCan) {
    const int key = 62;
    std::vector<int> before;
    for (const char* name : {"I", "V/3", "vi7", "IVadd9", "iv6", "bVII", "V7sus4", "I"}) {
        const Chord chord = Chord::parse(name);
        const auto notes = chord.voiced(key, 57, 4, before);
        ASSERT_EQ(notes.size(), 4u);
        for (int tone : chord.tones)
            EXPECT_TRUE(
                std::any_of(notes.begin(), notes.end(), [&](int n) { return (n - key - tone) % 12 == 0; }))
                << name << " lacks " << tone;
        for (std::size_t i = 0; i < before.size(); i++) EXPECT_LE(std::abs(notes[i] - before[i]), 5) << name;
        before = notes;
    }
    EXPECT_EQ(Chord::parse("V/3").bass, 11);
    EXPECT_THROW(Chord::parse("VIII"), std::exception);
    EXPECT_THROW(Chord::parse("Imin"), std::exception);
}

static std::vector<Note> notesOf(const std::string& chords, const std::string& line) {
    const Json json{{"tempo", 60},
                    {"key", "C4"},
                    {"instruments", {{"x", {{"loose", 0}, {"low", "C3"}}}}},
                    {"patterns", {{"p", "1 5"}}},
                    {"sections", {{"A", {{"chords", chords}, {"play", {{"x", line}}}}}}},
                    {"form", "A"}};
    return Score(json).parts[0].notes;
}

TEST(Score, TheNotesOfABarShareItsTime) {
    const struct {
        const char* line;
        std::vector<double> timesAndPitches;
    } cases[] = {
        {"1 - 5' . | 3", {0, 60, 2, 79, 4, 64}},
        {"1 [2 3] #4 b6,", {0, 60, 1, 62, 1.5, 64, 2, 66, 3, 56, 4, 60, 5, 62, 5.5, 64, 6, 66, 7, 56}},
        {"@p | %", {0, 60, 2, 67, 4, 60, 6, 67}},
        {"R F | R", {0, 48, 2, 55, 4, 55}}, // the chord's fifth, also over another bass
        {"1+3 - - -", {0, 60, 0, 64, 4, 60, 4, 64}}};
    for (const auto& [line, expected] : cases) {
        std::vector<double> found;
        for (const Note& note : notesOf("I | V", line)) found.insert(found.end(), {note.time, note.pitch});
        ASSERT_EQ(found.size(), expected.size()) << line;
        for (std::size_t i = 0; i < found.size(); i++) EXPECT_NEAR(found[i], expected[i], 1e-3) << line;
    }
    for (const char* wrong : {"1 2 3 4 5", "8", "1 [2 3", "@q", "1 | 2 | 3"})
        EXPECT_THROW(notesOf("I | V", wrong), std::exception) << wrong;
}

class Recipe : public ::testing::Test {
  protected:
    Recipe() : folder(tempPath()) { fs::create_directories(folder); }
    ~Recipe() override { fs::remove_all(folder); }
    Sound make(const std::string& text) {
        std::ofstream(folder / "test.json") << text;
        return makeSound(folder / "test.json", NIMBUS_SOURCE_DIR "/art/Sound/instruments");
    }
    fs::path folder;
};

TEST_F(Recipe, IsAsLoudAsItSaysAndNeverTooLoud) {
    const Sound sound = make(
        R"({ "loudness": -20, "layers": [{ "wave": "noise", "envelope": [0.01, 1, 1, 0.1] }], "length": 1 })");
    EXPECT_NEAR(loudness(sound.samples, true), -20, 0.5);
    const Sound loud = make(R"({ "loudness": 0, "layers": [{ "wave": "noise" }] })");
    EXPECT_LE(*std::max_element(loud.samples.left.begin(), loud.samples.left.end()), 0.85f);
}

TEST_F(Recipe, ALoopRepeatsWithoutAGap) {
    const Sound sound = make(
        R"({ "loop": true, "score": { "tempo": 240, "instruments": { "harp": { "reverb": 0.3 }, "flute": {} },
        "sections": { "A": { "chords": "I | IV | V | I", "play": { "harp": "R b c d", "flute": "1 2 3 5" } } },
        "form": "A A A" } })");
    ASSERT_EQ(sound.loopStart + sound.loopLength, sound.samples.size());
    const auto& all = sound.samples.left;
    double music = 0, difference = 0;
    for (std::size_t i = 1; i <= Rate / 10; i++) {
        music += std::pow(all[all.size() - i], 2);
        difference += std::pow(all[all.size() - i] - all[sound.loopStart - i], 2);
    }
    EXPECT_LT(difference, music / 1000);
}

TEST_F(Recipe, ErrorsNameTheMistake) {
    const std::pair<const char*, const char*> cases[] = {
        {R"({ "layers": [{ "wave": "noise", "gian": 3 }] })", "gian"},
        {R"({ "layers": [{ "wave": "sinus" }] })", "sinus"},
        {R"({ "layers": [{ "wave": "noise", "gain": "loud" }] })", "gain"},
        {R"({ "layers": [{ "wave": "noise" }] )", "test.json"},
        {R"({ "score": { "instruments": { "kazoo": {} }, "sections": { "A": { "chords": "I" } }, "form": "A" } })",
         "kazoo"},
        {R"({ "score": { "instruments": {}, "sections": { "A": { "chords": "I" } }, "form": "A B" } })",
         "B"}};
    for (const auto& [text, name] : cases) try {
            make(text);
            ADD_FAILURE() << text;
        } catch (const std::exception& problem) {
            EXPECT_NE(std::string(problem.what()).find(name), std::string::npos) << problem.what();
        }
}
