/*
 * Turns the text of a line into tokens with a start and a length in beats. read() goes through the
 * bars, split() cuts each into words, and place() shares the bar's time among them, calling itself
 * for brackets. A pattern is read as a line of its own and appended with Line::add().
 */
#include "Notation.h"
#include <sstream>
#include <stdexcept>

// `other` has to be a different line, because `tokens` grows during the loop.
void Line::add(const Line& other) {
    for (Token token : other.tokens) {
        token.beat += beats;
        tokens.push_back(token);
    }
    beats += other.beats;
}

// Splits at spaces, except inside [ ].
static std::vector<std::string> split(const std::string& text) {
    std::vector<std::string> words;
    int depth = 0;
    bool inWord = false;
    for (char letter : text) {
        const bool space = letter == ' ' && depth == 0;
        if (!space && !inWord) words.emplace_back();
        if (!space) words.back() += letter;
        inWord = !space;
        // The depth changes after the test for a space, so "c [d e] g" gives "c", "[d e]" and "g".
        depth += (letter == '[') - (letter == ']');
    }
    if (depth) throw std::runtime_error("the [ ] don't match: " + text);
    return words;
}

static void place(const std::vector<std::string>& words, double beat, double room, std::vector<Token>& line) {
    const double each = room / static_cast<double>(words.size());
    for (const std::string& word : words) {
        if (word.starts_with('['))
            place(split(word.substr(1, word.size() - 2)), beat, each, line);
        else if (word != "-")
            line.push_back({beat, each, word});
        else if (!line.empty())
            line.back().beats += each;
        beat += each;
    }
}

Line Notation::read(const std::string& text, int depth) const {
    if (depth > 8) throw std::runtime_error("a pattern contains itself: " + text);
    Line line;
    std::vector<std::string> before;
    std::istringstream bars(text);
    for (std::string bar; std::getline(bars, bar, '|');) {
        auto words = split(bar);
        // "%" repeats the bar before, also if that was a pattern. In the first bar there is
        // nothing to repeat, and it is skipped.
        if (words == std::vector<std::string>{"%"}) words = before;
        if (words.empty()) continue;
        before = words;
        if (words[0].starts_with('@')) {
            const auto pattern = patterns.find(words[0].substr(1));
            if (words.size() > 1 || pattern == patterns.end())
                throw std::runtime_error("there is no pattern " + bar);
            line.add(read(pattern->second, depth + 1));
            continue;
        }
        // Allows 1, 2, 3, 4, 6, 8, 12, 16, 24 or 48 entries. Entries inside brackets aren't
        // counted.
        if (48 % words.size())
            throw std::runtime_error("a bar can't have " + std::to_string(words.size()) + " entries: " + bar);
        place(words, line.beats, beats, line.tokens);
        line.beats += beats;
    }
    return line;
}
