// The entries of an object in a recipe. What nobody asked for is a mistake, so a misspelt name is never ignored.
#pragma once
#include <nlohmann/json.hpp>
#include <set>
#include <stdexcept>
#include <string>

using Json = nlohmann::ordered_json;

class Fields {
  public:
    Fields(const Json& object, std::string place) : entries(object), where(std::move(place)) {
        if (!entries.is_object()) throw std::runtime_error(where + " should be an object { }");
    }
    const Json* find(const char* name) {
        asked.insert(name);
        auto it = entries.find(name);
        return it == entries.end() ? nullptr : &*it;
    }
    const Json& need(const char* name) {
        if (const Json* value = find(name)) return *value;
        throw std::runtime_error(where + " has no " + name);
    }
    template <class T>
    T get(const char* name, T otherwise) {
        const Json* value = find(name);
        if (!value) return otherwise;
        try {
            return value->get<T>();
        } catch (const Json::exception&) {
            throw std::runtime_error(where + ": " + name + " can't be " + value->dump());
        }
    }
    std::string place(const char* name) const { return where + ", " + name; }
    void end() const { // after all were asked for
        for (const auto& entry : entries.items())
            if (!asked.contains(entry.key()))
                throw std::runtime_error(where + ": there is no setting " + entry.key());
    }

  private:
    const Json& entries;
    std::string where;
    std::set<std::string> asked;
};
