// The data check loads all data files that people write by hand, and reports mistakes. An error has file, line and
// column, and fails the check. Pictures, sounds and screens that the data names but that don't exist yet are only
// listed.
// To check another kind of data, add a function to the list in main.cpp.
#pragma once
#include <map>
#include <set>
#include <string>

class Check {
  public:
    explicit Check(std::string projectFolder);

    // Line and column count from 1; 0 means the whole file, or the whole line.
    void error(const std::string& file, int line, int column, const std::string& text);
    // Like error(), but doesn't fail the check.
    void warning(const std::string& file, int line, int column, const std::string& text);
    // Lists a file or screen that the data names but that doesn't exist yet. Doesn't fail the check, either.
    void missing(const std::string& place, const std::string& name);

    // True if the file is in Resources or made by the build. The extension doesn't matter.
    bool hasFile(const std::string& name) const { return files.contains(withoutExtension(name)); }
    // True if the word occurs in the source code of the client.
    bool hasWord(const std::string& word) const { return words.contains(word); }
    const std::string& project() const { return folder; }

    bool finish() const; // prints the counts, and returns true if there was no error

    static std::string withoutExtension(const std::string& name);

  private:
    std::string folder;
    std::set<std::string> files, words;
    std::map<std::string, std::set<std::string>> lacking; // names of files or screens, by folder
    int errors = 0, warnings = 0;
};

void checkTables(Check& check);
void checkLayouts(Check& check);
void checkCode(Check& check); // call after checkTables(), because it uses the loaded tables
