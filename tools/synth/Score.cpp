#include "Score.h"
#include "Chord.h"
#include "Notation.h"
#include <algorithm>
#include <sstream>

namespace {
// Control points spread evenly over a section.
double along(const std::vector<double>& points, double share) {
    if (points.empty()) return 1;
    const double place = std::clamp(share, 0.0, 1.0) * static_cast<double>(points.size() - 1);
    const auto i = std::min(static_cast<std::size_t>(place), points.size() - 1);
    const double next = points[std::min(i + 1, points.size() - 1)];
    return points[i] + (next - points[i]) * (place - static_cast<double>(i));
}

struct Section {
    std::vector<Chord> chords;
    Line places; // of the chords
    std::vector<double> dynamics, tempo;
    int key = 0;
    Json play;
};

Section readSection(const Json& sections, const std::string& name, const Notation& notation,
                    const std::string& place, int depth = 0) {
    if (depth > 8) throw std::runtime_error(place + ": section " + name + " is like itself");
    if (!sections.contains(name)) throw std::runtime_error(place + ": there is no section " + name);
    Fields fields(sections[name], place + ", section " + name);
    Section section;
    if (const std::string like = fields.get<std::string>("like", ""); !like.empty())
        section = readSection(sections, like, notation, place, depth + 1);
    if (const std::string chords = fields.get<std::string>("chords", ""); !chords.empty()) {
        section.places = notation.read(chords);
        section.chords.clear();
        for (const Token& token : section.places.tokens) section.chords.push_back(Chord::parse(token.text));
    }
    section.dynamics = fields.get("dynamics", section.dynamics);
    section.tempo = fields.get("tempo", section.tempo);
    section.key = fields.get("up", section.key);
    if (const Json* play = fields.find("play"))
        for (const auto& [instrument, line] : play->items()) section.play[instrument] = line;
    fields.end();
    if (section.chords.empty()) throw std::runtime_error(place + ", section " + name + " has no chords");
    return section;
}
} // namespace

int pitchOf(const std::string& name) {
    static const std::string letters = "C.D.EF.G.A.B";
    const std::size_t step = name.empty() ? std::string::npos : letters.find(name[0]);
    const bool sharp = name.find('#') == 1, flat = name.find('b') == 1;
    const std::string octave = name.substr(std::min<std::size_t>(name.size(), 1 + (sharp || flat)));
    if (step == std::string::npos || name[0] == '.' || octave.size() != 1 || octave[0] < '0' ||
        octave[0] > '9')
        throw std::runtime_error("there is no pitch " + name + "; the middle C is C4");
    return static_cast<int>(step) + sharp - flat + 12 * (octave[0] - '0' + 1);
}

namespace {
// Plays lines the way people do: a little early or late, the first beat firmer, no two notes alike.
class Performer {
  public:
    Performer(int beatsOfABar, int itsKey, std::vector<double> itsTimes)
        : beats(beatsOfABar), key(itsKey), times(std::move(itsTimes)) {}

    void play(Part& part, const Line& line, const Section& section, double start, std::vector<int>& voicing) {
        Noise chance(
            static_cast<std::uint32_t>(std::hash<std::string>{}(part.name) + 7 * part.notes.size() + 1));
        std::size_t chord = 0;
        auto lead = [&] {
            voicing = section.chords[chord].voiced(key + section.key, part.low, part.voices, voicing);
        };
        lead();
        for (const Token& token : line.tokens) {
            while (chord + 1 < section.places.tokens.size() &&
                   section.places.tokens[chord + 1].beat <= token.beat + 1e-6)
                chord++, lead();
            if (token.text == ".") continue;
            std::string text = token.text;
            double velocity =
                0.7 * along(section.dynamics, token.beat / section.places.beats) * weight(token.beat);
            bool glides = false;
            for (; std::string("!?~").find(text.back()) != std::string::npos; text.pop_back()) {
                velocity *= text.back() == '!' ? 1.25 : text.back() == '?' ? 0.65 : 1;
                glides |= text.back() == '~';
            }
            const auto pitches = pitchesOf(text, part, section.chords[chord], key + section.key, voicing);
            const double late = part.late + part.loose * chance.next(), from = at(start + token.beat);
            const double length = (at(start + token.beat + token.beats) - from) * part.legato;
            for (std::size_t i = 0; i < pitches.size(); i++) {
                Note note;
                note.time = std::max(0.0, from + late + part.strum * static_cast<double>(i));
                note.length = length;
                note.pitch = pitches[i];
                note.velocity = std::clamp(velocity * (1 + 0.06 * chance.next()), 0.03, 1.3);
                note.from = glides && !part.notes.empty() ? part.notes.back().pitch - note.pitch : 0;
                note.seed = static_cast<std::uint32_t>(part.notes.size()) * 131 + 17;
                part.notes.push_back(note);
            }
        }
    }
    double at(double beat) const {
        const auto i = std::min(static_cast<std::size_t>(beat), times.size() - 2);
        return times[i] + (times[i + 1] - times[i]) * (beat - static_cast<double>(i));
    }

