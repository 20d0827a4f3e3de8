// Packs the small pictures of a folder into shared pages; each large picture has a page of its own.
#pragma once
#include "Draw.h"
#include <vector>

// Writes the index Sheets/<sheet>.json and the pages Sheets/<sheet>-<number>.zst.
void packSheet(const std::string& sheet, const std::vector<Source>& sources,
               const std::filesystem::path& cache, const std::filesystem::path& resources);
