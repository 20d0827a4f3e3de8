#include "game/Scp/Scp.h"
#include "core/Files.h"
#include "game/Scp/CfgReader.h"
#include <algorithm>
#include <array>

// clang-format off
const char* const GlobalCfgName[GlobalCfgCount + 1] = {
    "",
    "cfg_interface",
    "cfg_actorfirstname",
    "cfg_actorlastname",
    "cfg_invalidnamestring",
    "cfg_invalidstring",
    "cfg_hero",
    "cfg_notice",
    "cfg_herobaseprop",
    "cfg_herocrack",
    "cfg_complexitem",
    "cfg_skill",
    "cfg_config",
    "cfg_star",
    "cfg_upgrade",
    "cfg_barrier",
    "cfg_price",
    "cfg_leechdom",
    "cfg_stage",
    "cfg_elitestage",
    "cfg_elitebarrier",
    "cfg_vip",
    "cfg_string",
    "cfg_monster",
    "cfg_animation",
    "cfg_giftreward",
    "cfg_buff",
    "cfg_effect",
    "cfg_recharge",
    "cfg_shopgrop",
    "cfg_shoppro",
    "cfg_accumureward",
    "cfg_signreward",
    "cfg_battlescene",
    "cfg_prize",
    "cfg_dayquest",
    "cfg_effortquest",
    "cfg_equipment",
    "cfg_smelt",
    "cfg_attackonfortfield",
    "cfg_corpsicon",
    "cfg_arenarule",
    "cfg_arena21rankprize",
    "cfg_virtrialbarrier",
    "cfg_guideMain",
    "cfg_guideBranch",
    "cfg_dialogue",
    "cfg_open7daygift",
    "cfg_occupy",
    "cfg_arenadummy",
    "cfg_protectxianmatching",
    "cfg_protectxianreward",
    "cfg_assemble",
    "cfg_battledemo",
    "cfg_arenamaxrankprize",
};
// clang-format on

static std::array<CfgTable, GlobalCfgCount + 1> GlobalCfg; // all tables, by id; entry 0 is unused

std::vector<CfgProblem> initcfg(const std::string& folder) {
    std::vector<CfgProblem> problems;
    for (int id = 1; id <= GlobalCfgCount; id++) {
        std::string name = GlobalCfgName[id], file = name + ".csv";
        FileContent content = Files_Read(folder + file);
        if (!content) problems.push_back({file, 0, 0, "the table cannot be read"});
        GlobalCfg[id] = CfgReader::read(name, content.bytes, problems);
    }
    fillRows(problems);
    return problems;
}

static int columnIndex(const CfgColumns& columns, std::string_view name) {
    auto place = std::find(columns.begin(), columns.end(), name);
    return place == columns.end() ? -1 : static_cast<int>(place - columns.begin());
}

int CfgTable::column(std::string_view column) const { return columnIndex(*columns, column); }

const CfgRow* CfgTable::find(const CfgKey& key) const {
    if (auto number = std::get_if<std::int64_t>(&key.value)) {
        auto place = byNumber.find(*number);
        return place == byNumber.end() ? nullptr : &tableRows[place->second];
    }
    auto place = byText.find(std::get<std::string>(key.value));
    return place == byText.end() ? nullptr : &tableRows[place->second];
}

const CfgCell* CfgRow::cell(std::string_view column) const {
    int place = columnIndex(*columns, column);
    return place < 0 ? nullptr : &cells[place];
}

int CfgRow::getInt(std::string_view column) const {
    auto number = std::get_if<int>(cell(column));
    return number ? *number : 0;
}

const std::string& CfgRow::getText(std::string_view column) const {
    static const std::string none;
    auto text = std::get_if<std::string>(cell(column));
    return text ? *text : none;
}

std::span<const int> CfgRow::getList(std::string_view column) const {
    auto list = std::get_if<std::vector<int>>(cell(column));
    return list ? std::span<const int>(*list) : std::span<const int>();
}

bool CfgRow::has(std::string_view column) const { return cell(column); }

Value CfgRow::value(std::string_view column) const {
    const CfgCell* found = cell(column);
    if (!found) return {};
    if (auto list = std::get_if<std::vector<int>>(found)) return Value::List(list->begin(), list->end());
    if (auto text = std::get_if<std::string>(found)) return *text;
    return std::get<int>(*found);
}

const CfgTable* GetCfg(int tableId) {
    return tableId >= 1 && tableId <= GlobalCfgCount ? &GlobalCfg[tableId] : nullptr;
}

const CfgRow* GetEntry(int tableId, const CfgKey& key) {
    const CfgTable* table = GetCfg(tableId);
    return table ? table->find(key) : nullptr;
}

const CfgRow* GetEntryByStr(int tableId, const CfgKey& key) { return GetEntry(tableId, key); }

Value GetEntryValue(int tableId, std::string_view field, const CfgKey& key) {
    const CfgRow* row = GetEntry(tableId, key);
    return row ? row->value(field) : Value();
}

const CfgRow* GetEntryBetween(const CfgTable* table, int value) {
    if (!table || table->column("Key1") < 0 || table->column("Key2") < 0) return nullptr;
    for (const CfgRow& row : table->rows())
        if (row.getInt("Key1") <= value && value <= row.getInt("Key2")) return &row;
    return nullptr;
}

const CfgRow* GetEntryByDoubleKey(int tableId, int first, int second, std::int64_t (*key)(int, int)) {
    return GetEntry(tableId, key ? key(first, second) : std::int64_t{first} * 10000 + second);
}

int GetConfig(std::string_view name, int fallback) {
    const CfgRow* row = GetEntry(cfg_config, name);
    return row && row->has("Value") ? row->getInt("Value") : fallback;
}
