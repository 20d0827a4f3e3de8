// Reads the lines of a score. "|" separates bars; the entries of a bar, such as notes, have equal lengths.
#pragma once
#include <map>
#include <string>
#include <vector>

struct Token { // an entry of a line, such as a note; it starts at `beat` and lasts for `beats`
    double beat, beats;
    std::string text;
};

struct Line {
    std::vector<Token> tokens;
    double beats = 0;
    void add(const Line& other);
};

class Notation {
  public:
    Notation(int beatsOfABar, std::map<std::string, std::string> itsPatterns)
        : beats(beatsOfABar), patterns(std::move(itsPatterns)) {}
    Line read(const std::string& text, int depth = 0) const; // throws on mistakes; `depth`: nested patterns
    int beats;

  private:
    std::map<std::string, std::string> patterns;
};
