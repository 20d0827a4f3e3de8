// The rules for the contents of the design tables: which columns hold ids, ranges or names of files. Add a rule for a
// new column to Rules.cpp; TableCheck.cpp applies all of them.
#pragma once
#include "game/Scp/Scp.h"
#include <climits>
#include <vector>

struct Ids { // the ids `first` to `last` must be rows of `table`; if it is 0, they are valid without a row
    int first, last, table;
};
using Target = std::vector<Ids>;

// The columns contain keys (numbers or texts) of rows in `target`. These rows must exist, but 0 and empty
// texts are always valid.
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

struct Distinct { // no two rows may have equal lists; compares only the elements from `first` on
    int table;
    const char* column;
    int first = 0, lastRow = INT_MAX;
};

struct Needed { // rows that must exist, because the code, messages or other tables use their numbers
    int table;
    std::vector<std::pair<int, int>> keys;
};

// A setting of cfg_config that the rows `keys` of another table repeat, as a number or within a text. `unit` is 60 if the
// setting is in seconds, but the text in minutes.
struct Repeated {
    const char* setting;
    int table;
    const char* column;
    std::vector<int> keys;
    int unit = 1;
};

// A setting of cfg_config that must be the last of the keys `first`, `first` + 1 ... of a table.
struct LastRow {
    const char* setting;
    int table, first = 1;
};

// Names of files (or screens) in a table, which must exist. In `pattern`, {Column} stands for the text in
// that column. With `when`, checks only the rows where this column has one of the numbers in `values`.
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
extern const std::vector<Repeated> repeated;
extern const std::vector<LastRow> lastRows;
extern const std::vector<int> countedTables; // keys must be 1, 2, 3 ... without a gap
extern const std::vector<FileName> fileNames;
// Columns with names of screens. For each name, the client must define a ScreenCode called Screen_<name>.
extern const std::vector<FileName> screenNames;
// Returns true if this file must exist, and false if it is in a folder whose files may be made later.
bool isComplete(const std::string& file);
