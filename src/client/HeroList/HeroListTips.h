// What the souls of a hero are. No screen opens it yet.
#pragma once
#include "engine/Types.h"

void HeroListTips_SetData(Vec2 at, int heroId); // before it is shown
