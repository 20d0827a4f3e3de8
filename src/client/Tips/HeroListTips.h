// A tooltip about a hero's souls, the items that summon him. No screen opens it yet.
#pragma once
#include "engine/Types.h"

void HeroListTips_SetData(Vec2 at, int heroId); // sets place and hero; call it before showing the tooltip
