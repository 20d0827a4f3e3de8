#include "core/Json.h"

// Functions that read the parsed tree are recursive: deeper nesting could overflow the stack.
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
            message.erase(0, message.find(']') + 2); // removes the library's error number
    }
    if (error) *error = message;
    return std::nullopt;
}

std::size_t endOfQuoted(std::string_view text, std::size_t at) {
    for (++at; at < text.size() && text[at] != '"'; ++at)
        if (text[at] == '\\') ++at; // the next character is escaped
    return std::min(at + 1, text.size());
}

// Returns the end of the value that begins at `at`: the position of the comma or bracket behind it.
static std::size_t endOfValue(std::string_view text, std::size_t at) {
    for (int depth = 0; at < text.size(); ++at) {
        switch (text[at]) {
        case '"':
            at = endOfQuoted(text, at) - 1;
            break;
        case '[':
        case '{':
            ++depth;
            break;
        case ']':
        case '}':
            if (depth-- == 0) return at;
            break;
        case ',':
            if (depth == 0) return at;
        }
    }
    return text.size();
}

std::vector<std::pair<std::string, std::string_view>> jsonMembers(std::string_view object) {
    std::vector<std::pair<std::string, std::string_view>> members;
    for (std::size_t at = object.find('{'); at < object.size() && object[at] != '}';) {
        const std::size_t key = object.find('"', at), keyEnd = object.find('"', key + 1),
                          value = object.find(':', keyEnd) + 1;
        if (key == object.npos || keyEnd == object.npos || value == 0) break;
        at = endOfValue(object, value);
        members.emplace_back(object.substr(key + 1, keyEnd - key - 1), object.substr(value, at - value));
    }
    return members;
}

std::string writeJson(const Json& json, int indent) {
    return json.dump(indent, ' ', false, Json::error_handler_t::replace);
}

std::optional<std::string> jsonNumberText(const Json& json) {
    if (json.is_string()) return json.get<std::string>();
    return json.is_number() ? std::optional(json.dump()) : std::nullopt;
}

namespace {
// Finds the position of a member or an element in a JSON text, which must be valid.
struct JsonScanner {
    std::string_view text;
    std::size_t at = 0;

    char peek() {
        while (at < text.size() && std::string_view(" \t\r\n,:").find(text[at]) != std::string_view::npos)
            ++at;
        return at < text.size() ? text[at] : '\0';
    }
    // From an object, moves to the value of the member `key` and returns the position of the key. From an
    // array, moves to the element with the index `key` and returns its position.
    std::size_t enter(const std::string& key) {
        const bool isObject = peek() == '{';
        ++at;
        for (std::size_t index = 0; at < text.size() && peek() != '}' && peek() != ']'; ++index) {
            const std::size_t keyAt = at;
            if (isObject) at = endOfQuoted(text, at);
            if (isObject ? parseJson(text.substr(keyAt, at - keyAt)) == Json(key)
                         : std::to_string(index) == key)
                return keyAt;
            at = endOfValue(text, at);
        }
        return at;
    }
};
} // namespace

TextPlace placeInJson(std::string_view text, std::span<const std::string> path) {
    JsonScanner scanner{text};
    scanner.peek();
    std::size_t at = scanner.at;
    for (const std::string& key : path) at = scanner.enter(key);
    const std::string_view before = text.substr(0, at);
    const auto lines = std::count(before.begin(), before.end(), '\n');
    return {static_cast<int>(lines) + 1, static_cast<int>(at - (lines ? before.rfind('\n') + 1 : 0)) + 1};
}
