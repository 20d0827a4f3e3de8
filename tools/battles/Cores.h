// Spreads battles over all cores.
#pragma once
#include <algorithm>
#include <atomic>
#include <thread>
#include <vector>

// Calls `job` with each number below `count`, in parallel on all cores, and returns the results in the order of the
// numbers. `job` must not throw.
template <class Job>
auto runOnAllCores(std::size_t count, const Job& job) {
    std::vector<decltype(job(count))> answers(count);
    std::atomic<std::size_t> next = 0;
    const auto work = [&] {
        for (std::size_t number = next++; number < count; number = next++) answers[number] = job(number);
    };
    std::vector<std::jthread> others;
    for (unsigned core = 1; core < std::thread::hardware_concurrency(); ++core) others.emplace_back(work);
    work();
    others.clear(); // waits until the threads have finished
    return answers;
}
