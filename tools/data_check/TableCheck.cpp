#include "Check.h"
#include "core/Files.h"
#include "core/Text.h"
#include "game/GameDef.h"
#include "game/Scp/Rows.h"
#include "Rules.h"
#include <algorithm>
#include <iterator>
#include <regex>
#include <sstream>
#include <unordered_set>

static std::vector<std::string> namesIn(const char* columns) {
    std::istringstream in(columns);
    return {std::istream_iterator<std::string>(in), {}};
}

// Reports errors in one table, with the line and column of the cell.
class TableCheck {
  public:
    TableCheck(Check& all, int table) : check(all), cfg(*GetCfg(table)) {}
    const std::vector<CfgRow>& rows() const { return cfg.rows(); }

    void error(const CfgRow& row, const std::string& column, const std::string& text) const {
        check.error(cfg.name() + ".csv", row.line(), cfg.column(column) + 1, column + " " + text);
    }
    void error(const std::string& text) const { check.error(cfg.name() + ".csv", 0, 0, text); }
    bool has(const std::string& column) const {
        if (cfg.column(column) >= 0) return true;
        if (cfg.count() > 0) error("the column " + column + " is missing");
        return false;
    }
    const CfgRow* find(int key) const { return cfg.find(key); }

  private:
    Check& check;
    const CfgTable& cfg;
};

// Returns the numbers in a cell of a table: all numbers of a list, or the single number if the cell contains
// no list.
static std::vector<int> numbersIn(const CfgRow& row, const std::string& column) {
    auto list = row.getList(column);
    if (!list.empty()) return {list.begin(), list.end()};
    return {row.getInt(column)};
}

static std::vector<CfgKey> keysIn(const CfgRow& row, const std::string& column) {
    if (const std::string& word = row.getText(column); !word.empty()) return {word};
    std::vector<int> numbers = numbersIn(row, column);
    return {numbers.begin(), numbers.end()};
}

static bool isValidKey(const CfgKey& key, const Target& target) {
    auto id = std::get_if<std::int64_t>(&key.value);
    if (!id) return GetEntry(target[0].table, key);
    for (const Ids& ids : target)
        if (ids.first <= *id && *id <= ids.last) return ids.table == 0 || GetEntry(ids.table, key);
    return false;
}

static std::string nameOf(const CfgKey& key) {
    auto id = std::get_if<std::int64_t>(&key.value);
    return id ? std::to_string(*id) : std::get<std::string>(key.value);
}

static void checkReferences(Check& check) {
    for (const Reference& rule : references) {
        TableCheck table(check, rule.table);
        for (const std::string& column : namesIn(rule.columns)) {
            if (!table.has(column)) continue;
            for (const CfgRow& row : table.rows()) {
                std::vector<CfgKey> keys = keysIn(row, column);
                if (rule.firstOnly) keys.erase(keys.begin() + 1, keys.end());
                for (const CfgKey& key : keys)
                    if (key != CfgKey(0) && std::ranges::count(rule.exceptions, key) == 0 &&
                        !isValidKey(key, rule.target))
                        table.error(row, column, "names " + nameOf(key) + ", which does not exist");
            }
        }
    }
}

static void checkRanges(Check& check) {
    for (const Range& rule : ranges) {
        TableCheck table(check, rule.table);
        for (const std::string& column : namesIn(rule.columns)) {
            if (!table.has(column)) continue;
            for (const CfgRow& row : table.rows()) {
                if (rule.length && row.getList(column).size() != static_cast<std::size_t>(rule.length))
                    table.error(row, column,
                                "holds " + std::to_string(row.getList(column).size()) +
                                    " numbers instead of " + std::to_string(rule.length));
                for (int number : numbersIn(row, column))
                    if (number < rule.least || number > rule.most)
                        table.error(row, column, "is " + std::to_string(number) + ", out of its range");
            }
        }
    }
    for (const Parallel& rule : parallels) {
        TableCheck table(check, rule.table);
        if (!table.has(rule.one) || !table.has(rule.other)) continue;
        for (const CfgRow& row : table.rows())
            if (row.getList(rule.one).size() != row.getList(rule.other).size())
                table.error(row, rule.other, std::string("is not as long as ") + rule.one);
    }
}

static void checkKeys(Check& check) {
    for (const Needed& rule : needed) {
        TableCheck table(check, rule.table);
        if (table.rows().empty()) continue; // an unreadable table has been reported already
        for (auto [first, last] : rule.keys)
            for (int key = first; key <= last; key++)
                if (!table.find(key)) table.error("the row " + std::to_string(key) + " is missing");
    }
    for (int id : countedTables) {
        TableCheck table(check, id);
        int expected = 0;
        for (const CfgRow& row : table.rows())
            if (table.find(++expected) != &row) {
                check.error(GetCfg(id)->name() + ".csv", row.line(), 1,
                            "the keys are not 1, 2, 3 ... without a gap");
                break;
            }
    }
}

// Returns true if the text contains the number, but not only as a part of a longer one.
static bool mentions(const std::string& text, int number) {
    const std::regex alone("(^|[^0-9])" + std::to_string(number) + "([^0-9]|$)");
    return std::regex_search(text, alone);
}

