// A tooltip about a hero's souls. No screen opens it yet.
#pragma once
#include "engine/Types.h"

void HeroListTips_SetData(Vec2 at, int heroId); // call before showing the tip
