#include "game/Scp/CfgReader.h"
#include <algorithm>
#include <charconv>
#include <optional>

namespace {

// Splits the text into rows of cells. A quoted cell can contain commas, line breaks and doubled quotes.
class CsvRows {
  public:
    explicit CsvRows(std::string_view bytes) : text(bytes) {
        if (text.starts_with("\xEF\xBB\xBF")) text.remove_prefix(3);
    }
    int line() const { return rowLine; }
    bool next(std::vector<std::string>& cells) {
        cells.clear();
        if (position >= text.size()) return false;
        rowLine = currentLine;
        do cells.push_back(cell());
        while (take(','));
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
            if (take('"') && !isNext('"')) break; // two quotes stand for one in the cell
            if (isNext('\n')) currentLine++;
            content += text[position];
        }
        return content;
    }
    std::string_view text;
    std::size_t position = 0;
    int currentLine = 1, rowLine = 1;
};

std::optional<int> number(std::string_view text) {
    if (text.empty()) return 0;
    int result = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), result);
    if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
    return result;
}

std::optional<std::vector<int>> numbers(std::string_view text) {
    std::vector<int> result;
    result.reserve(text.empty() ? 0 : 1 + std::ranges::count(text, '|'));
    while (!text.empty()) {
        std::size_t end = std::min(text.find('|'), text.size());
        auto parsed = number(text.substr(0, end));
        if (!parsed || end == 0) return std::nullopt;
        result.push_back(*parsed);
        text.remove_prefix(std::min(end + 1, text.size()));
    }
    return result;
}

} // namespace

CfgTable CfgReader::read(const std::string& name, std::string_view text, std::vector<CfgProblem>& problems) {
    CfgTable table;
    table.tableName = name;
    CsvRows lines(text);
    std::vector<std::string> kinds, cells;
    auto complain = [&](std::size_t column, std::string message) {
        problems.push_back({name + ".csv", lines.line(), static_cast<int>(column) + 1, std::move(message)});
    };
    if (!lines.next(*table.columns)) return table;
    lines.next(kinds);
    kinds.resize(table.columns->size());
    for (std::size_t i = 0; i < kinds.size(); i++)
        if (kinds[i] != "int" && kinds[i] != "text" && kinds[i] != "ints")
            complain(i, "\"" + kinds[i] + "\" is no kind of column");
    enum class Kind { Number, Text, Numbers };
    std::vector<Kind> columnKinds;
    for (const std::string& kind : kinds)
        columnKinds.push_back(kind == "text" ? Kind::Text : kind == "ints" ? Kind::Numbers : Kind::Number);

    while (lines.next(cells)) {
        if (cells.size() == 1 && cells[0].empty() && kinds.size() > 1) continue; // an empty line
        if (cells.size() != kinds.size())
            complain(cells.size(), "the row has " + std::to_string(cells.size()) + " cells, the table " +
                                       std::to_string(kinds.size()) + " columns");
        cells.resize(kinds.size());
        CfgRow row;
        row.fileLine = lines.line();
        row.columns = table.columns.get();
        row.cells.reserve(kinds.size());
        for (std::size_t i = 0; i < kinds.size(); i++) {
            if (columnKinds[i] == Kind::Text) {
                row.cells.emplace_back(std::move(cells[i]));
            } else if (columnKinds[i] == Kind::Numbers) {
                auto list = numbers(cells[i]);
                if (!list) complain(i, "\"" + cells[i] + "\" is no list of numbers");
                row.cells.emplace_back(std::move(list).value_or(std::vector<int>()));
            } else {
                auto parsed = number(cells[i]);
                if (!parsed) complain(i, "\"" + cells[i] + "\" is no number");
                row.cells.emplace_back(parsed.value_or(0));
            }
        }
        int rowIndex = table.count();
        bool isNew = false;
        if (auto key = std::get_if<int>(&row.cells[0])) {
            row.rowKey = *key;
            isNew = table.byNumber.emplace(*key, rowIndex).second;
        } else if (auto word = std::get_if<std::string>(&row.cells[0])) {
            row.rowKey = *word;
            isNew = table.byText.emplace(*word, rowIndex).second;
        }
        if (isNew)
            table.tableRows.push_back(std::move(row));
        else
            complain(0, "the key is missing or stands in the table already");
    }
    return table;
}
