/*
 * Turns the tokens of a line into notes with a time in seconds, a pitch and a loudness, and
 * appends them to the part. For each token the line's play() first moves on to the chord at that
 * beat, then the token's play() works out time and velocity, and pitchesOf() finds the pitches.
 * The voicing and the random numbers carry on from one call to the next, so a part's sections have
 * to be played in order by the same Performer.
 */
#include "Performer.h"
#include <algorithm>
#include <sstream>

// Without points the result is 1, which changes nothing as a factor. With the points 1, 0.5, 1 a
// share of 0.25 lies halfway between the first two and gives 0.75.
double along(const std::vector<double>& points, double share) {
    if (points.empty()) return 1;
    const double place = std::clamp(share, 0.0, 1.0) * static_cast<double>(points.size() - 1);
    const auto i = std::min(static_cast<std::size_t>(place), points.size() - 1);
    const double next = points[std::min(i + 1, points.size() - 1)];
    return points[i] + (next - points[i]) * (place - static_cast<double>(i));
}

// The seed depends on the name alone, so a part is played the same way each time. The cast gives
// the same result whether char is signed or not.
std::uint32_t Performer::seedOf(const std::string& name) {
    std::uint32_t seed = 1;
    for (const char letter : name) seed = seed * 31 + static_cast<std::uint8_t>(letter);
    return seed;
}

// `times` needs at least two entries. Beats after the last entry continue at the speed of the last
// beat: with 0, 0.5, 1.1, beat 1.5 is at 0.8 s and beat 3 at 1.7 s.
double Performer::at(double beat) const {
    const auto i = std::min(static_cast<std::size_t>(beat), times.size() - 2);
    return times[i] + (times[i + 1] - times[i]) * (beat - static_cast<double>(i));
}

// In a bar of 4, beat 0 gets 1.06, beat 2 gets 1.02, beats 1 and 3 get 0.98, the halves between
// them 0.93 and other places 0.88. The tiny offset keeps a beat just below a whole number, from
// rounding, in the right place.
double Performer::weight(double beat) const {
    const double place = std::fmod(beat + 1e-6, beats), off = std::fmod(place, 1.0);
    if (off > 0.01) return std::abs(off - 0.5) < 0.01 ? 0.93 : 0.88;
    return place < 0.01 ? 1.06 : std::abs(place - beats / 2.0) < 0.01 ? 1.02 : 0.98;
}

// `start` is the beat of the piece at which the section begins; the tokens count from there. The
// section needs at least one chord, and `chords` and `places` have to match entry by entry.
void Performer::play(const Line& line, const Section& section, double start) {
    const auto& places = section.places.tokens;
    std::size_t chord = 0;
    auto lead = [&] {
        // The previous voicing goes in and the new one replaces it, so chords are also voiced in
        // passing when no token falls on them.
        voicing = section.chords[chord].voiced(key + section.up, part.low, part.voices, voicing);
    };
    lead();
    for (const Token& token : line.tokens) {
        while (chord + 1 < places.size() && places[chord + 1].beat <= token.beat + 1e-6) chord++, lead();
        if (token.text != ".") play(token, section, section.chords[chord], start);
    }
}

void Performer::play(const Token& token, const Section& section, const Chord& chord, double start) {
    std::string text = token.text;
    double velocity = 0.7 * along(section.dynamics, token.beat / section.places.beats) * weight(token.beat);
    bool glides = false;
    // Marks can be combined, such as "1!~", and repeated: "!!" gives 1.25 * 1.25. The last
    // character stays, even if it is a mark.
    for (; text.size() > 1 && std::string("!?~").find(text.back()) != std::string::npos; text.pop_back()) {
        velocity *= text.back() == '!' ? 1.25 : text.back() == '?' ? 0.65 : 1;
        glides |= text.back() == '~';
    }
    const double late = part.late + part.loose * chance.next(), from = at(start + token.beat);
    // Measured between two beats in seconds, so the length follows the tempo; `late` moves the
    // note without shortening it.
    const double length = (at(start + token.beat + token.beats) - from) * part.legato;
    double strum = 0;
    for (const int pitch : pitchesOf(text, chord, key + section.up)) {
        // After a note at 60, a gliding 64 gets `from` -4, so it starts at 60. The first note of a
        // part has nothing to glide from.
        const double before = part.notes.empty() ? pitch : part.notes.back().pitch;
        part.notes.push_back({.time = std::max(0.0, from + late + strum),
                              .length = length,
                              .pitch = static_cast<double>(pitch),
                              .velocity = std::clamp(velocity * (1 + 0.06 * chance.next()), 0.03, 1.3),
                              .from = glides ? before - pitch : 0,
                              .seed = static_cast<std::uint32_t>(part.notes.size()) * 131 + 17});
        strum += part.strum;
    }
}

// Semitones from `from` up to the next note of this name, 0 to 11. As % keeps the sign, 55 above
// 60 is first -5, then 7.
static int above(int pitch, int from) { return ((pitch - from) % 12 + 12) % 12; }

// Returns the pitches of the notes in `text`. "1" to "7" are the notes of the scale, "a" to "h" those of the
// chord from the lowest, "*" all of the chord, "R" its bass, "F" the fifth above the bass, and "x" is a drum
// hit. "#" or "b" before a note changes it by a semitone, "'" or "," after it by an octave. "+" joins notes.
std::vector<int> Performer::pitchesOf(const std::string& text, const Chord& chord, int itsKey) const {
    std::vector<int> pitches;
    std::istringstream names(text);
    for (std::string name; std::getline(names, name, '+');) {
        int shift = 12 * part.octave;
        for (; !name.empty() && (name.back() == '\'' || name.back() == ','); name.pop_back())
            shift += name.back() == ',' ? -12 : 12;
        // Only names of two characters have a sign in front, so "b" alone is still a note of the
        // chord, and "bb" is that note lowered.
        if (name.size() == 2 && (name[0] == '#' || name[0] == 'b')) {
            shift += name[0] == '#' ? 1 : -1;
            name.erase(0, 1);
        }
        const char letter = name.size() == 1 ? name[0] : ' ';
        // The bass lies less than an octave above `low`: with key 60, bass 7 and low 48 it is 55.
        const int bass = part.low + above(itsKey + chord.bass, part.low);
        if (letter >= '1' && letter <= '7') {
            pitches.push_back(itsKey + MajorScale[letter - '1'] + shift);
        } else if (letter >= 'a' && letter <= 'h') {
            const auto i = static_cast<std::size_t>(letter - 'a'), count = voicing.size();
            // Letters beyond the voicing start again an octave higher: with three voices "d" is
            // the lowest note plus 12.
            pitches.push_back(voicing[i % count] + 12 * static_cast<int>(i / count) + shift);
        } else if (letter == '*') {
            for (const int pitch : voicing) pitches.push_back(pitch + shift);
        } else if (letter == 'R') {
            pitches.push_back(bass + shift);
        } else if (letter == 'F') {
            pitches.push_back(bass + above(itsKey + chord.fifth, bass) + shift);
        } else if (letter == 'x') {
            pitches.push_back(60 + shift);
        } else {
            throw std::runtime_error("there is no note " + text);
        }
    }
    return pitches;
}
