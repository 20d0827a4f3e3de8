#include "engine/Theme.h"
#include "core/Files.h"
#include "core/Json.h"
#include "core/Log.h"
#include "engine/PropertyValue.h"
#include <charconv>
#include <map>

namespace {
struct ThemeState {
    Json json = Json::object();
    // The properties of each style that was used so far, by names such as "button/primary". If a style is
    // based on another one ("like" in theme.json), the properties of that other style are included.
    std::map<std::string, Json, std::less<>> styles;
    std::map<std::string, TextStyle, std::less<>> texts;
};
ThemeState Theme;

void readTheme() {
    static CacheValidity validity;
    if (!validity.becameOutdated()) return;
    Theme = {};
    std::string error = "it is missing";
    auto json = parseJson(Files_Read("theme.json").bytes, &error);
    if (json && json->is_object())
        Theme.json = std::move(*json);
    else
        Log_Once(LogLevel_Error, "theme.json cannot be used: " + error);
}

const Json* member(const Json& object, std::string_view name) {
    const auto found = object.is_object() ? object.find(std::string(name)) : object.end();
    return found == object.end() ? nullptr : &*found;
}

const Json* find(std::string_view kind, std::string_view style) {
    readTheme();
    const Json* styles = member(Theme.json, kind);
    return styles ? member(*styles, style) : nullptr;
}

Json merged(std::string_view kind, std::string_view style, int depth = 0) {
    constexpr int maxDepth = 10;
    const Json* own = find(kind, style);
    if (!own || !own->is_object() || depth > maxDepth) return Json::object();
    const Json* like = member(*own, "like");
    Json properties =
        like && like->is_string() ? merged(kind, like->get<std::string>(), depth + 1) : Json::object();
    for (const auto& [key, value] : own->items())
        if (key != "like") properties[key] = value;
    return properties;
}

TextStyle textStyle(const Json& json) {
    TextStyle style;
    for (const auto& [key, value] : json.items()) {
        auto read = [&part = value](ValueKind kind) {
            return readValue(part, kind).value_or(PropertyValue());
        };
        if (key == "font") style.font = read(ValueKind::Font).text;
        if (key == "size") style.size = read(ValueKind::Number).x;
        if (key == "lineHeight") style.lineHeight = read(ValueKind::Number).x;
        if (key == "sheen") style.sheen = read(ValueKind::Number).x;
        if (key == "bold") style.bold = read(ValueKind::Flag).x != 0;
        if (key == "color") style.color = read(ValueKind::Color).color;
        const PropertyValue edge = key == "outline" ? read(ValueKind::Outline) : read(ValueKind::Shadow);
        if (key == "outline" && edge.color.a > 0) style.outline = Outline{edge.color, edge.x};
        if (key == "shadow" && edge.color.a > 0) style.shadow = Shadow{edge.color, {edge.x, edge.y}};
    }
    return style;
}
} // namespace

std::optional<Color> Theme_FindColor(std::string_view name) {
    if (!name.starts_with('#')) {
        const Json* named = find("colors", name);
        return named && named->is_string() && named->get_ref<const std::string&>().starts_with('#')
                   ? Theme_FindColor(named->get_ref<const std::string&>())
                   : std::nullopt;
    }
    name.remove_prefix(1);
    std::uint32_t value = 0;
    const auto read = std::from_chars(name.data(), name.data() + name.size(), value, 16);
    if (read.ptr != name.data() + name.size() || (name.size() != 6 && name.size() != 8)) return std::nullopt;
    if (name.size() == 6) value = value << 8 | 0xFF;
    return Color{std::uint8_t(value >> 24), std::uint8_t(value >> 16), std::uint8_t(value >> 8),
                 std::uint8_t(value)};
}

Color Theme_Color(std::string_view name) {
    if (const auto color = Theme_FindColor(name)) return *color;
    Log_Once(LogLevel_Error, "the theme has no colour " + std::string(name));
    return {};
}

const Json& Theme_Style(std::string_view kind, std::string_view style) {
    readTheme();
    const std::string key = std::string(kind) + "/" + std::string(style);
    const auto known = Theme.styles.find(key);
    if (known != Theme.styles.end()) return known->second;
    if (!find(kind, style)) Log_Once(LogLevel_Error, "the theme has no style " + key);
    return Theme.styles[key] = merged(kind, style);
}

TextStyle Theme_Text(std::string_view style) {
    readTheme();
    const auto known = Theme.texts.find(style);
    if (known != Theme.texts.end()) return known->second;
    const bool missing = !find("text", style) && style != "body";
    const Json& json = Theme_Style("text", style);
    return Theme.texts[std::string(style)] = missing ? Theme_Text("body") : textStyle(json);
}

double Theme_LineWidth(std::string_view style) {
    const Json* fits = member(Theme_Style("text", style), "fits");
    return fits && fits->is_number() ? fits->get<double>() * Theme_Text(style).size : 0;
}

bool Theme_Has(std::string_view kind, std::string_view style) { return find(kind, style) != nullptr; }

std::vector<std::string> Theme_Styles(std::string_view kind) {
    readTheme();
    std::vector<std::string> names;
    if (const Json* styles = member(Theme.json, kind); styles && styles->is_object())
        for (const auto& style : styles->items()) names.push_back(style.key());
    return names;
}
