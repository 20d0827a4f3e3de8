// Packs the small pictures of a folder into shared pages; each large picture has a page of its own.
#pragma once
#include "Draw.h"
#include <vector>

// Packs the pictures of a sheet. Writes its textures, the pages Sheets/<sheet>-<number>.zst, and the index
// Sheets/<sheet>.json, which tells where each picture is.
void packSheet(const std::string& sheet, const std::vector<Source>& sources,
               const std::filesystem::path& cache, const std::filesystem::path& resources);
