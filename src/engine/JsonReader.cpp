#include "engine/JsonReader.h"
#include "core/Files.h"
#include "core/Log.h"
#include "core/Text.h"
#include "engine/LayoutPlan.h"
#include "engine/Picture.h"
#include "engine/Theme.h"
#include <fmt/format.h>

std::string JsonAt::text(const char* member) const {
    return has(member) && json.at(member).is_string() ? json.at(member).get<std::string>() : "";
}

std::optional<JsonReader> JsonReader::open(std::string_view name, std::string_view later) {
    const std::string file = Files_PlainName(name) + ".json";
    FileContent read = Files_Read(file);
    if (read.result == ReadResult::NoFile) return std::nullopt;
    return JsonReader(file, std::move(read.bytes), later);
}

JsonReader::JsonReader(std::string file, std::string content, std::string_view later)
    : path(std::move(file)), text(std::move(content)) {
    std::string error;
    if (!later.empty())
        for (const auto& [name, value] : jsonMembers(text))
            if (name == later) {
                const std::string_view all = text, before = all.substr(0, value.data() - text.data()),
                                       behind = all.substr(before.size() + value.size());
                parsed = parseJson(fmt::format("{}{{}}{}", before, behind));
                // After a syntax error, leaves the loop: the complete text is parsed below, to report the
                // right line and column.
                if (!parsed) break;
                for (const auto& [key, element] : jsonMembers(value)) (*parsed)[name][key] = element;
                return;
            }
    parsed = parseJson(text, &error);
    if (parsed) return;
    // The error reads "parse error at line 3, column 5: ...".
    LayoutProblem syntax{1, 1, error, {}};
    const std::size_t at = error.find("line ");
    if (at != std::string::npos &&
        std::sscanf(error.c_str() + at, "line %d, column %d", &syntax.line, &syntax.column) == 2)
        syntax.text = error.substr(std::min(error.find(": ", at) + 2, error.size()));
    problemList.push_back(syntax);
}

void JsonReader::add(const JsonAt& at, const std::string& what, const std::string& missingFile) {
    std::vector<std::string> keys;
    for (const JsonAt* step = &at; step->parent; step = step->parent) keys.insert(keys.begin(), step->key);
    const TextPlace place = placeInJson(text, keys);
    problemList.push_back({place.line, place.column, what, missingFile});
}

void JsonReader::addProblem(const JsonAt& at, const std::string& what) { add(at, what, ""); }

void JsonReader::warn(const JsonAt& at, const std::string& what) {
    add(at, what, "");
    problemList.back().isWarning = true;
}

void JsonReader::reportUnknown(const JsonAt& at, const std::string& what, const std::string& word,
                               const std::vector<std::string>& allowed) {
    const std::string nearest = nearestWord(word, allowed);
    addProblem(at, "there is no " + what + " \"" + word + "\"" +
                       (nearest.empty() ? "" : "; the nearest is \"" + nearest + "\""));
}

void JsonReader::checkMembers(const JsonAt& at, const std::vector<std::string>& allowed) {
    if (!at.json.is_object()) return addProblem(at, "this should be an object: { ... }");
    for (const auto& [key, value] : at.json.items())
        if (std::find(allowed.begin(), allowed.end(), key) == allowed.end())
            reportUnknown(at.at(key), "property", key, allowed);
}

static bool exists(ValueKind kind, const std::string& name) {
    switch (kind) {
    case ValueKind::Picture:
        return Pictures_Exists(name);
    case ValueKind::Font:
        return Files_Find(name).has_value();
    case ValueKind::Figure:
        return Files_Find(figureFile(name) + ".json").has_value();
    case ValueKind::Vector:
        return !vectorFile(name).empty();
    default:
        return true;
    }
}

std::optional<PropertyValue> JsonReader::value(const JsonAt& at, const Property& property) {
    auto read = readValue(at.json, property.kind, property.choices);
    if (!read)
        addProblem(at, std::string("\"") + property.name + "\" should be " +
                           describe(property.kind, property.choices));
    else if (property.kind == ValueKind::TextStyle && !Theme_Has("text", read->text))
        reportUnknown(at, "text style", read->text, Theme_Styles("text"));
    else if (checksFiles && !read->text.empty() && !exists(property.kind, read->text))
        // describe() returns "a picture", for example: substr() cuts off the article.
        add(at, "there is no " + describe(property.kind).substr(2) + " " + read->text, read->text);
    return read;
}

void JsonReader::log() const {
    for (const LayoutProblem& it : problemList)
        Log_Once(LogLevel_Error,
                 path + ":" + std::to_string(it.line) + ":" + std::to_string(it.column) + ": " + it.text);
}
