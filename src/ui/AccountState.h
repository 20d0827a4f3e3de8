// Records of module state that reset themselves: an AccountState at logout, a RunState at the end of the run.
// (Widgets live shorter: they are destroyed with their screen's layer, see Screen.h.)
//   AccountState<BarrierState> Barrier; // used as a pointer: Barrier->stageId
//   RunState<ServerListState> ServerList;
// Only tests start a second run in one process.
#pragma once
#include <functional>

enum class Lifetime { Account, Run };
void resetStates(Lifetime lifetime); // resets all records of this lifetime

// Calls the function once, at the next reset. A record registers itself here when it is first used.
void onStateReset(Lifetime lifetime, std::function<void()> function);

template <class Record, Lifetime lifetime>
class ResetRecord {
  public:
    ResetRecord() = default;
    ResetRecord(const ResetRecord&) = delete;
    Record& operator*() {
        if (!used) {
            used = true;
            // Constructs the record again: its default values may come from Settings, which are loaded after
            // the program's global objects are constructed.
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
