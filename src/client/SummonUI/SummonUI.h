// The three boxes to draw heroes from.
#pragma once

void SummonUI_Refresh(); // what they say has changed
