// Global variables that reset themselves to their default values: an AccountState when the player logs out, a
// RunState when the game ends (which only matters to tests: they start it several times in one process).
//   AccountState<BarrierState> Barrier; // used as a pointer: Barrier->stageId
//   RunState<ServerListState> ServerList;
// A screen keeps its widgets elsewhere: they are destroyed together with the screen (Screen.h).
#pragma once
#include <functional>

enum class Lifetime { Account, Run };
void resetStates(Lifetime lifetime); // resets every AccountState, or every RunState

// Calls the function once, at the next resetStates() for this lifetime. Each AccountState and RunState
// registers its own reset here when it is first used.
void onStateReset(Lifetime lifetime, std::function<void()> function);

template <class Record, Lifetime lifetime>
class ResetRecord {
  public:
    ResetRecord() = default;
    ResetRecord(const ResetRecord&) = delete;
    Record& operator*() {
        if (!used) {
            used = true;
            // Constructs the record again, because its default values may come from Settings. Settings were
            // not loaded yet when this global variable was constructed.
            record = Record{};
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
