// The look of the whole game: colours, text styles, frames and paddings, which Resources/Interface/theme.json
// defines. Layouts and code refer to them by name.
#pragma once
#include "core/JsonFwd.h"
#include "engine/Label.h"
#include "engine/Types.h"
#include <string_view>
#include <vector>

Color Theme_Color(std::string_view name); // `name`: a colour of the theme, or "#rrggbb" or "#rrggbbaa"
std::optional<Color> Theme_FindColor(std::string_view name);
TextStyle Theme_Text(std::string_view style); // if the style is unknown, logs that and returns "body"
// Returns how wide a text of this style may be in a label without a size of its own, in design units:
// `tools/check` reports wider texts. Returns 0 if the theme sets no limit.
double Theme_LineWidth(std::string_view style);
// Returns the initial properties of a node with this kind and style, for example ("button", "primary").
const Json& Theme_Style(std::string_view kind, std::string_view style);
bool Theme_Has(std::string_view kind, std::string_view style);
std::vector<std::string> Theme_Styles(std::string_view kind); // all styles of a kind such as "button"
