// Pictures of the cells for items and heroes that many screens use, with all kinds of contents. For example,
// `tools/shot cells.png ItemCells` saves one.
#pragma once
#include "Subject.h"

Subject findPiece(const std::string& name, const std::string& part);
