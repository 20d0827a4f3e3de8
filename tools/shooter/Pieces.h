// Builds the cells in which many screens show items and heroes, with all kinds of contents. For example,
// `tools/shot cells.png ItemCells` saves a picture of them.
#pragma once
#include "Subject.h"

Subject findPiece(const std::string& name, const std::string& part);
