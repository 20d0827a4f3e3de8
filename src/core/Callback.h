// Calls callbacks and catches their exceptions: an exception is reported and ends only the callback, and the
// main loop goes on.
#pragma once
#include <exception>
#include <functional>
#include <string>
#include <type_traits>
#include <utility>

// `callStack` is the stack at the throw, not at the catch: one function per line, the innermost first. It is
// empty if the platform can't provide it.
using ErrorHandler = std::function<void(const std::string& message, const std::string& callStack)>;
void setErrorHandler(ErrorHandler handler); // without a handler, errors are written to standard error
void reportError(const std::string& message);
void reportCurrentException(); // reports the exception that was caught; call it only in a catch block

// Calls the function, unless it is empty. Returns false if it threw an exception.
template <class F, class... A>
bool guarded(const F& function, A&&... arguments) {
    if constexpr (std::is_pointer_v<F> || requires { function.operator bool(); })
        if (!function) return true;
    try {
        function(std::forward<A>(arguments)...);
        return true;
    } catch (...) {
        reportCurrentException();
        return false;
    }
}

// Like guarded(), but calls a copy of the function: for callbacks that may replace themselves, or destroy the
// object that holds them.
template <class F, class... A>
bool guardedCopy(F function, A&&... arguments) {
    return guarded(function, std::forward<A>(arguments)...);
}
