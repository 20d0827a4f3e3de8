// Values of node properties in JSON files, such as layouts and the theme: their kinds, and how to read them.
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
    Color,   // "#rrggbb", "#rrggbbaa" or the name of a colour in the theme
    Picture, // a name, like the next four
    Font,
    Figure,
    Vector,
    TextStyle,
    Choice,  // one of several words; the value is its index
    Outline, // {color, width}, or false
    Shadow,  // {color, offset}, or false
};

struct PropertyValue {
    double x = 0, y = 0; // numbers, flags, choices and the width of an outline use only x
    Color color;
    std::string text;
    bool operator==(const PropertyValue&) const = default;
};

// Converts a JSON value, or returns nothing if it is not of this kind. `choices`: for ValueKind::Choice, the
// allowed words, separated by blanks.
std::optional<PropertyValue> readValue(const Json& json, ValueKind kind, const char* choices = "");
std::string describe(ValueKind kind, const char* choices = ""); // for error messages, such as "a pair [x, y]"
bool movesSmoothly(ValueKind kind);                             // values of other kinds jump at a keyframe
PropertyValue interpolate(const PropertyValue& from, const PropertyValue& to, double share);
