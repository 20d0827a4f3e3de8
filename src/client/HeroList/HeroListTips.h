// What the souls of a hero are, beside the finger.
#pragma once
#include "engine/Types.h"

void HeroListTips_SetData(Vec2 finger, int heroId); // before it is shown
