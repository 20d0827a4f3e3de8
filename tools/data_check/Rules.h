// The rules for the contents of the design tables: which columns hold ids, ranges or names of files. Add a rule for a
// new column to Rules.cpp; TableCheck.cpp applies all of them.
#pragma once
#include "game/Scp/Scp.h"
#include <climits>
#include <vector>

struct Ids { // ids from first to last are rows of that table; table 0: they are valid without a row
    int first, last, table;
};
using Target = std::vector<Ids>;

// Each number in the column, or its text, must be the key of a row in the target. 0 and "" are always valid.
struct Reference {
    int table;
    const char* columns; // one or several, separated by spaces
    Target target;
    std::vector<CfgKey> exceptions = {};
    bool firstOnly = false; // the column holds an id and its count: checks only the id
};

struct Range { // each number in the columns must be from `least` to `most`
    int table;
    const char* columns;
    int least, most;
    int length = 0; // required length of a list; 0: any
};

struct Parallel { // two columns whose lists must have equal lengths
    int table;
    const char *one, *other;
};

struct Wording { // texts for the player: not empty, and at most `width` characters (ASCII counts half)
    int table;
    const char* column;
    double width;
    bool unique;
};

struct Distinct { // no two rows may have equal lists, from the element `first` on
    int table;
    const char* column;
    int first = 0, lastRow = INT_MAX;
};

struct Needed { // rows that must exist, because the code, messages or other tables use their numbers
    int table;
    std::vector<std::pair<int, int>> keys;
};

// The rows of a table name files (or screens), which must exist. In `pattern`, {Column} stands for the text
// in that column. With `when`, checks only the rows where this column has one of the numbers in `values`.
struct FileName {
    int table;
    const char* pattern;
    const char* when = nullptr;
    std::vector<int> values = {};
};

extern const std::vector<Reference> references;
extern const std::vector<Range> ranges;
extern const std::vector<Parallel> parallels;
extern const std::vector<Wording> wordings;
extern const std::vector<Distinct> distincts;
extern const std::vector<Needed> needed;
extern const std::vector<int> countedTables; // keys must be 1, 2, 3 ... without a gap
extern const std::vector<FileName> fileNames;
extern const std::vector<FileName> screenNames; // screens: the client needs a Screen_<name> for each
bool isComplete(const std::string& file);       // true if a missing file in this folder is an error
