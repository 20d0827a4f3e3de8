#include "core/Json.h"

// Whoever walks a tree does so by recursion: no file or reply may nest deeper than that can bear.
static constexpr int DeepestNesting = 200;

static bool nestsTooDeep(std::string_view text) {
    int depth = 0;
    bool inText = false;
    for (std::size_t at = 0; at < text.size(); ++at) {
        const char letter = text[at];
        if (inText && letter == '\\')
            ++at;
        else if (letter == '"')
            inText = !inText;
        else if (!inText && (letter == '[' || letter == '{') && ++depth > DeepestNesting)
            return true;
        else if (!inText && (letter == ']' || letter == '}'))
            --depth;
    }
    return false;
}

std::optional<Json> parseJson(std::string_view text, std::string* error) {
    std::string message;
    try {
        if (!nestsTooDeep(text)) return Json::parse(text);
        message = "nested more than " + std::to_string(DeepestNesting) + " levels deep";
    } catch (const std::exception& wrong) {
        message = wrong.what();
        if (message.starts_with('['))
            message.erase(0, message.find(']') + 2); // the library's own error number
    }
    if (error) *error = message;
    return std::nullopt;
}

std::string writeJson(const Json& json, int indent) {
    return json.dump(indent, ' ', false, Json::error_handler_t::replace);
}

std::optional<std::string> jsonNumberText(const Json& json) {
    if (json.is_string()) return json.get<std::string>();
    return json.is_number() ? std::optional(json.dump()) : std::nullopt;
}
