// Shows the name of a raid boss, which is a picture. `firstRow` is the boss's first row in
// cfg_attackonfortfield.
#pragma once
#include "engine/Node.h"

void showBossName(const NodePtr& image, int firstRow);
