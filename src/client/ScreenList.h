// All screens by their names.
#pragma once
#include "ui/Screen.h"

const ScreenCode* findScreen(std::string_view name); // null: there is none
