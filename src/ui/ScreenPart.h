// A bar or a panel that is a screen of its own and belongs to the one in front.
#pragma once
#include "ui/UINames.h"

void ScreenPart_Show(ScreenName name); // what is there already is only filled anew
