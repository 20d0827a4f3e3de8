// The values that layouts, figures and the theme write down, and what each kind looks like.
#pragma once
#include "core/JsonFwd.h"
#include "engine/Types.h"
#include <optional>
#include <string>

enum class ValueKind {
    Number,
    Whole,
    Flag,
    Text,
    Pair,    // [x, y]
    Scale,   // a number for both axes, or a pair
    Color,   // "#rrggbb", "#rrggbbaa" or a name of the theme
    Picture, // a name, as all the following
    Font,
    Figure,
    Vector,
    TextStyle,
    Choice,
    Outline, // {color, width}, or false
    Shadow,  // {color, offset}, or false
};

struct PropertyValue {
    double x = 0, y = 0; // a number, flag or choice is x; an outline's width, a shadow's offset
    Color color;
    std::string text;
    bool operator==(const PropertyValue&) const = default;
};

// Nothing when the JSON is of another kind. `choices` are words with blanks between.
std::optional<PropertyValue> readValue(const Json& json, ValueKind kind, const char* choices = "");
std::string describe(ValueKind kind, const char* choices = ""); // "a pair [x, y]"
bool movesSmoothly(ValueKind kind);                             // others change from one frame to the next
PropertyValue between(const PropertyValue& from, const PropertyValue& to, double share);
