// Small pictures of one folder share sheets; large ones keep a page of their own.
#pragma once
#include "Draw.h"
#include <vector>

// Writes Sheets/<sheet>.json and its pages. The pages' names are the sheet's name, a dash and a number.
void packSheet(const std::string& sheet, const std::vector<Source>& sources,
               const std::filesystem::path& cache, const std::filesystem::path& resources);
