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

    // Reports a mistake, and makes the check fail. Lines and columns are counted from 1. Line 0 stands for
    // the whole file, column 0 for the whole line.
    void error(const std::string& file, int line, int column, const std::string& text);
    // Like error(), but doesn't fail the check.
    void warning(const std::string& file, int line, int column, const std::string& text);
    // Notes a file or screen that the data names but that doesn't exist yet. finish() lists all of them; they
    // don't fail the check.
    void missing(const std::string& place, const std::string& name);

    // True if the file is in Resources or made by the build. The extension doesn't matter.
    bool hasFile(const std::string& name) const { return files.contains(withoutExtension(name)); }
    // True if the word occurs in the source code of the client.
    bool hasWord(const std::string& word) const { return words.contains(word); }
    const std::string& project() const { return folder; }

    bool finish() const; // prints the number of errors and warnings; returns true without errors

    static std::string withoutExtension(const std::string& name);

  private:
    std::string folder;
    std::set<std::string> files, words;
    // Names of missing files and screens, by the folder where they should be or the file that needs them.
    std::map<std::string, std::set<std::string>> missingNames;
    int errors = 0, warnings = 0;
};

void checkTables(Check& check);
void checkLayouts(Check& check);
// Reports mistakes in the source code, such as names of screens that don't exist. Call it after
// checkTables(), which loads the tables.
void checkCode(Check& check);
