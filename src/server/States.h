// Records of features, one of each type, which their owner need not know: owner.of<Quests>().
#pragma once
#include <any>
#include <typeindex>
#include <unordered_map>

class States {
  public:
    template <class State>
    State& of() { // as State{} makes it, when nobody has asked for it before
        std::any& record = records[typeid(State)];
        if (!record.has_value()) record = State{};
        return *std::any_cast<State>(&record);
    }
    template <class State>
    const State& of() const {
        static const State untouched{};
        const auto record = records.find(typeid(State));
        return record == records.end() ? untouched : *std::any_cast<State>(&record->second);
    }

  private:
    // By hash: where types are told apart by their names' places, the order of two can change.
    std::unordered_map<std::type_index, std::any> records;
};
