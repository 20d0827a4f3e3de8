// fuzz [TARGET|all] [--seconds S | --inputs N] [--seed N]
// Runs the fuzz tests. The same seed gives the same inputs. An input that makes a target fail is saved as
// fuzz-TARGET.input.
#include "core/Files.h"
#include "core/Log.h"
#include "core/Text.h"
#include "Fuzz.h"
#include <algorithm>
#include <chrono>
#include <csignal>
#include <cstdio>
#include <cstdlib>
#include <random>

namespace {
struct Options {
    std::string target = "all";
    double seconds = 1e9;
    std::uint64_t inputs = 1000, seed = 1;
};

// Makes test inputs by damaging the seeds. Everything it returns follows from the seeds, the seed
// number and the count of calls before, which makes a run repeatable. At least one seed is needed,
// because next() and original read from the pool.
class Breaker {
  public:
    Breaker(const std::vector<Bytes>& seeds, std::uint64_t seed) : pool(seeds), random(seed) {}

    Bytes next() {
        Bytes input = pool[below(pool.size())];
        for (std::size_t changes = 1 + below(8); changes > 0; --changes) change(input);
        if (below(8) == 0) pool[below(pool.size())] = input; // later inputs are based on this one
        // The line above can overwrite place 0 too. Putting the first seed back now and then gives
        // later inputs an undamaged start again.
        if (below(50) == 0) pool[0] = original;
        return input;
    }

  private:
    // Gives a number from 0 to end - 1, or 0 without a draw if end is 0.
    std::size_t below(std::size_t end) { return end == 0 ? 0 : random() % end; }

    void change(Bytes& input) {
        static constexpr std::uint8_t edges[] = {0, 1, 0x7F, 0x80, 0xFF, '%', '"', '/', '.'};
        // at may equal the size, which means the end of the input, and count may be 0. With 10
        // bytes and at = 8, count is 0, 1 or 2, so the range stays inside the input.
        const std::size_t at = below(input.size() + 1),
                          count = below(std::min<std::size_t>(input.size() - at, 40) + 1);
        const auto place = input.begin() + static_cast<std::ptrdiff_t>(at),
                   end = place + static_cast<std::ptrdiff_t>(count);
        switch (below(6)) {
        case 0:
            input.erase(place, end);
            break;
        case 1:
            input.insert(place, edges[below(std::size(edges))]);
            break;
        case 2:
            std::fill(place, end, edges[below(std::size(edges))]);
            break;
        case 3: {
            // The bytes are copied first because insert() may move the storage that place and end
            // point into.
            const Bytes copy(place, end);
            input.insert(input.begin() + static_cast<std::ptrdiff_t>(below(input.size() + 1)), copy.begin(),
                         copy.end());
            break;
        }
        case 4:
            if (below(10) == 0) input.resize(at);
            break;
        default:
            if (at < input.size()) *place ^= static_cast<std::uint8_t>(1 << below(8));
        }
        // Changed inputs go back into the pool, so repeated insertions would otherwise let them
        // grow without limit.
        if (input.size() > 100'000) input.resize(100'000);
    }

    std::vector<Bytes> pool;
    // Must stay below pool, since members are initialized in the order of their declaration.
    const Bytes original = pool[0];
    std::mt19937_64 random;
};

// keepInput() receives nothing but a signal number, so run() leaves the input and the target's
// name here before the test.
const Bytes* current = nullptr;
std::string currentName;

// Handles SIGABRT, with which the sanitizers and require() end the program: saves the current input.
void keepInput(int) {
    const std::string file = "fuzz-" + currentName + ".input";
    Files_Write(file, {reinterpret_cast<const char*>(current->data()), current->size()});
    std::fprintf(stderr, "%s: the input that broke it is in %s\n", currentName.c_str(), file.c_str());
    // Without this, abort() would enter this handler again.
    std::signal(SIGABRT, SIG_DFL);
    std::abort();
}

void run(const FuzzTarget& target, const Options& options) {
    using Clock = std::chrono::steady_clock;
    const auto start = Clock::now();
    auto seconds = [&] { return std::chrono::duration<double>(Clock::now() - start).count(); };
    // A new Breaker per target gives it the same inputs whether it runs alone or after others.
    Breaker breaker(target.seeds, options.seed);
    std::uint64_t count = 0;
    double slowest = 0;
    // Stops at whichever limit comes first. With the default of 1000 inputs, a target of cost 10
    // gets 100.
    for (; count < options.inputs / target.cost && seconds() < options.seconds; ++count) {
        const Bytes input = breaker.next();
        current = &input;
        currentName = target.name;
        const double before = seconds();
        target.run(input);
        slowest = std::max(slowest, seconds() - before);
    }
    std::printf("%-12s %10llu inputs  %8.1f s  slowest %.1f ms\n", target.name.c_str(),
                static_cast<unsigned long long>(count), seconds(), slowest * 1000);
}
} // namespace

// NOLINTBEGIN(bugprone-reserved-identifier,readability-identifier-naming): names that the sanitizers look for
extern "C" const char* __asan_default_options() { return "abort_on_error=1:allocator_may_return_null=0"; }
// abort_on_error makes a sanitizer end the program through abort() instead of a plain exit, so
// that SIGABRT reaches keepInput().
extern "C" const char* __ubsan_default_options() { return "abort_on_error=1:print_stacktrace=1"; }
// NOLINTEND(bugprone-reserved-identifier,readability-identifier-naming)

int main(int count, char** words) {
    Options options;
    for (int i = 1; i < count; ++i) {
        const std::string word = words[i];
        const double number = i + 1 < count ? std::atof(words[i + 1]) : 0;
        if (word == "--seconds")
            options.seconds = number, options.inputs = ~0ull, ++i;
        else if (word == "--inputs")
            options.inputs = static_cast<std::uint64_t>(number), ++i;
        else if (word == "--seed")
            options.seed = static_cast<std::uint64_t>(number), ++i;
        else
            options.target = word;
    }
    std::signal(SIGABRT, keepInput);
    Log.toConsole = false;
    int ran = 0;
    for (const FuzzTarget& target : fuzzTargets()) {
        if (options.target != "all" && options.target != target.name) continue;
        run(target, options);
        ++ran;
    }
    if (ran == 0) std::fprintf(stderr, "no target is called %s\n", options.target.c_str());
    return ran == 0;
}
