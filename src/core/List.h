// Values in a row, with two ends to put in and take out, and places that count from 1.
#pragma once
#include "core/Value.h"
#include <deque>
#include <optional>

class List {
  public:
    void pushleft(const Value& value);
    void pushright(const Value& value) { values.push_back(value); }
    Value popleft(); // throws when it is empty
    Value popright();

    // Behind the value at that place, or at the end. Nothing isn't put in, nor anything where no value stands.
    void Insert(const Value& value, std::optional<int> place = {});
    void Delete(const Value& value); // the first of them

    Value Head() const { return values.empty() ? Value() : values.front(); }
    Value Tail() const { return values.empty() ? Value() : values.back(); }
    int Count() const { return static_cast<int>(values.size()); }
    // The numbers of the ends: a value keeps its own while others come and go there.
    int first() const { return begin; }
    int last() const { return begin + Count() - 1; }

  private:
    std::deque<Value> values;
    int begin = 0;
};
