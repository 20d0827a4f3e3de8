// The data check: loads everything that is written by hand and says what is wrong with it. An error names
// file, line and column and fails the check; what the data names but nobody has made yet is a list that
// shrinks. A further kind of data (layouts, say) is one function more in main.cpp's list.
#pragma once
#include <map>
#include <set>
#include <string>

class Check {
  public:
    explicit Check(std::string projectFolder);

    // Line and column count from 1; 0 means the whole file, or the whole line.
    void error(const std::string& file, int line, int column, const std::string& text);
    void warning(const std::string& file, int line, int column, const std::string& text); // fails nothing
    void missing(const std::string& place, const std::string& name); // data names it, and nobody has made it

    // Is there such a file in Resources, or has the build drawn it? The extension does not matter.
    bool hasFile(const std::string& name) const { return files.contains(withoutExtension(name)); }
    // In the client's source code.
    bool hasWord(const std::string& word) const { return words.contains(word); }
    const std::string& project() const { return folder; }

    bool finish() const; // prints the counts, and answers whether there was no error

    static std::string withoutExtension(const std::string& name);

  private:
    std::string folder;
    std::set<std::string> files, words;
    std::map<std::string, std::set<std::string>> lacking; // by place
    int errors = 0, warnings = 0;
};

void checkTables(Check& check);
void checkLayouts(Check& check);
void checkCode(Check& check); // after the tables, which it asks
