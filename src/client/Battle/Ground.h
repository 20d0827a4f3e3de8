// Where a stage is fought, as it looks in its last wave: behind everything on a screen.
#pragma once
#include "engine/Node.h"

struct BarrierRow;
void Ground_Show(const NodePtr& root,
                 const BarrierRow* stage); // instead of the one before; null: the first there is
