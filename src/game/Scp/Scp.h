// The design tables: the game's data, such as heroes, skills and prices. They are read-only and loaded from
// Script/Scp/<name>.csv at startup, before anything needs them. Code can read any column of any table by its
// name; rows of often used tables also come as plain structs (Rows.h).
#pragma once
#include "core/Value.h"
#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <unordered_map>
#include <variant>
#include <vector>

// A row's key: a number or a text. The number 1 and the text "1" are different keys.
struct CfgKey {
    CfgKey(std::int64_t number) : value(number) {}
    CfgKey(int number) : value(std::int64_t{number}) {}
    CfgKey(std::string text) : value(std::move(text)) {}
    CfgKey(std::string_view text) : value(std::string(text)) {}
    CfgKey(const char* text) : value(std::string(text)) {}
    bool operator==(const CfgKey&) const = default;
    std::variant<std::int64_t, std::string> value;
};

using CfgCell = std::variant<int, std::string, std::vector<int>>;
using CfgColumns = std::vector<std::string>; // column names, in the order of the file

// One row of a table. Reading a column that the table lacks, or that has another type, gives 0, "" or an
// empty list.
class CfgRow {
  public:
    int getInt(std::string_view column) const;
    const std::string& getText(std::string_view column) const;
    std::span<const int> getList(std::string_view column) const;
    bool has(std::string_view column) const;
    Value value(std::string_view column) const; // an empty Value if the column is missing
    const CfgKey& key() const { return rowKey; }
    int line() const { return fileLine; } // line in the file, from 1

  private:
    friend struct CfgReader;
    const CfgCell* cell(std::string_view column) const;
    const CfgColumns* columns = nullptr; // owned by the table
    CfgKey rowKey = 0;
    int fileLine = 0;
    std::vector<CfgCell> cells; // in column order
};

class CfgTable {
  public:
    const std::string& name() const { return tableName; }
    const CfgRow* find(const CfgKey& key) const;
    const std::vector<CfgRow>& rows() const { return tableRows; } // in the order of the file
    int count() const { return static_cast<int>(tableRows.size()); }
    int column(std::string_view name) const; // index of the column, or -1

  private:
    friend struct CfgReader;
    std::string tableName;
    // On the heap, so that the rows' pointers to it stay valid when the table is moved.
    std::unique_ptr<CfgColumns> columns = std::make_unique<CfgColumns>();
    std::vector<CfgRow> tableRows;
    std::unordered_map<std::int64_t, int> byNumber;
    std::unordered_map<std::string, int> byText;
};

// The ids of the tables, from 1 to 54, in the order in which they are loaded.
enum GlobalCfgId : int {
    cfg_interface = 1,
    cfg_actorfirstname,
    cfg_actorlastname,
    cfg_invalidnamestring,
    cfg_invalidstring,
    cfg_hero,
    cfg_notice,
    cfg_herobaseprop,
    cfg_herocrack,
    cfg_complexitem,
    cfg_skill,
    cfg_config,
    cfg_star,
    cfg_upgrade,
    cfg_barrier,
    cfg_price,
    cfg_leechdom,
    cfg_stage,
    cfg_elitestage,
    cfg_elitebarrier,
    cfg_vip,
    cfg_string,
    cfg_monster,
    cfg_animation,
    cfg_giftreward,
    cfg_buff,
    cfg_effect,
    cfg_recharge,
    cfg_shopgrop,
    cfg_shoppro,
    cfg_accumureward,
    cfg_signreward,
    cfg_battlescene,
    cfg_prize,
    cfg_dayquest,
    cfg_effortquest,
    cfg_equipment,
    cfg_smelt,
    cfg_attackonfortfield,
    cfg_corpsicon,
    cfg_arenarule,
    cfg_arena21rankprize,
    cfg_virtrialbarrier,
    cfg_guideMain,
    cfg_guideBranch,
    cfg_dialogue,
    cfg_open7daygift,
    cfg_occupy,
    cfg_arenadummy,
    cfg_protectxianmatching,
    cfg_protectxianreward,
    cfg_assemble,
    cfg_battledemo,
    cfg_arenamaxrankprize,
    GlobalCfgCount = cfg_arenamaxrankprize
};
extern const char* const GlobalCfgName[GlobalCfgCount + 1]; // names of the tables, by id; entry 0 is unused

struct CfgProblem {
    std::string file;
    int line, column;
    std::string text;
};
// Loads all tables and returns the mistakes found in them. Looks for `folder` in the search paths of
// core/Files.h. A table that cannot be read stays empty.
std::vector<CfgProblem> initcfg(const std::string& folder = "Script/Scp/");

// These functions find a row of a table by its key. If there is no such row, they return null or an empty
// value, and log nothing.
const CfgRow* GetEntry(int tableId, const CfgKey& key);
const CfgRow* GetEntryByStr(int tableId, const CfgKey& key);
// Returns the cell in the column `field`. Careful: the column comes before the key, and if both are texts,
// the compiler doesn't notice when you swap them.
Value GetEntryValue(int tableId, std::string_view field, const CfgKey& key);
const CfgTable* GetCfg(int tableId);
const CfgRow* GetEntryBetween(const CfgTable* table, int value); // the first row with Key1 <= value <= Key2
// Finds a row whose key is made of two numbers: first * 10000 + second, or what `key` returns for them.
const CfgRow* GetEntryByDoubleKey(int tableId, int first, int second,
                                  std::int64_t (*key)(int, int) = nullptr);

// Returns a setting of cfg_config, or `fallback` if the table lacks it.
int GetConfig(std::string_view name, int fallback);
