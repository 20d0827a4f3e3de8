// The three boxes to draw heroes from.
#pragma once

void SummonUI_CdTimeUpdate(); // what they say has changed
