// Lines of a score: bars between "|", what stands in one shares it evenly.
#pragma once
#include <map>
#include <string>
#include <vector>

struct Token { // what begins at a beat and lasts for some
    double beat, beats;
    std::string text;
};

struct Line {
    std::vector<Token> tokens;
    double beats = 0;
    void add(const Line& other); // behind it
};

class Notation {
  public:
    Notation(int beatsOfABar, std::map<std::string, std::string> itsPatterns)
        : beats(beatsOfABar), patterns(std::move(itsPatterns)) {}
    Line read(const std::string& text, int depth = 0) const; // throws
    int beats;

  private:
    std::map<std::string, std::string> patterns;
};
