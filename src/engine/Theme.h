// The one place that decides how the game looks: Resources/Interface/theme.json names colours, text styles,
// frames and paddings; layouts and code refer to them by name.
#pragma once
#include "core/JsonFwd.h"
#include "engine/Label.h"
#include "engine/Types.h"
#include <string_view>
#include <vector>

Color Theme_Color(std::string_view name); // `name`: a colour of the theme, or "#rrggbb" or "#rrggbbaa"
std::optional<Color> Theme_FindColor(std::string_view name);
TextStyle Theme_Text(std::string_view style); // if the style is unknown, logs that and returns "body"
// Returns the width of the longest line that usually has room where this text style is used, in design units.
// Returns 0 if the theme doesn't say.
double Theme_LineWidth(std::string_view style);
// Returns the initial properties of a node with this kind and style, for example ("button", "primary").
const Json& Theme_Style(std::string_view kind, std::string_view style);
bool Theme_Has(std::string_view kind, std::string_view style);
std::vector<std::string> Theme_Styles(std::string_view kind); // the names of all styles of one kind
