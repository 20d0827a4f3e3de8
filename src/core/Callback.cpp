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
// A function that the program doesn't export is told by its place in the file, for addr2line.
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

std::string callStack() {
    void* calls[32];
    const int count = backtrace(calls, static_cast<int>(std::size(calls)));
    std::string lines;
    for (int i = 1; i < count; ++i) lines += (i > 1 ? "\n" : "") + describeCall(calls[i]);
    return lines;
}
#else
std::string callStack() { return {}; }
#endif
} // namespace

void setErrorHandler(ErrorHandler newHandler) { handler = std::move(newHandler); }

void reportError(const std::string& message) {
    if (handler)
        handler(message, callStack());
    else
        std::fprintf(stderr, "error: %s\n", message.c_str());
}

void reportCurrentException() {
    try {
        throw;
    } catch (const std::exception& error) {
        reportError(error.what());
    } catch (...) {
        reportError("an exception of unknown kind");
    }
}
