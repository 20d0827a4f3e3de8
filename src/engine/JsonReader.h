// Reads a handwritten JSON file and collects its mistakes, each with its place and a hint how to mend it.
#pragma once
#include "core/Json.h"
#include "engine/Layout.h"
#include "engine/NodeTypes.h"
#include <optional>
#include <string>
#include <vector>

// A value in the file, with the path that leads to it.
struct JsonAt {
    const Json& json;
    const JsonAt* parent = nullptr;
    std::string key = {}; // the member's name or the index in `parent`
    JsonAt at(const std::string& member) const { return {json.at(member), this, member}; }
    JsonAt at(std::size_t index) const { return {json.at(index), this, std::to_string(index)}; }
    bool has(const char* member) const { return json.is_object() && json.contains(member); }
    std::string text(const char* member) const; // "" if there is no such text
    bool isList(std::size_t least, std::size_t most) const {
        return json.is_array() && json.size() >= least && json.size() <= most;
    }
};

class JsonReader {
  public:
    // Opens a file and parses it. Returns nothing if there is no such file. `later` names an object in the
    // file whose values stay unparsed: content() has each of them as a string of JSON, which the caller can
    // parse when it is needed.
    static std::optional<JsonReader> open(std::string_view name, std::string_view later = {});
    JsonReader(std::string file, std::string text, std::string_view later = {});
    const Json* content() const { return parsed ? &*parsed : nullptr; } // null after a syntax error
    const std::string& file() const { return path; }

    void addProblem(const JsonAt& at, const std::string& text);
    void warn(const JsonAt& at, const std::string& text); // for flaws, such as a text too long for its place
    // Reports a word that is not in `allowed`, and suggests the most similar one that is.
    void reportUnknown(const JsonAt& at, const std::string& what, const std::string& word,
                       const std::vector<std::string>& allowed);
    // Reports all members of an object that are not in `allowed`.
    void checkMembers(const JsonAt& at, const std::vector<std::string>& allowed);
    std::optional<PropertyValue> value(const JsonAt& at, const Property& property);

    const std::vector<LayoutProblem>& problems() const { return problemList; }
    void log() const;
    // For `tools/check`: also reports missing pictures and files, and texts too large for their place.
    bool checksFiles = false;

  private:
    void add(const JsonAt& at, const std::string& text, const std::string& missingFile);
    std::string path, text;
    std::optional<Json> parsed;
    std::vector<LayoutProblem> problemList;
};
