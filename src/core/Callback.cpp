#include "core/Callback.h"
#include <cstdio>
#if __has_include(<execinfo.h>)
#include <cstdlib>
#include <cxxabi.h>
#include <dlfcn.h>
#include <execinfo.h>
#include <fmt/format.h>
#include <memory>
#endif

namespace {
ErrorHandler handler;

#if __has_include(<execinfo.h>)
// Returns the name of the function at this address. If the program doesn't export the name, returns the file
// and the offset in it, from which the tool addr2line finds the name.
std::string describeCall(void* address) {
    Dl_info at{};
    if (!dladdr(address, &at) || !at.dli_fname) return fmt::format("{}", address);
    if (!at.dli_sname)
        return fmt::format("{}+{:#x}", at.dli_fname,
                           static_cast<char*>(address) - static_cast<char*>(at.dli_fbase));
    const std::unique_ptr<char, decltype(&std::free)> name(
        abi::__cxa_demangle(at.dli_sname, nullptr, nullptr, nullptr), std::free);
    return name ? name.get() : at.dli_sname;
}

struct CallStack {
    void* calls[32];
    int count = 0;

    void capture() { count = backtrace(calls, static_cast<int>(std::size(calls))); }
    std::string describe() const {
        std::string lines;
        for (int i = 1; i < count; ++i) lines.append(i > 1 ? "\n" : "").append(describeCall(calls[i]));
        return lines;
    }
};
thread_local CallStack thrownFrom; // call stack of the last throw in this thread

std::string callStack(bool isThrown) {
    if (!isThrown || thrownFrom.count == 0) thrownFrom.capture();
    return thrownFrom.describe();
}
#else
std::string callStack(bool) { return {}; }
#endif

void report(const std::string& message, bool isThrown) {
    if (handler)
        handler(message, callStack(isThrown));
    else
        std::fprintf(stderr, "error: %s\n", message.c_str());
}
} // namespace

#ifdef __GLIBC__
// Replaces the function of the C++ runtime that each `throw` calls. Stores the call stack, then calls the
// original function: in the catch block it is too late to find out where the exception was thrown.
using Throw = void(void* exception, void* type, void (*destroy)(void*));
extern "C" [[noreturn]] Throw storeStackAndThrow __asm__("__cxa_throw");
void storeStackAndThrow(void* exception, void* type, void (*destroy)(void*)) {
    static const auto libraryThrow = reinterpret_cast<Throw*>(dlsym(RTLD_NEXT, "__cxa_throw"));
    thrownFrom.capture();
    libraryThrow(exception, type, destroy);
    std::abort();
}
#endif

void setErrorHandler(ErrorHandler newHandler) { handler = std::move(newHandler); }

void reportError(const std::string& message) { report(message, false); }

void reportCurrentException() {
    try {
        throw;
    } catch (const std::exception& error) {
        report(error.what(), true);
    } catch (...) {
        report("an exception of unknown kind", true);
    }
}
