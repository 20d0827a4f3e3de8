// Turns the text of one design table (a CSV file) into a CfgTable. The first line has the column names, the
// second their types (int, text, ints), then the rows follow. A list is written 1|2|3, an empty number is 0,
// and cells are quoted as in any CSV file. The first column is the key.
#pragma once
#include "game/Scp/Scp.h"

struct CfgReader {
    // Turns `text` into a table. Adds mistakes in the text to `problems` and reads on: a bad cell becomes 0
    // or empty, a row without a usable key is dropped.
    static CfgTable read(const std::string& name, std::string_view text, std::vector<CfgProblem>& problems);
    static std::span<const CfgCell> cells(const CfgRow& row) { return row.cells; }
};

void fillRows(std::vector<CfgProblem>& problems); // fills the structs of Rows.h from the loaded tables
