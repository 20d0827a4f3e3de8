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

// Parses a text. If it is invalid, returns nothing and sets `error` to a message with line and column. If it
// is nested too deeply, the message has no position.
std::optional<Json> parseJson(std::string_view text, std::string* error = nullptr);
std::string writeJson(const Json& json, int indent = -1); // replaces invalid UTF-8, never throws

// Splits the text of an object into its keys and the texts of their values. Doesn't parse the values, so that
// a large value can be parsed only when it is needed. If the text is invalid, members may be missing or have
// invalid values.
std::vector<std::pair<std::string, std::string_view>> jsonMembers(std::string_view object);

// Returns the position after the quoted text that begins at `at`, or after the last character if the closing
// quote is missing.
std::size_t endOfQuoted(std::string_view text, std::size_t at);

struct TextPlace {
    int line = 1, column = 1; // counted from 1
};
// Returns where an array's element or the key of an object's member stands in a valid JSON text. `path` lists
// the keys and indexes (from 0) that lead to it.
TextPlace placeInJson(std::string_view text, std::span<const std::string> path);
// Returns a number as decimal text with all its digits, a text unchanged, and nothing for other types.
std::optional<std::string> jsonNumberText(const Json& json);
