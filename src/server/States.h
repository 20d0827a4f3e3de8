// Stores one record of each type, without having to know the types: owner.of<Quests>(). Features keep their
// data for an account or for the whole server this way.
#pragma once
#include <any>
#include <typeindex>
#include <unordered_map>

class States {
  public:
    template <class State>
    State& of() {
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
    std::unordered_map<std::type_index, std::any> records;
};
