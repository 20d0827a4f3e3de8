#include "core/Table.h"
#include "core/Json.h"
#include "core/Log.h"
#include "core/Text.h"
#include <algorithm>
#include <cmath>
#include <limits>

namespace {
using KeyPath = std::span<const std::string>; // the keys that lead to an entry

bool isTable(const Value& value) { return value.isList() || value.isMap(); }

Value::Map entriesOf(const Value& table) {
    Value::Map entries = table.map();
    std::size_t place = 0;
    for (const Value& entry : table.list()) entries[std::to_string(++place)] = entry;
    std::erase_if(entries, [](const auto& entry) { return entry.second.isNothing(); });
    return entries;
}

Value tableOf(const Value::Map& entries) {
    Value::List list;
    while (list.size() < entries.size()) {
        const auto next = entries.find(std::to_string(list.size() + 1));
        if (next == entries.end()) return entries;
        list.push_back(next->second);
    }
    return list;
}

Value entryAt(Value table, KeyPath path) {
    for (const std::string& key : path) table = entriesOf(table)[key];
    return table;
}

Value withEntry(const Value& table, KeyPath path, const Value& entry) {
    if (path.empty()) return entry;
    Value::Map entries = entriesOf(table);
    Value& changed = entries[path.front()];
    changed = withEntry(changed, path.subspan(1), entry);
    return tableOf(entries);
}

struct Writer {
    std::map<const void*, std::string> writtenPaths; // of each table written so far: its path, e.g. "_.first"
    // If a table occurs a second time, it isn't written again, but assigned at the end of the text, for
    // example by "_.second=_.first". These are the assignments.
    std::string repeatedTables = {};

    std::string write(const Value& value, const std::string& path) {
        if (value.isText()) return writeJson(value.text());
        if (std::isinf(value.toDouble())) return value.toDouble() > 0 ? "math.huge" : "-math.huge";
        if (!isTable(value)) return value.toText();
        writtenPaths[identity(value)] = path;
        std::string entriesText;
        for (const auto& [key, entry] : entriesOf(value)) {
            const bool isIndex = parseInt(key).has_value();
            const std::string step = isIndex ? "[" + key + "]" : key,
                              entryPath = path + (isIndex ? "" : ".") + step;
            const auto earlier = writtenPaths.find(identity(entry));
            if (earlier != writtenPaths.end())
                repeatedTables += (repeatedTables.empty() ? "" : " ") + entryPath + "=" + earlier->second;
            else if (isTable(entry) || entry.isNumber() || entry.isText() || entry.isFlag())
                entriesText += (entriesText.empty() ? "" : ",") + step + "=" + write(entry, entryPath);
        }
        return "{" + entriesText + "}";
    }
    static const void* identity(const Value& value) {
        return value.isList()  ? static_cast<const void*>(&value.list())
               : value.isMap() ? &value.map()
                               : nullptr;
    }
};

struct Reader {
    std::string_view text;
    bool broken = false;
    int depth = 0;

    void expect(bool found) { broken = broken || !found; }
    bool isAtEnd() {
        text.remove_prefix(std::min(text.find_first_not_of(" \t\r\n"), text.size()));
        return text.empty();
    }
    bool take(char letter) {
        if (isAtEnd() || text.front() != letter) return false;
        text.remove_prefix(1);
        return true;
    }
    std::string take(std::size_t length) {
        const std::string word(text.substr(0, length));
        text.remove_prefix(word.size());
        return word;
    }
    std::string readKey(const char* end) {
        const bool isIndex = take('[');
        const std::string name = take(text.find_first_of(isIndex ? "]" : end));
        expect(!name.empty() && (!isIndex || take(']')));
        return name;
    }

    Value readValue() {
        if (take('{')) return readTable();
        const std::string word =
            take(text.starts_with('"') ? endOfQuoted(text, 0) : text.find_first_of(",} "));
        constexpr double huge = std::numeric_limits<double>::infinity();
        if (word == "math.huge" || word == "-math.huge") return word.front() == '-' ? -huge : huge;
        if (const auto number = parseInt(word)) return *number;
        const auto json = parseJson(word);
        if (json && json->is_string()) return json->get<std::string>();
        if (json && json->is_boolean()) return json->get<bool>();
        if (json && json->is_number()) return json->get<double>();
        broken = true;
        return {};
    }
    Value readTable() {
        constexpr int maxDepth = 100;
        expect(++depth < maxDepth);
        Value::Map entries;
        while (!broken && !take('}')) {
            const std::string name = readKey("=");
            expect(take('='));
            entries[name] = readValue();
            expect(take(',') || text.starts_with('}'));
        }
        --depth;
        return tableOf(entries);
    }
    std::vector<std::string> readKeyPath() {
        std::vector<std::string> keys;
        expect(take('_'));
        while (!broken && (text.starts_with('[') || take('.'))) keys.push_back(readKey(" =.["));
        return keys;
    }
    Value readDocument() {
        Value read = readValue();
        while (!broken && !isAtEnd()) {
            const auto target = readKeyPath();
            expect(take('='));
            read = withEntry(read, target, entryAt(read, readKeyPath()));
        }
        return broken ? Value::List() : read;
    }
};
} // namespace

Value copyShallow(const Value& table) {
    Value::Map entries = entriesOf(table);
    for (auto& [key, entry] : entries)
        if (isTable(entry)) entry = Value::List();
    return tableOf(entries);
}

Value merge2(const Value& table, const Value& over) {
    Value::Map entries = entriesOf(over);
    entries.merge(entriesOf(table));
    return tableOf(entries);
}

std::optional<std::size_t> getn2(const Value& table) {
    if (isTable(table)) return entriesOf(table).size();
    Log_PrintEmphasis("table.getn() table is nil");
    return std::nullopt;
}

std::string serialize(const Value& value) {
    if (!isTable(value)) return value.toText();
    Writer writer;
    const std::string table = writer.write(value, "_");
    return table + writer.repeatedTables;
}

Value unserialize(const Value& text) {
    if (text.isNothing() || text.text() == "nil") return {};
    return Reader{text.text()}.readDocument();
}
