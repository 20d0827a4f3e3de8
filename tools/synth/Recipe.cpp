/*
 * Renders a recipe into finished samples. makeSound() reads the shared settings and lets
 * playEffect() or playScore() fill a Mix, whose three buffers Space::master() joins into one. Then
 * the loudness is set, peaks are limited, and sounds that don't loop are trimmed. The parts of a
 * score are rendered in threads of their own, which share only data that no longer changes.
 */
#include "Recipe.h"
#include "Score.h"
#include "Studio.h"
#include <algorithm>
#include <fstream>
#include <future>

namespace fs = std::filesystem;

namespace {
// For music that repeats: the file contains one round and this many seconds of the next. At its end the music
// jumps back by exactly one round. The same notes are fading out there, so no break is audible.
constexpr double Overlap = 9;

// `dry` is heard directly, the others are what goes to the room and to the echoes. All have the
// same length.
struct Mix {
    Samples dry, toRoom, toEchoes;
    explicit Mix(std::size_t count) : dry(count), toRoom(count), toEchoes(count) {}
};

struct Space {
    Room room;
    // `echoDelay`: delay of each echo, in seconds (in a score: in beats). `echoFeedback`: its loudness
    // compared with the echo before.
    double echoDelay = 0, echoFeedback = 0.35;
    explicit Space(Fields& fields) {
        if (const Json* json = fields.find("room")) {
            Fields of(*json);
            room.seconds = std::max(of.get("seconds", room.seconds), 0.05);
            room.damping = std::clamp(of.get("damping", room.damping), 0.0, 0.95);
            of.end();
        }
        if (const Json* json = fields.find("echo")) {
            Fields of(*json);
            echoDelay = of.get("after", 0.0);
            // The limit below 1 makes each echo quieter than the one before.
            echoFeedback = std::clamp(of.get("again", echoFeedback), 0.0, 0.9);
            of.end();
        }
    }
    // `unit` is the length in seconds of what `echoDelay` counts: 1 for effects, a beat for
    // scores. The echoes come first, because part of them also goes into the room. The mix can't
    // be used again, as its `dry` is moved out.
    Samples master(Mix& mix, double unit) const {
        if (echoDelay > 0) {
            const Samples repeated = echoes(mix.toEchoes, echoDelay * unit, echoFeedback);
            mix.dry.add(repeated, 1);
            mix.toRoom.add(repeated, 0.3);
        }
        mix.dry.add(inRoom(mix.toRoom, room), 1);
        removeRumble(mix.dry, 28);
        return std::move(mix.dry);
    }
};

Json readJson(const fs::path& file) {
    std::ifstream in(file);
    if (!in) throw std::runtime_error("there is no " + file.string());
    return within(file.filename().string(), [&] { return Json::parse(in); });
}

Sound playEffect(Fields& fields, const Space& space, int take) {
    const Instrument instrument(fields);
    Note note;
    note.pitch = pitchOf(fields.get<std::string>("note", "C4"));
    note.length = fields.get("length", 10.0);
    // Take 1 keeps the pitch, take 2 is 1.3 semitones lower, take 3 is 1.1 higher. Take 4 has the
    // pitch of take 1 again but another seed. Takes below 1 would give a negative index.
    constexpr double semitones[] = {0, -1.3, 1.1};
    note.pitch += semitones[(take - 1) % 3];
    note.seed = static_cast<std::uint32_t>(take);
    const double reverb = fields.get("reverb", 0.0), echo = fields.get("echoes", 0.0);
    // Leaves time for the room and for 8 echoes to fade: echoes 0.5 s apart add 4 s.
    const double after = (reverb > 0 ? space.room.seconds : 0) + (echo > 0 ? space.echoDelay * 8 : 0);
    Mix mix(static_cast<std::size_t>((instrument.lengthOf(note) + after) * Rate));
    instrument.play(note, mix.dry);
    // Comes before the sends, so that room and echoes get the equalized sound.
    equalize(mix.dry, instrument.tone);
    mix.toRoom.add(mix.dry, reverb);
    mix.toEchoes.add(mix.dry, echo);
    return {space.master(mix, 1)};
}

Samples playPart(const Part& part, const Instrument& instrument, std::size_t count, double roundLength) {
    Samples track(count);
    for (Note note : part.notes) {
        instrument.play(note, track);
        // For a loop, the start of the next round is played into the overlap, on top of the notes
        // that are still fading. A round length of 0 means no loop.
        note.time += roundLength;
        if (roundLength > 0 && note.time * Rate < static_cast<double>(count)) instrument.play(note, track);
    }
    equalize(track, instrument.tone);
    // Panning only makes the far side quieter: at 0.5 the right side keeps its gain and the left
    // has half.
    const auto right = static_cast<float>(part.gain * std::min(1.0, 1 + part.pan));
    const auto left = static_cast<float>(part.gain * std::min(1.0, 1 - part.pan));
    for (float& value : track.left) value *= left;
    for (float& value : track.right) value *= right;
    return track;
}

Sound playScore(const Json& json, const fs::path& folder, const Space& space, bool loop) {
    const Score score(json);
    std::vector<Instrument> instruments;
    double end = 0;
    for (const Part& part : score.parts) {
        const Json file = readJson(folder / (part.sound + ".json"));
        Fields fields(file);
        instruments.push_back(within(part.sound, [&] { return Instrument(fields); }));
        // Reports unknown settings in the instrument's file; the constructor has read its own by
        // now.
        fields.end();
        for (const Note& note : part.notes)
            end = std::max(end, note.time + instruments.back().lengthOf(note));
    }
    // The round is cut to whole samples, and the parts repeat after this length instead of
    // score.length, so that their second round matches the loop exactly.
    const auto round = static_cast<std::size_t>(score.length * Rate);
    const auto overlap = static_cast<std::size_t>(Overlap * Rate);
    const std::size_t count =
        loop ? round + overlap : static_cast<std::size_t>((end + space.room.seconds) * Rate);
    // The threads refer to `score` and `instruments`, so both have to be complete and stay
    // unchanged. Declared after them, the futures are destroyed first and wait for their threads,
    // also after an exception.
    std::vector<std::future<Samples>> tracks;
    for (std::size_t i = 0; i < instruments.size(); i++)
        tracks.push_back(std::async(std::launch::async, playPart, std::cref(score.parts[i]),
                                    std::cref(instruments[i]), count,
                                    loop ? static_cast<double>(round) / Rate : 0));
    Mix mix(count);
    for (std::size_t i = 0; i < instruments.size(); i++) {
        // get() waits for the thread and passes on its exception. The sum is made in the order of
        // the parts, whichever finishes first.
        const Samples track = tracks[i].get();
        mix.dry.add(track, 1);
        mix.toRoom.add(track, score.parts[i].reverb);
        mix.toEchoes.add(track, score.parts[i].echo);
    }
    Sound sound{space.master(mix, score.beat)};
    // A round of 60 s gives 69 s of samples: they play to the end, then jump from 69 s back to 9
    // s.
    if (loop) sound.loopStart = overlap, sound.loopLength = round;
    return sound;
}

// Removes the silence at the end, and fades out.
void trim(Samples& sound) {
    std::size_t end = sound.size();
    while (end > 0 && std::abs(sound.left[end - 1]) + std::abs(sound.right[end - 1]) < 6e-4f) end--;
    sound.left.resize(end);
    sound.right.resize(end);
    // At most 20 ms. `share` is 0 at the last sample and grows towards the front; an empty sound
    // has no fade.
    const std::size_t fade = std::min<std::size_t>(end, Rate / 50);
    for (std::size_t i = 0; i < fade; i++) {
        const float share = static_cast<float>(i) / static_cast<float>(fade);
        sound.left[end - 1 - i] *= share;
        sound.right[end - 1 - i] *= share;
    }
}
} // namespace

int takesOf(const fs::path& recipe) { return readJson(recipe).value("takes", 1); }

Sound makeSound(const fs::path& recipe, const fs::path& instruments, int take) {
    const Json json = readJson(recipe);
    Fields fields(json);
    const Space space(fields);
    const Json* score = fields.find("score");
    const bool loop = fields.get("loop", false);
    const double level = fields.get("loudness", score ? -17.0 : -20.0);
    Sound sound = score ? playScore(*score, instruments, space, loop) : playEffect(fields, space, take);
    // Only marks the setting as known, because takesOf() is what uses it.
    fields.get("takes", 1);
    // Has to follow the rendering, since playEffect() reads its settings from the same object.
    fields.end();
    // A sound measured at -23 that should have -17 is raised by 6 dB, about twice the amplitude.
    // The limiter comes after this, because the gain can lift the peaks.
    const double gain = fromDecibels(level - loudness(sound.samples, !loop));
    for (auto* side : {&sound.samples.left, &sound.samples.right})
        for (float& value : *side) value *= static_cast<float>(gain);
    limit(sound.samples, -1.5);
    // A loop keeps its full length, since its loop points reach to the last sample.
    if (!loop) trim(sound.samples);
    return sound;
}
