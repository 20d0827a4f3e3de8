/*
 * Reads a table from CSV text: a line of column names, a line of column types, then the data rows.
 * CsvRows cuts the text into cells, addCell() converts each one to its column's type, and read()
 * files the row under its first cell. Mistakes don't stop the reading; they are added to
 * `problems`, and a substitute value or a skipped row takes their place.
 */
#include "game/Scp/CfgReader.h"
#include <algorithm>
#include <charconv>
#include <optional>

namespace {

// Splits the text into rows of cells. A quoted cell can contain commas, line breaks and doubled quotes.
class CsvRows {
  public:
    explicit CsvRows(std::string_view bytes) : text(bytes) {
        // Removes the UTF-8 byte order mark, which would otherwise become part of the first column
        // name.
        if (text.starts_with("\xEF\xBB\xBF")) text.remove_prefix(3);
    }
    // The line on which the latest row began, even if a quoted cell carried it over several lines.
    int line() const { return rowLine; }
    bool next(std::vector<std::string>& cells) {
        cells.clear();
        if (position >= text.size()) return false;
        rowLine = currentLine;
        // Adds a cell before looking for a comma, so an empty line gives one empty cell and "a,"
        // gives two cells.
        do cells.push_back(cell());
        while (take(','));
        // Accepts line ends with and without a carriage return.
        take('\r');
        take('\n');
        currentLine++;
        return true;
    }

  private:
    bool isNext(char letter) const { return position < text.size() && text[position] == letter; }
    bool take(char letter) {
        const bool found = isNext(letter);
        if (found) position++;
        return found;
    }
    std::string cell() {
        if (take('"')) return quoted();
        std::size_t end = position;
        while (end < text.size() && text[end] != ',' && text[end] != '\r' && text[end] != '\n') ++end;
        std::string plain(text.substr(position, end - position));
        position = end;
        return plain;
    }
    std::string quoted() {
        std::string content;
        for (; position < text.size(); position++) {
            // take() steps over the first quote. If a second one follows, the position now stands
            // on it and it is added below; otherwise the cell ends here.
            if (take('"') && !isNext('"')) break; // two quotes stand for one in the cell
            // Keeps the line numbers of later rows right.
            if (isNext('\n')) currentLine++;
            content += text[position];
        }
        return content;
    }
    std::string_view text;
    std::size_t position = 0;
    int currentLine = 1, rowLine = 1;
};

enum class Type { Number, Text, Numbers }; // of a column

std::optional<Type> typeOf(std::string_view name) {
    if (name == "int") return Type::Number;
    if (name == "text") return Type::Text;
    if (name == "ints") return Type::Numbers;
    return std::nullopt;
}

std::optional<int> number(std::string_view text) {
    // An empty cell is a valid 0.
    if (text.empty()) return 0;
    int result = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), result);
    // The number must fill the whole text: "12a" is refused, and so is a value too large for an
    // int.
    if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
    return result;
}

std::optional<std::vector<int>> numbers(std::string_view text) {
    std::vector<int> result;
    result.reserve(text.empty() ? 0 : 1 + std::ranges::count(text, '|'));
    while (!text.empty()) {
        std::size_t end = std::min(text.find('|'), text.size());
        auto parsed = number(text.substr(0, end));
        // Refuses an empty entry, as in "1||2", which number() would read as 0. A bar at the very
        // end, as in "1|", is accepted.
        if (!parsed || end == 0) return std::nullopt;
        result.push_back(*parsed);
        // Skips the bar as well; after the last number there may be none, hence the min().
        text.remove_prefix(std::min(end + 1, text.size()));
    }
    return result;
}

// Adds the text of a cell to `cells`, as a value of the column's type. If the text doesn't fit the type,
// returns what it should be, and adds 0 or an empty list.
const char* addCell(std::vector<CfgCell>& cells, std::string& text, Type type) {
    if (type == Type::Text) {
        // Moving the text out is possible because this branch reports no mistake; read() quotes
        // the cell in its message for the other types.
        cells.emplace_back(std::move(text));
        return nullptr;
    }
    if (type == Type::Numbers) {
        auto list = numbers(text);
        const bool fits = list.has_value();
        cells.emplace_back(std::move(list).value_or(std::vector<int>()));
        return fits ? nullptr : "list of numbers";
    }
    const auto value = number(text);
    cells.emplace_back(value.value_or(0));
    return value ? nullptr : "number";
}

} // namespace

CfgTable CfgReader::read(const std::string& name, std::string_view text, std::vector<CfgProblem>& problems) {
    CfgTable table;
    table.tableName = name;
    CsvRows lines(text);
    std::vector<std::string> typeNames, cells;
    auto complain = [&](std::size_t column, std::string message) {
        // Columns are counted from 0 in the code and from 1 in the report.
        problems.push_back({name + ".csv", lines.line(), static_cast<int>(column) + 1, std::move(message)});
    };
    if (!lines.next(*table.columns)) return table;
    lines.next(typeNames);
    // A short line of types is filled up with empty names, which are reported below and treated as
    // numbers.
    typeNames.resize(table.columns->size());
    std::vector<Type> types;
    for (const std::string& typeName : typeNames) {
        const auto type = typeOf(typeName);
        if (!type) complain(types.size(), "\"" + typeName + "\" is no kind of column");
        types.push_back(type.value_or(Type::Number));
    }

    while (lines.next(cells)) {
        // In a table with a single column an empty line is a row with an empty cell, so it isn't
        // skipped there.
        if (cells.size() == 1 && cells[0].empty() && types.size() > 1) continue; // an empty line
        if (cells.size() != types.size())
            complain(cells.size(), "the row has " + std::to_string(cells.size()) + " cells, the table " +
                                       std::to_string(types.size()) + " columns");
        // After the complaint the row is still used: missing cells become empty and surplus ones
        // are dropped.
        cells.resize(types.size());
        CfgRow row;
        row.fileLine = lines.line();
        // The row just points to the column names, so they must live as long as the row.
        row.columns = table.columns.get();
        row.cells.reserve(types.size());
        for (std::size_t i = 0; i < types.size(); i++)
            if (const char* mistake = addCell(row.cells, cells[i], types[i]))
                complain(i, "\"" + cells[i] + "\" is no " + mistake);
        // Read before the row is added, so that the key maps to the row's own place.
        int rowIndex = table.count();
        bool isNew = false;
        if (auto key = std::get_if<int>(&row.cells[0])) {
            row.rowKey = *key;
            // emplace() leaves an existing key alone, so the first row with a key stays and later
            // ones are reported and dropped.
            isNew = table.byNumber.emplace(*key, rowIndex).second;
        } else if (auto word = std::get_if<std::string>(&row.cells[0])) {
            row.rowKey = *word;
            isNew = table.byText.emplace(*word, rowIndex).second;
        }
        // Still false if the first column is a list, which can't be a key, so such rows are
        // dropped too.
        if (isNew)
            table.tableRows.push_back(std::move(row));
        else
            complain(0, "the key is missing or stands in the table already");
    }
    return table;
}
