#include "core/List.h"
#include "core/Log.h"
#include <algorithm>
#include <stdexcept>

void List::pushleft(const Value& value) {
    values.push_front(value);
    --begin;
}

Value List::popleft() {
    if (values.empty()) throw std::out_of_range("list is empty");
    const Value value = values.front();
    values.pop_front();
    ++begin;
    return value;
}

Value List::popright() {
    if (values.empty()) throw std::out_of_range("list is empty");
    const Value value = values.back();
    values.pop_back();
    return value;
}

void List::Insert(const Value& value, std::optional<int> place) {
    if (value.isNothing()) return;
    const int index = place.value_or(Count());
    if (place && index < 1) return Log_PrintError(" List:Insert 错误位置", index);
    if (index <= Count()) values.insert(values.begin() + index, value);
}

void List::Delete(const Value& value) {
    const auto found = std::ranges::find(values, value);
    if (found != values.end()) values.erase(found);
}
