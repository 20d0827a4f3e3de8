#include "ui/AccountState.h"
#include <utility>
#include <vector>

static std::vector<std::function<void()>>& resets(Lifetime lifetime) {
    static std::vector<std::function<void()>> accountResets, runResets;
    return lifetime == Lifetime::Account ? accountResets : runResets;
}

void onStateReset(Lifetime lifetime, std::function<void()> function) {
    resets(lifetime).push_back(std::move(function));
}

void resetStates(Lifetime lifetime) {
    for (const auto& reset : std::exchange(resets(lifetime), {})) reset();
}
