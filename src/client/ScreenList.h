// Finds a screen by its name.
#pragma once
#include "ui/Screen.h"

const ScreenCode* findScreen(std::string_view name); // null: there is none
