#include "Chord.h"
#include <algorithm>
#include <array>
#include <cctype>
#include <map>
#include <stdexcept>
#include <string>

Chord Chord::parse(std::string_view text) {
    static const std::map<std::string_view, std::vector<int>> kinds = {
        {"", {0, 4, 7}},       {"6", {0, 4, 7, 9}},      {"7", {0, 4, 7, 10}},      {"maj7", {0, 4, 7, 11}},
        {"9", {0, 4, 10, 14}}, {"maj9", {0, 4, 11, 14}}, {"add9", {0, 4, 7, 14}},   {"sus4", {0, 5, 7}},
        {"sus2", {0, 2, 7}},   {"7sus4", {0, 5, 7, 10}}, {"9sus4", {0, 5, 10, 14}}, {"5", {0, 7}},
        {"dim", {0, 3, 6}}};
    static const std::array<std::string_view, 7> numerals{"I", "II", "III", "IV", "V", "VI", "VII"};
    const auto fail = [&] { throw std::runtime_error("there is no chord " + std::string(text)); };
    std::string_view rest = text;
    const int shift = rest.starts_with('b') ? -1 : rest.starts_with('#') ? 1 : 0;
    if (shift) rest.remove_prefix(1);
    const std::size_t letters = std::min(rest.find_first_not_of("IViv"), rest.size());
    std::string numeral(rest.substr(0, letters));
    const bool minor = !numeral.empty() && std::islower(static_cast<unsigned char>(numeral[0]));
    std::transform(numeral.begin(), numeral.end(), numeral.begin(),
                   [](unsigned char c) { return std::toupper(c); });
    const auto step = std::find(numerals.begin(), numerals.end(), numeral);
    if (step == numerals.end()) fail();
    const int root = MajorScale[step - numerals.begin()] + shift;
    rest.remove_prefix(letters);
    const std::size_t slash = std::min(rest.find('/'), rest.size());
    const auto kind = kinds.find(rest.substr(0, slash));
    if (kind == kinds.end()) fail();
    Chord chord;
    for (int tone : kind->second) chord.tones.push_back(root + tone - (minor && tone == 4));
    chord.bass = root;
    chord.fifth = root + (kind->first == "dim" ? 6 : 7);
    // "/3" selects another bass than the root: the third note of the scale, counted from the root.
    if (slash < rest.size()) {
        const int number = rest.back() - '1';
        if (slash + 2 != rest.size() || number < 0 || number > 6) fail();
        const int at = static_cast<int>(step - numerals.begin()) + number;
        chord.bass = MajorScale[at % 7] + at / 7 * 12 + shift;
    }
    return chord;
}

std::vector<int> Chord::voiced(int key, int low, int voices, const std::vector<int>& before) const {
    std::vector<int> pool; // all notes of the chord in the 20 semitones from `low` on
    for (int pitch = low; pitch < low + 20; pitch++)
        for (int tone : tones)
            if ((pitch - key - tone) % 12 == 0) pool.push_back(pitch);
    const auto count = std::min(static_cast<std::size_t>(voices), pool.size());
    std::vector<int> best;
    double least = 1e9;
    std::vector<char> taken(pool.size());
    std::fill_n(taken.begin(), count, 1);
    do {
        std::vector<int> notes;
        for (std::size_t i = 0; i < pool.size(); i++)
            if (taken[i]) notes.push_back(pool[i]);
        double cost = 0;
        for (std::size_t t = 0; t < tones.size(); t++) {
            const bool there = std::any_of(notes.begin(), notes.end(),
                                           [&](int n) { return (n - key - tones[t]) % 12 == 0; });
            // In a chord of four notes, a missing fifth costs less, because it is hardly noticed.
            if (!there) cost += t == 2 && tones.size() > 3 ? 4 : 12;
        }
        for (std::size_t i = 0; i < count; i++) {
            const int move = i < before.size() ? notes[i] - before[i] : 0;
            cost += before.empty() ? 0.3 * std::abs(notes[i] - low - 4 - 4 * static_cast<int>(i))
                                   : std::abs(move);
            for (std::size_t j = 0; j < i; j++) {
                const int gap = notes[i] - notes[j];
                if (j + 1 == i && gap < 3) cost += notes[j] < 55 ? 6 : 1.5; // low close notes sound muddy
                if (gap == 1 || gap == 13) cost += gap == 1 ? 12 : 6;
                if (j + 1 == i && gap > 9) cost += 3;
                const bool parallel = i < before.size() && move != 0 && notes[j] - before[j] == move;
                if (parallel && (gap % 12 == 0 || gap % 12 == 7)) cost += 4;
            }
        }
        if (cost < least) least = cost, best = notes;
    } while (std::prev_permutation(taken.begin(), taken.end()));
    return best;
}
