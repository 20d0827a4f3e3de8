// Turns the text of one design table into a CfgTable. The form: a first line of column names, a second of
// their kinds (int, text, ints), then the rows; a list is written 1|2|3, an empty number is 0, and cells are
// quoted as a spreadsheet quotes them. The first column is the key.
#pragma once
#include "game/Scp/Scp.h"

struct CfgReader {
    // What is wrong is reported and left out: a cell reads 0 or empty, a row without a usable key is dropped.
    static CfgTable read(const std::string& name, std::string_view text, std::vector<CfgProblem>& problems);
    static std::span<const CfgCell> cells(const CfgRow& row) { return row.cells; }
};

void fillRows(std::vector<CfgProblem>& problems); // the structs of Rows.h, from the loaded tables
