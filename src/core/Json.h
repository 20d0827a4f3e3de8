// JSON as the project reads and writes it: reading never throws, writing keeps the order of the keys.
#pragma once
#include "core/JsonFwd.h"
#include <nlohmann/json.hpp>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

// Returns nothing if the text is invalid; then `error` gets a message with line and column.
std::optional<Json> parseJson(std::string_view text, std::string* error = nullptr);
std::string writeJson(const Json& json, int indent = -1); // replaces invalid UTF-8, never throws

// Splits the text of an object into keys and the texts of their values, without parsing these, so that a
// large value is parsed only when it is needed. An invalid text gives fewer members, or values that
// can't be parsed.
std::vector<std::pair<std::string, std::string_view>> jsonMembers(std::string_view object);

struct TextPlace {
    int line = 1, column = 1; // counted from 1
};
// The place of an element, or of a member's key, in a valid text. `path` lists the keys and indexes
// that lead to it.
TextPlace placeInJson(std::string_view text, std::span<const std::string> path);
// Returns a number as decimal text with all its digits, a text unchanged, and nothing for other types.
std::optional<std::string> jsonNumberText(const Json& json);
