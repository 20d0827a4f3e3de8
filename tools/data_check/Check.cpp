/*
 * Gathers the names of the existing resources and the words of the client's source once, in the
 * constructor, so that the checks can then look them up in memory. Errors and warnings are printed
 * as soon as they are reported, and only counted. Missing names are collected instead, and
 * finish() lists them by place. Its result depends on the errors alone.
 */
#include "Check.h"
#include <cctype>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <nlohmann/json.hpp>
#include <sstream>

namespace fs = std::filesystem;

// Adds each run of letters, digits and underscores that another character ends. Comments and
// string literals count as well: `open("Shop_1")` gives open and Shop_1.
static void addWords(const fs::path& file, std::set<std::string>& words) {
    std::ifstream in(file);
    std::string word;
    for (char c; in.get(c);) {
        // The cast is needed because isalnum() is undefined for negative values, which the bytes
        // of UTF-8 text can have as plain char.
        if (std::isalnum(static_cast<unsigned char>(c)) || c == '_') {
            word += c;
        } else if (!word.empty()) {
            words.insert(std::move(word));
            // A string that was moved from has an unspecified value, so it must be cleared before
            // the next word.
            word.clear();
        }
    }
}

// Gives different spellings of a path one form: "a/../b/x.png" becomes "b/x". Only the last
// extension is removed.
std::string Check::withoutExtension(const std::string& name) {
    return fs::path(name).lexically_normal().replace_extension().generic_string();
}

// Returns the names of the pictures that a JSON file lists. The index of a sheet (a texture atlas) lists the
// pictures packed into it; words.json lists the words that the game shows as pictures.
static std::set<std::string> namesIn(const fs::path& file, const std::string& place) {
    // With exceptions off, invalid JSON gives a value that isn't an object, so the file adds no
    // names.
    const auto json = nlohmann::json::parse(std::ifstream(file), nullptr, false);
    std::set<std::string> names;
    if (json.is_object() && file.filename() == "words.json")
        for (const auto& [name, word] : json.items()) names.insert(place + "/" + name);
    // These names get no folder in front, unlike those of words.json, where "win" in the folder
    // Words becomes "Words/win".
    if (json.is_object() && place == "Sheets" && json.contains("frames"))
        for (const auto& [name, frame] : json["frames"].items()) names.insert(name);
    return names;
}

Check::Check(std::string projectFolder) : folder(std::move(projectFolder)) {
    for (const char* part : {"Resources", "build/art/Resources"}) { // written by hand, and made by the build
        const fs::path root = fs::path(folder) / part;
        // A folder that doesn't exist is skipped, because the iterator would throw.
        if (!fs::exists(root)) continue;
        for (const auto& entry : fs::recursive_directory_iterator(root)) {
            if (!entry.is_regular_file()) continue;
            // Names are relative to the root, so it makes no difference which of the two folders
            // has a file.
            const fs::path name = entry.path().lexically_relative(root);
            files.insert(withoutExtension(name.generic_string()));
            if (name.extension() == ".json")
                files.merge(namesIn(entry.path(), name.parent_path().generic_string()));
        }
    }
    for (const char* library : {"src/ui", "src/player", "src/client"}) {
        const fs::path source = fs::path(folder) / library;
        if (!fs::exists(source)) continue;
        for (const auto& entry : fs::recursive_directory_iterator(source))
            if (entry.is_regular_file()) addWords(entry.path(), words);
    }
}

static void print(const std::string& file, int line, int column, const std::string& text) {
    std::cout << file;
    if (line) std::cout << ':' << line;
    if (column) std::cout << ':' << column;
    std::cout << ": " << text << '\n';
}

void Check::error(const std::string& file, int line, int column, const std::string& text) {
    print(file, line, column, text);
    errors++;
}

void Check::warning(const std::string& file, int line, int column, const std::string& text) {
    print(file, line, column, "warning: " + text);
    warnings++;
}

// A name noted repeatedly for one place is listed and counted once there.
void Check::missing(const std::string& place, const std::string& name) { missingNames[place].insert(name); }

bool Check::finish() const {
    std::size_t count = 0;
    for (const auto& [place, names] : missingNames) {
        count += names.size();
        std::cout << "not made yet, " << names.size() << " in " << place << ":";
        for (const std::string& name : names) std::cout << ' ' << name;
        std::cout << '\n';
    }
    std::cout << errors << " errors, " << warnings << " warnings, " << count << " missing files or screens\n";
    return errors == 0;
}