// Checks settings that repeat a fact of another table.
static void checkSettings(Check& check) {
    const TableCheck settings(check, cfg_config);
    const auto error = [&](const char* name, const std::string& other) {
        if (const CfgRow* row = GetEntry(cfg_config, name))
            settings.error(*row, "Value",
                           formatText("of %s is %d, but %s", name, row->getInt("Value"), other));
    };
    for (const Repeated& rule : repeated)
        for (int key : rule.keys) {
            const Value cell = GetEntryValue(rule.table, rule.column, key);
            if (!cell.isNothing() && !mentions(cell.toText(), GetConfig(rule.setting, 0) / rule.unit))
                error(rule.setting, formatText("%s of row %d in %s is %s", rule.column, key,
                                               GetCfg(rule.table)->name(), cell));
        }
    for (const LastRow& rule : lastRows) {
        int last = rule.first;
        while (GetEntry(rule.table, last + 1)) last++;
        if (GetEntry(rule.table, last) && last != GetConfig(rule.setting, 0))
            error(rule.setting,
                  formatText("%s has the rows %d to %d", GetCfg(rule.table)->name(), rule.first, last));
    }
}

// Reports effects that lower a stat. The bonus of a stat never falls below 0, but the end of a buff still takes back the
// whole change, so the fighter could be stronger than before.
static void checkEffects(Check& check) {
    const TableCheck table(check, cfg_effect);
    for (const CfgRow& row : table.rows()) {
        const int type = row.getInt("Type");
        if (type > EffectType_SimpleAttrChange && type != EffectType_ZM) continue;
        for (const char* column : {"Param3", "Param5"}) // Param5 is added for each level
            if (row.getInt(column) < 0)
                table.error(row, column,
                            "lowers a stat, which could be higher than before when the buff ends");
    }
}

static double widthOf(const std::string& text) { // in full-width characters
    double width = 0;
    for (unsigned char byte : text)
        if (byte < 0x80)
            width += 0.5;
        else if (byte >= 0xC0)
            width += 1;
    return width;
}

static void checkWordings(Check& check) {
    for (const Wording& rule : wordings) {
        TableCheck table(check, rule.table);
        if (!table.has(rule.column)) continue;
        std::unordered_set<std::string> seen;
        for (const CfgRow& row : table.rows()) {
            const std::string& text = row.getText(rule.column);
            if (text.empty()) table.error(row, rule.column, "is empty");
            if (widthOf(text) > rule.width)
                table.error(row, rule.column, "is too long for its label: " + text);
            if (!seen.insert(text).second && rule.unique)
                table.error(row, rule.column, "is already in another row: " + text);
        }
    }
}

static void checkDistincts(Check& check) {
    for (const Distinct& rule : distincts) {
        TableCheck table(check, rule.table);
        std::set<std::set<int>> seen;
        for (const CfgRow& row : table.rows()) {
            if (row.getInt("Id") > rule.lastRow) break;
            const auto list = row.getList(rule.column);
            const auto numbers = list.subspan(std::min<std::size_t>(rule.first, list.size()));
            if (!seen.emplace(numbers.begin(), numbers.end()).second)
                table.error(row, rule.column, "has the same contents as another row");
        }
    }
}

// Checks the dialogues before fights of the campaign: they must be in the order of the stages, and a speaker on the
// right must be one of the stage's monsters.
static void checkDialogue(Check& check) {
    const TableCheck table(check, cfg_dialogue);
    int last = 0;
    for (const CfgRow& row : table.rows()) {
        const int stage = row.getInt("BarrierId");
        if (stage < last) table.error(row, "BarrierId", "comes after a later stage");
        last = stage;
        const BarrierRow* fight = findStage(stage);
        if (row.getInt("Direction") != 2 || !fight) continue;
        const bool isThere = std::ranges::any_of(fight->MonsterInfo, [&](int id) {
            const auto* monster = findRow<MonsterRow>(id);
            return monster && monster->HeroId == row.getInt("CardId") &&
                   monster->Name == row.getText("CardName");
        });
        if (!isThere)
            table.error(row, "CardName",
                        row.getText("CardName") + " is not fought in stage " + std::to_string(stage));
    }
}

// Replaces {Column} in the pattern by the row's text. Returns an empty text if one of the columns is empty.
static std::string fill(std::string pattern, const CfgRow& row) {
    for (std::size_t open; (open = pattern.find('{')) != std::string::npos;) {
        std::size_t close = pattern.find('}', open);
        const std::string& text = row.getText(pattern.substr(open + 1, close - open - 1));
        if (text.empty() || text == "null") return "";
        pattern.replace(open, close - open + 1, text);
    }
    return pattern;
}

template <class Exists>
static void checkFilesExist(Check& check, const std::vector<FileName>& rules, const char* place,
                            Exists exists) {
    for (const FileName& rule : rules) {
        const TableCheck table(check, rule.table);
        const std::string pattern = rule.pattern, folder = pattern.substr(0, pattern.find('{'));
        const std::size_t last = pattern.rfind('{') + 1;
        const std::string column = pattern.substr(last, pattern.find('}', last) - last);
        for (const CfgRow& row : table.rows()) {
            if (rule.when && std::ranges::count(rule.values, row.getInt(rule.when)) == 0) continue;
            const std::string name = fill(pattern.substr(folder.size()), row);
            if (name.empty() || exists(folder + name)) continue;
            if (isComplete(folder))
                table.error(row, column, formatText("names %s%s, which is not in art/", folder, name));
            else
                check.missing(place + folder, name);
        }
    }
}

void checkTables(Check& check) {
    Files.searchPaths = {check.project() + "/Resources"};
    for (const CfgProblem& problem : initcfg())
        check.error(problem.file, problem.line, problem.column, problem.text);
    checkReferences(check);
    checkRanges(check);
    checkKeys(check);
    checkSettings(check);
    checkEffects(check);
    checkWordings(check);
    checkDistincts(check);
    checkDialogue(check);
    checkFilesExist(check, fileNames, "", [&](const std::string& name) {
        return name == "Interface/Map/EliteMapMain.csb" || check.hasFile(name); // uses the layout of MapMain
    });
    checkFilesExist(check, screenNames, "src/client",
                    [&](const std::string& name) { return check.hasWord("Screen_" + name); });
}
