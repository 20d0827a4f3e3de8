// What screens share, side by side with all that it may have to show: tools/shot cells.png ItemCells.
#pragma once
#include "Subject.h"

Subject findPiece(const std::string& name, const std::string& part);
