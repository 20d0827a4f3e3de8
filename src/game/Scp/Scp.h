// The design tables: read-only, loaded once before anything that needs them, from Script/Scp/<name>.csv.
// Any column of any table can be read by its name; the tables that code reads on every step also come as
// plain structs (Rows.h).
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
    CfgKey(std::int64_t number) : it(number) {}
    CfgKey(int number) : it(std::int64_t{number}) {}
    CfgKey(std::string text) : it(std::move(text)) {}
    CfgKey(std::string_view text) : it(std::string(text)) {}
    CfgKey(const char* text) : it(std::string(text)) {}
    bool operator==(const CfgKey&) const = default;
    std::variant<std::int64_t, std::string> it;
};

using CfgCell = std::variant<int, std::string, std::vector<int>>;
using CfgColumns = std::vector<std::string>; // names, in order

// One row. A column that the table lacks, or that is of another kind, reads 0, "" or an empty list.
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
    const std::vector<CfgRow>& rows() const { return all; } // in the order of the file
    int count() const { return static_cast<int>(all.size()); }
    int column(std::string_view name) const; // index of the column, or -1

  private:
    friend struct CfgReader;
    std::string tableName;
    // On the heap, so that the rows' pointers to it stay valid when the table is moved.
    std::unique_ptr<CfgColumns> columns = std::make_unique<CfgColumns>();
    std::vector<CfgRow> all;
    std::unordered_map<std::int64_t, int> byNumber;
    std::unordered_map<std::string, int> byText;
};

// The table ids, in load order: cfg_interface is 1, cfg_arenamaxrankprize 54.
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
extern const char* const GlobalCfgName[GlobalCfgCount + 1]; // by table id; the first entry is unused

struct CfgProblem {
    std::string file;
    int line, column;
    std::string text;
};
// Loads all tables through the file search and returns the mistakes found.
// A table that cannot be read is empty.
std::vector<CfgProblem> initcfg(const std::string& folder = "Script/Scp/");

// If there is no such row, the lookups return null or an empty value, and log nothing.
const CfgRow* GetEntry(int tableId, const CfgKey& key);
const CfgRow* GetEntryByStr(int tableId, const CfgKey& key);
// Mind the order: here the key comes last.
Value GetEntryValue(int tableId, std::string_view field, const CfgKey& key);
const CfgTable* GetCfg(int tableId);
const CfgRow* GetEntryBetween(const CfgTable* table, int value); // the first row with Key1 <= value <= Key2
const CfgRow* GetEntryByDoubleKey(int tableId, int first, int second,
                                  std::int64_t (*key)(int, int) = nullptr);

// Returns a setting of cfg_config, or `fallback` if the table lacks it.
int GetConfig(std::string_view name, int fallback);
