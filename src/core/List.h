// A list of values that can grow and shrink at both ends. Places count from 1.
#pragma once
#include "core/Value.h"
#include <deque>
#include <optional>

class List {
  public:
    void pushleft(const Value& value);
    void pushright(const Value& value) { values.push_back(value); }
    Value popleft(); // popleft() and popright() throw if the list is empty
    Value popright();

    // Inserts a value behind the one at `place` or, without a place, at the end. Does nothing if the new
    // value is empty (Value::isNothing) or if the list has no such place.
    void Insert(const Value& value, std::optional<int> place = {});
    void Delete(const Value& value); // removes only the first equal value

    Value Head() const { return values.empty() ? Value() : values.front(); }
    Value Tail() const { return values.empty() ? Value() : values.back(); }
    int Count() const { return static_cast<int>(values.size()); }
    // Numbers of the first and the last value. A value keeps its number while others are added or
    // removed at the ends.
    int first() const { return begin; }
    int last() const { return begin + Count() - 1; }

  private:
    std::deque<Value> values;
    int begin = 0;
};
