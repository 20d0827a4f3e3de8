// A file that a person wrote as JSON, and what is wrong with it: each mistake with its place and its remedy.
#pragma once
#include "core/Json.h"
#include "engine/Layout.h"
#include "engine/NodeTypes.h"
#include <optional>
#include <string>
#include <vector>

// A value in it, with the way that leads there.
struct JsonAt {
    const Json& json;
    const JsonAt* up = nullptr;
    std::string key = {}; // or index
    JsonAt at(const std::string& member) const { return {json.at(member), this, member}; }
    JsonAt at(std::size_t index) const { return {json.at(index), this, std::to_string(index)}; }
    bool has(const char* member) const { return json.is_object() && json.contains(member); }
    std::string text(const char* member) const; // "" when there is none
    bool isList(std::size_t least, std::size_t most) const {
        return json.is_array() && json.size() >= least && json.size() <= most;
    }
};

class JsonReader {
  public:
    // Nothing when there is no such file. What the member called `later` holds is not parsed: each value is its text.
    static std::optional<JsonReader> open(std::string_view name, std::string_view later = {});
    JsonReader(std::string file, std::string text, std::string_view later = {});
    const Json* content() const { return parsed ? &*parsed : nullptr; } // null when it does not parse
    const std::string& file() const { return path; }

    void problem(const JsonAt& at, const std::string& text);
    void doubt(const JsonAt& at, const std::string& text); // it works, but it may not look right
    // The same, with the right word that comes closest.
    void unknown(const JsonAt& at, const std::string& what, const std::string& word,
                 const std::vector<std::string>& right);
    void members(const JsonAt& at, const std::vector<std::string>& right); // an object with no others
    std::optional<PropertyValue> value(const JsonAt& at, const Property& property);

    const std::vector<LayoutProblem>& problems() const { return found; }
    void log() const;
    // For the data check: pictures and files that are named, but do not exist, are problems too, and texts are measured.
    bool asksForFiles = false;

  private:
    void add(const JsonAt& at, const std::string& text, const std::string& missing);
    std::string path, text;
    std::optional<Json> parsed;
    std::vector<LayoutProblem> found;
};
