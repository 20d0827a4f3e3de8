// Battles fought on all cores.
#pragma once
#include <algorithm>
#include <atomic>
#include <thread>
#include <vector>

// Asks `job` for each number below `count`, on all cores at once. The answers stand in the order of the numbers. A job
// throws nothing.
template <class Job>
auto onAllCores(std::size_t count, const Job& job) {
    std::vector<decltype(job(count))> answers(count);
    std::atomic<std::size_t> next = 0;
    const auto work = [&] {
        for (std::size_t number = next++; number < count; number = next++) answers[number] = job(number);
    };
    std::vector<std::jthread> others;
    for (unsigned core = 1; core < std::thread::hardware_concurrency(); ++core) others.emplace_back(work);
    work();
    others.clear(); // waits for them
    return answers;
}
