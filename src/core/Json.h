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

std::optional<Json> parseJson(std::string_view text,
                              std::string* error = nullptr); // the error tells line and column
std::string writeJson(const Json& json, int indent = -1);    // invalid UTF-8 is replaced, never thrown

// The members of an object's text with their values as they stand there, without parsing them: what is large can wait
// until somebody needs it. Where the text is broken there are fewer, or their own parsing fails.
std::vector<std::pair<std::string, std::string_view>> jsonMembers(std::string_view object);

struct TextPlace {
    int line = 1, column = 1; // counted from 1
};
// Where a member (its key) or an element stands in a text that parses; the way to it names keys and indexes.
TextPlace placeInJson(std::string_view text, std::span<const std::string> way);
// A number's decimal text without losing digits, a text as it stands, nothing for other kinds.
std::optional<std::string> jsonNumberText(const Json& json);
