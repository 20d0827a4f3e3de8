// A record lives as long as a layer (a screen's widgets, Screen.h), until logout, or the whole run. The last
// two are declared so, and the framework resets them:
//   AccountState<BarrierState> Barrier; // gone with the account: Barrier->stageId
//   RunState<ServerListState> ServerList;
// Only tests start a second run in one process.
#pragma once
#include <functional>

enum class Lifetime { Account, Run };
void resetStates(Lifetime lifetime); // all records with it, in one loop

// Calls the function once at the next reset: a record asks for it when it is first used.
void onStateReset(Lifetime lifetime, std::function<void()> function);

template <class Record, Lifetime lifetime>
class ResetRecord {
  public:
    ResetRecord() = default;
    ResetRecord(const ResetRecord&) = delete;
    Record& operator*() {
        if (!used) {
            used = true;
            record = Record{}; // what it begins with may have been set since the program started
            onStateReset(lifetime, [this] {
                used = false;
                record = Record{};
            });
        }
        return record;
    }
    Record* operator->() { return &**this; }

  private:
    Record record{};
    bool used = false;
};
template <class Record>
using AccountState = ResetRecord<Record, Lifetime::Account>;
template <class Record>
using RunState = ResetRecord<Record, Lifetime::Run>;
