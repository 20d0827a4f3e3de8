// Functions for tables. A table is a Value that holds a list or a map; its fields are known only at run time.
// The keys of a list are 1, 2, 3 ..., and a table with only such keys is a list. Values never change, so a
// new table can share entries with an old one.
#pragma once
#include "core/Value.h"
#include <optional>

Value copyShallow(const Value& table);               // in the copy, nested tables are empty
Value merge2(const Value& table, const Value& over); // if both have the same key, takes the entry of `over`
// Returns the number of entries. If the value is no table, logs that and returns nothing.
std::optional<std::size_t> getn2(const Value& table);

// Returns a table as text, such as {[1]=5,name="晴灯"}, without the entries that are C++ objects. If a nested
// table occurs a second time, it isn't written again, but assigned at the end of the text, where _ is the
// whole table: {first={}}_.second=_.first
std::string serialize(const Value& value);
Value unserialize(const Value& text); // reads such a text; returns an empty table if it is invalid
