// Functions for tables whose fields are known only at run time: a Value that is a list or a map. The keys of
// a list are 1, 2, 3 ..., and a table with only such keys is a list. Values never change, so a new table can
// share entries with an old one.
#pragma once
#include "core/Value.h"
#include <optional>

Value copyShallow(const Value& table);                // nested tables become empty
Value merge2(const Value& table, const Value& over);  // if both have a key, the entry of `over` counts
std::optional<std::size_t> getn2(const Value& table); // number of entries; nothing (logged) for other values

// Returns a text such as {[1]=5,name="晴灯"}; leaves out objects. If the same table occurs at two places, it is
// written at the first one, and the second place is added behind the whole text: {first={}}_.second=_.first
std::string serialize(const Value& value);
Value unserialize(const Value& text); // returns an empty table if the text is invalid
