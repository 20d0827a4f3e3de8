// For bars and panels that are screens of their own and belong to the screen in front.
#pragma once
#include "ui/UINames.h"

void ScreenPart_Show(ScreenName name); // if the part is open already, only calls its show function again
