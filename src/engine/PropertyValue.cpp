#include "engine/PropertyValue.h"
#include "core/Json.h"
#include "core/Text.h"
#include "engine/Theme.h"
#include <cmath>

namespace {
constexpr double Largest = 1e6; // limit for numbers in files, so that no calculation overflows

std::optional<double> number(const Json& json) {
    if (!json.is_number()) return std::nullopt;
    const double value = json.get<double>();
    return std::abs(value) <= Largest ? std::optional(value) : std::nullopt;
}

bool readPair(const Json& json, PropertyValue& into) {
    if (!json.is_array() || json.size() != 2) return false;
    const auto x = number(json[0]), y = number(json[1]);
    if (x && y) into.x = *x, into.y = *y;
    return x && y;
}

bool readColor(const Json& json, PropertyValue& into) {
    const auto color = json.is_string() ? Theme_FindColor(json.get_ref<const std::string&>()) : std::nullopt;
    if (color) into.color = *color;
    return color.has_value();
}

bool readChoice(const std::string& word, const char* choices, PropertyValue& into) {
    const auto words = splitText(choices, " ");
    const auto found = std::find(words.begin(), words.end(), word);
    into.x = static_cast<double>(found - words.begin());
    return found != words.end();
}

// Reads an outline {color, width} or a shadow {color, offset}, each with defaults. The JSON value false means
// that there is none.
bool readEdge(const Json& json, ValueKind kind, PropertyValue& into) {
    into.color = {0, 0, 0, 255};
    into.x = 2;
    into.y = -2;
    if (json.is_boolean() && !json.get<bool>()) into.color.a = 0;
    if (!json.is_object()) return json.is_boolean();
    for (const auto& [key, part] : json.items()) {
        if (key == "color" && readColor(part, into)) continue;
        if (kind == ValueKind::Shadow && key == "offset" && readPair(part, into)) continue;
        if (kind != ValueKind::Outline || key != "width" || !number(part)) return false;
        into.x = *number(part);
    }
    return true;
}

bool read(const Json& json, ValueKind kind, const char* choices, PropertyValue& into) {
    switch (kind) {
    case ValueKind::Scale:
    case ValueKind::Number:
    case ValueKind::Whole:
        if (kind == ValueKind::Scale && json.is_array()) return readPair(json, into);
        into.x = into.y = number(json).value_or(0);
        return number(json) && (kind != ValueKind::Whole || into.x == std::floor(into.x));
    case ValueKind::Flag:
        into.x = json.is_boolean() && json.get<bool>();
        return json.is_boolean();
    case ValueKind::Pair:
        return readPair(json, into);
    case ValueKind::Color:
        return readColor(json, into);
    case ValueKind::Outline:
    case ValueKind::Shadow:
        return readEdge(json, kind, into);
    case ValueKind::Choice:
        return json.is_string() && readChoice(json.get_ref<const std::string&>(), choices, into);
    case ValueKind::Text:
    case ValueKind::Picture:
    case ValueKind::Font:
    case ValueKind::Figure:
    case ValueKind::Vector:
    case ValueKind::TextStyle:
        if (json.is_string()) into.text = json.get_ref<const std::string&>();
        return json.is_string();
    }
    return false;
}
} // namespace

std::optional<PropertyValue> readValue(const Json& json, ValueKind kind, const char* choices) {
    PropertyValue value;
    return read(json, kind, choices, value) ? std::optional(std::move(value)) : std::nullopt;
}

std::string describe(ValueKind kind, const char* choices) {
    switch (kind) {
    case ValueKind::Number:
        return "a number";
    case ValueKind::Whole:
        return "a whole number";
    case ValueKind::Flag:
        return "true or false";
    case ValueKind::Text:
        return "a text";
    case ValueKind::Pair:
        return "a pair such as [10, 20]";
    case ValueKind::Scale:
        return "a number, or a pair such as [1, 0.5]";
    case ValueKind::Color:
        return "a colour: \"#rrggbb\" or a name of the theme";
    case ValueKind::Picture:
        return "a picture";
    case ValueKind::Font:
        return "a font";
    case ValueKind::Figure:
        return "a figure";
    case ValueKind::Vector:
        return "a vector animation";
    case ValueKind::TextStyle:
        return "a text style of the theme";
    case ValueKind::Choice:
        return "one of " + replaceText(choices, " ", ", ");
    case ValueKind::Outline:
        return "{\"color\": ..., \"width\": 2} or false";
    case ValueKind::Shadow:
        return "{\"color\": ..., \"offset\": [2, -2]} or false";
    }
    return "";
}

bool movesSmoothly(ValueKind kind) {
    return kind == ValueKind::Number || kind == ValueKind::Pair || kind == ValueKind::Scale ||
           kind == ValueKind::Color;
}

PropertyValue interpolate(const PropertyValue& from, const PropertyValue& to, double share) {
    auto part = [&](std::uint8_t a, std::uint8_t b) {
        return static_cast<std::uint8_t>(std::clamp(std::lround(a + (b - a) * share), 0L, 255L));
    };
    const Color &a = from.color, &b = to.color;
    return {from.x + (to.x - from.x) * share,
            from.y + (to.y - from.y) * share,
            a == b ? a : Color{part(a.r, b.r), part(a.g, b.g), part(a.b, b.b), part(a.a, b.a)},
            {}};
}
