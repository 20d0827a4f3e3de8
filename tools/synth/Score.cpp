/*
 * Reads a score and has its parts played, which leaves each with a list of notes timed in seconds.
 * The constructor first reads the instruments, then follows the form section by section,
 * collecting the chords and the time of each beat. Only when all times are known does a Performer
 * go through the sections for each part. Errors get the name of the section or instrument put in
 * front.
 */
#include "Score.h"
#include "Performer.h"
#include <algorithm>
#include <sstream>

int pitchOf(const std::string& name) {
    // The position of a letter is its distance from C in semitones. So "F#3" is 5 + 1 + 12 * 4 =
    // 54, and "C4" is 60.
    static const std::string letters = "C.D.EF.G.A.B";
    const std::size_t step = name.empty() ? std::string::npos : letters.find(name[0]);
    // Only a sign directly after the letter counts. What remains has to be a single digit.
    const bool sharp = name.find('#') == 1, flat = name.find('b') == 1;
    const std::string octave = name.substr(std::min<std::size_t>(name.size(), 1 + (sharp || flat)));
    if (step == std::string::npos || name[0] == '.' || octave.size() != 1 || octave[0] < '0' ||
        octave[0] > '9')
        throw std::runtime_error("there is no pitch " + name + "; the middle C is C4");
    return static_cast<int>(step) + sharp - flat + 12 * (octave[0] - '0' + 1);
}

namespace {
// The notes stay empty here; a Performer adds them later. Without `sound`, the part's name also
// selects the instrument file.
Part readPart(const std::string& name, const Json& json) {
    Fields fields(json);
    Part part;
    part.name = name;
    part.sound = fields.get("sound", name);
    part.gain = fromDecibels(fields.get("gain", 0.0));
    part.pan = fields.get("pan", 0.0);
    part.reverb = fields.get("reverb", 0.0);
    part.echo = fields.get("echo", 0.0);
    part.octave = fields.get("octave", 0);
    part.low = pitchOf(fields.get<std::string>("low", "C3"));
    part.voices = std::clamp(fields.get("voices", part.voices), 1, 6);
    part.legato = fields.get("legato", part.legato);
    part.strum = fields.get("strum", part.strum);
    part.late = fields.get("late", part.late);
    part.loose = fields.get("loose", part.loose);
    fields.end();
    return part;
}

// Returns the notes of an instrument as one text. `json` contains this text, or a list of texts, one for each
// phrase.
std::string lineOf(const Json& json) {
    if (json.is_string()) return json.get<std::string>();
    std::string line;
    // The bar line after each phrase makes the next one start a new bar. The empty bar this leaves
    // at the end is skipped by Notation::read().
    for (const Json& phrase : json) line += phrase.get<std::string>() + " | ";
    return line;
}
Section readSection(const Json& sections, const std::string& name, const Notation& notation, int depth = 0) {
    if (!sections.contains(name)) throw std::runtime_error("there is no section " + name);
    if (depth > 8) throw std::runtime_error("\"like\" leads back to the section itself");
    Fields fields(sections[name]);
    Section section;
    // Starts with a copy of the other section, which the settings below then replace. The limit on
    // the depth stops sections that refer to each other in a circle.
    if (const std::string like = fields.get<std::string>("like", ""); !like.empty())
        section = readSection(sections, like, notation, depth + 1);
    if (const std::string chords = fields.get<std::string>("chords", ""); !chords.empty()) {
        // `places` and `chords` are replaced together, because they belong together entry by
        // entry.
        section.places = notation.read(chords);
        section.chords.clear();
        for (const Token& token : section.places.tokens) section.chords.push_back(Chord::parse(token.text));
    }
    if (section.chords.empty()) throw std::runtime_error("the section has no chords");
    // The present value is the fallback, so what came from "like" stays if the setting is missing.
    section.dynamics = fields.get("dynamics", section.dynamics);
    section.tempo = fields.get("tempo", section.tempo);
    section.up = fields.get("up", section.up);
    if (const Json* play = fields.find("play"))
        for (const auto& [instrument, line] : play->items()) section.play[instrument] = line;
    fields.end();
    return section;
}

// Repeats an instrument's line until it has this many beats.
Line repeated(const Line& once, double beats) {
    if (once.beats > beats) throw std::runtime_error("the line is longer than the chords");
    Line line;
    while (once.beats > 0 && line.beats < beats) line.add(once);
    // The last repetition may reach too far: 12 beats for a section of 16 are added twice, and the
    // tokens from beat 16 on are removed. A line without beats stays empty instead of repeating
    // forever.
    std::erase_if(line.tokens, [&](const Token& token) { return token.beat >= beats; });
    return line;
}
} // namespace

Score::Score(const Json& json) {
    Fields fields(json);
    const int beats = std::clamp(fields.get("beats", 4), 1, 12);
    // Seconds for each beat: a tempo of 120 gives 0.5.
    beat = 60 / std::clamp(fields.get("tempo", 100.0), 20.0, 400.0);
    const int key = pitchOf(fields.get<std::string>("key", "C4"));
    const Notation notation(beats, fields.get("patterns", std::map<std::string, std::string>()));
    for (const auto& entry : fields.need("instruments").items())
        within("instrument " + entry.key(), [&] { parts.push_back(readPart(entry.key(), entry.value())); });

    const Json& sections = fields.need("sections");
    std::vector<std::pair<std::string, Section>> form;
    // Has one entry more than there are beats, the last being the end of the piece. The performers
    // keep a reference to it, so it has to be complete before the first one plays.
    std::vector<double> times{0}; // start of each beat, in seconds
    std::istringstream names(fields.need("form").get<std::string>());
    for (std::string name; names >> name;) {
        const Section section =
            within("section " + name, [&] { return readSection(sections, name, notation); });
        // The section's tempo is a factor: where it is 1.25, a beat of 0.5 s lasts 0.4 s.
        for (int i = 0; i < section.places.beats; i++)
            times.push_back(times.back() + beat / along(section.tempo, i / section.places.beats));
        // The loop over the parts below looks up only names it knows, so a misspelt instrument
        // would stay silent without this check.
        for (const auto& line : section.play.items())
            if (std::none_of(parts.begin(), parts.end(),
                             [&](const Part& part) { return part.name == line.key(); }))
                throw std::runtime_error("there is no instrument " + line.key());
        form.emplace_back(name, section);
    }
    fields.end();
    if (form.empty()) throw std::runtime_error("the form is empty");
    length = times.back();
    for (Part& part : parts) {
        // One performer plays all sections of a part, so the voicing leads on from the last chord
        // of one section into the next.
        Performer performer(part, beats, key, times);
        double start = 0;
        for (const auto& entry : form) {
            const Section& section = entry.second;
            if (section.play.contains(part.name))
                within("section " + entry.first + ", " + part.name, [&] {
                    const Line once = notation.read(lineOf(section.play[part.name]));
                    performer.play(repeated(once, section.places.beats), section, start);
                });
            // Also counts the sections in which the part rests, so that its later notes stay in
            // time with the other parts.
            start += section.places.beats;
        }
    }
}
