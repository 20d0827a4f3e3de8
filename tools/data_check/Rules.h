// What the design tables promise each other and the code. Rules.cpp is the place to say that a new column
// holds ids, a range or the name of a file; TableCheck.cpp applies whatever stands there.
#pragma once
#include "game/Scp/Scp.h"
#include <climits>
#include <vector>

struct Ids { // these ids are rows of that table; table 0: they are right without a row
    int first, last, table;
};
using Target = std::vector<Ids>;

// Every number in the column, or its text, leads to a row of the target. 0 and "" lead nowhere and are right.
struct Reference {
    int table;
    const char* columns; // one or several, with blanks between
    Target target;
    std::vector<CfgKey> exceptions = {};
    bool firstOnly = false; // the column holds an id and its count
};

struct Range {
    int table;
    const char* columns;
    int least, most;
    int length = 0; // of a list
};

struct Parallel { // two lists of equal length
    int table;
    const char *one, *other;
};

struct Wording { // texts for the player: filled in, and at most so many characters wide (ASCII counts half)
    int table;
    const char* column;
    double width;
    bool unique;
};

struct Distinct { // no two rows list the same, their first places aside
    int table;
    const char* column;
    int first = 0, lastRow = INT_MAX;
};

struct Needed { // rows that the code, a message or another table names by number
    int table;
    std::vector<std::pair<int, int>> keys;
};

struct FileName { // columns stand in braces; only rows whose `when` holds one of `is`
    int table;
    const char* pattern;
    const char* when = nullptr;
    std::vector<int> is = {};
};

extern const std::vector<Reference> references;
extern const std::vector<Range> ranges;
extern const std::vector<Parallel> parallels;
extern const std::vector<Wording> wordings;
extern const std::vector<Distinct> distincts;
extern const std::vector<Needed> needed;
extern const std::vector<int> countedTables; // their keys are 1, 2, 3 ... without a gap
extern const std::vector<FileName> fileNames;
extern const std::vector<FileName> screenNames; // each has its record in the client
bool isComplete(const std::string& file); // all that tables and layouts name in its folder has been made
