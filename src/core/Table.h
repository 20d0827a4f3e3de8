// Tables whose fields are known only at run time: values that are lists or maps. A list's entries stand under 1, 2, 3
// ..., and a table with such keys alone is a list. A value never changes: what a new table takes over is shared.
#pragma once
#include "core/Value.h"
#include <optional>

Value copyShallow(const Value& table);                // the tables in it are empty
Value merge2(const Value& table, const Value& over);  // what stands in both is the second's
std::optional<std::size_t> getn2(const Value& table); // how many entries; what is no table is logged

// {[1]=5,name="晴灯"}, without objects. A table that is met again is told behind all: _.second=_.first
std::string serialize(const Value& value);
Value unserialize(const Value& text); // an empty table for what can't be read
