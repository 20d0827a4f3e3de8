// Overviews of cells that many screens use, with all kinds of contents: tools/shot cells.png ItemCells.
#pragma once
#include "Subject.h"

Subject findPiece(const std::string& name, const std::string& part);
