// Reads the settings in a JSON object, for the files that describe sounds and music. end() reports settings
// that were never read, such as misspelt names.
#pragma once
#include <nlohmann/json.hpp>
#include <set>
#include <stdexcept>
#include <string>

using Json = nlohmann::ordered_json;

template <class F>
auto within(const std::string& place, const F& action) { // puts `place` in front of error messages
    try {
        return action();
    } catch (const std::exception& problem) {
        throw std::runtime_error(place + ": " + problem.what());
    }
}

class Fields {
  public:
    explicit Fields(const Json& object) : entries(object) {
        if (!entries.is_object()) throw std::runtime_error("this should be an object { }");
    }
    const Json* find(const std::string& name) {
        asked.insert(name);
        const auto it = entries.find(name);
        return it == entries.end() ? nullptr : &*it;
    }
    const Json& need(const std::string& name) {
        if (const Json* value = find(name)) return *value;
        throw std::runtime_error(name + " is missing");
    }
    template <class T>
    T get(const std::string& name, T otherwise) {
        const Json* value = find(name);
        if (!value) return otherwise;
        return within(name, [&] { return value->get<T>(); });
    }
    // Throws if the object contains settings that were never read. Call it after reading all settings that
    // the program knows.
    void end() const {
        for (const auto& entry : entries.items())
            if (!asked.contains(entry.key())) throw std::runtime_error("there is no setting " + entry.key());
    }

  private:
    const Json& entries;
    std::set<std::string> asked;
};
