// The one place that decides how the game looks: Resources/Interface/theme.json names colours, text styles,
// frames and paddings; layouts and code refer to them by name.
#pragma once
#include "core/JsonFwd.h"
#include "engine/Label.h"
#include "engine/Types.h"
#include <string_view>
#include <vector>

Color Theme_Color(std::string_view name); // a name in the theme, "#rrggbb" or "#rrggbbaa"
std::optional<Color> Theme_FindColor(std::string_view name);
TextStyle Theme_Text(std::string_view style);   // an unknown style is logged and gives "body"
double Theme_LineWidth(std::string_view style); // usual space for a line in this style; 0: unknown
// Returns the properties that a new node of this kind and style has, for example ("button", "primary").
const Json& Theme_Style(std::string_view kind, std::string_view style);
bool Theme_Has(std::string_view kind, std::string_view style);
std::vector<std::string> Theme_Styles(std::string_view kind); // all names of one kind