  private:
    double weight(double beat) const {
        const double place = std::fmod(beat + 1e-6, beats), part = std::fmod(place, 1.0);
        if (part > 0.01) return std::abs(part - 0.5) < 0.01 ? 0.93 : 0.88;
        return place < 0.01 ? 1.06 : std::abs(place - beats / 2.0) < 0.01 ? 1.02 : 0.98;
    }

    static int above(int pitch, int from) { return ((pitch - from) % 12 + 12) % 12; }

    // "5", "#4'", "a" to "h" of the chord from below, "*" all of it, "R" its bass, "F" its fifth above that, "x" a
    // hit; several at once are joined with "+".
    static std::vector<int> pitchesOf(const std::string& text, const Part& part, const Chord& chord, int key,
                                      const std::vector<int>& voicing) {
        static constexpr std::array Steps{0, 2, 4, 5, 7, 9, 11};
        std::vector<int> pitches;
        std::istringstream names(text);
        for (std::string name; std::getline(names, name, '+');) {
            int shift = 12 * part.octave;
            for (; !name.empty() && (name.back() == '\'' || name.back() == ','); name.pop_back())
                shift += name.back() == ',' ? -12 : 12;
            if (name.size() == 2 && (name[0] == '#' || name[0] == 'b'))
                shift += name[0] == '#' ? 1 : -1, name.erase(0, 1);
            const char letter = name.size() == 1 ? name[0] : ' ';
            const int bass = part.low + above(key + chord.bass, part.low);
            if (letter >= '1' && letter <= '7')
                pitches.push_back(key + Steps[static_cast<std::size_t>(letter - '1')] + shift);
            else if (letter >= 'a' && letter <= 'h') {
                const int i = letter - 'a', count = static_cast<int>(voicing.size());
                pitches.push_back(voicing[static_cast<std::size_t>(i % count)] + 12 * (i / count) + shift);
            } else if (letter == '*')
                for (int pitch : voicing) pitches.push_back(pitch + shift);
            else if (letter == 'R' || letter == 'F')
                pitches.push_back(letter == 'R' ? bass + shift
                                                : bass + above(key + chord.fifth, bass) + shift);
            else if (letter == 'x')
                pitches.push_back(60 + shift);
            else
                throw std::runtime_error("there is no note " + text);
        }
        return pitches;
    }

    int beats, key;
    std::vector<double> times; // of the beats
};

Part readPart(const std::string& name, const Json& json, const std::string& place) {
    Fields fields(json, place + ", instrument " + name);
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

std::string lineOf(const Json& json) { // a text, or one for each phrase
    if (json.is_string()) return json.get<std::string>();
    std::string line;
    for (const Json& phrase : json) line += phrase.get<std::string>() + " | ";
    return line;
}
} // namespace

Score::Score(const Json& json, const std::string& place) {
    Fields fields(json, place);
    const int beats = fields.get("beats", 4);
    beat = 60 / std::clamp(fields.get("tempo", 100.0), 20.0, 400.0);
    const int key = pitchOf(fields.get<std::string>("key", "C4"));
    const Notation notation(beats, fields.get("patterns", std::map<std::string, std::string>()));
    for (const auto& [name, entry] : fields.need("instruments").items())
        parts.push_back(readPart(name, entry, place));

    std::vector<std::pair<std::string, Section>> form;
    std::vector<double> times{0};
    std::istringstream names(fields.need("form").get<std::string>());
    for (std::string name; names >> name;) {
        form.emplace_back(name, readSection(fields.need("sections"), name, notation, place));
        const Section& section = form.back().second;
        for (const auto& [instrument, line] : section.play.items())
            if (std::none_of(parts.begin(), parts.end(),
                             [&](const Part& part) { return part.name == instrument; }))
                throw std::runtime_error(place + ", section " + name + ": there is no instrument " +
                                         instrument);
        for (int i = 0; i < section.places.beats; i++)
            times.push_back(times.back() + beat / along(section.tempo, i / section.places.beats));
    }
    length = times.back();
    Performer performer(beats, key, times);
    for (Part& part : parts) {
        double start = 0;
        std::vector<int> voicing;
        for (const auto& [name, section] : form) {
            if (section.play.contains(part.name)) try {
                    const Line once = notation.read(lineOf(section.play[part.name]));
                    if (once.beats > section.places.beats)
                        throw std::runtime_error("it is longer than the chords");
                    Line line;
                    while (once.beats > 0 && line.beats < section.places.beats) line.add(once);
                    std::erase_if(line.tokens,
                                  [&](auto& token) { return token.beat >= section.places.beats; });
                    performer.play(part, line, section, start, voicing);
                } catch (const std::exception& problem) {
                    throw std::runtime_error(place + ", section " + name + ", " + part.name + ": " +
                                             problem.what());
                }
            start += section.places.beats;
        }
    }
}
