// The list of all screens. Each one has a ScreenCode: the functions that load, show and hide it.
#pragma once
#include "ui/Screen.h"

const ScreenCode* findScreen(std::string_view name); // null: no screen has this name
