// Records that belong to the account that is logged in. Logout resets all of them in one loop:
//   AccountState<BarrierState> Barrier;   // Barrier->stageId ...
// What lives as long as a layer belongs in a screen's widgets; what lives for the whole run is an ordinary
// record.
#pragma once
#include <functional>
#include <vector>

void onLogoutReset(std::function<void()> reset); // called once per record, when it is made
void resetAccountState();

template <class Record>
class AccountState {
  public:
    AccountState() {
        onLogoutReset([this] { record = Record{}; });
    }
    AccountState(const AccountState&) = delete;
    Record* operator->() { return &record; }
    Record& operator*() { return record; }

  private:
    Record record;
};
