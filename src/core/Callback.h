// Every callback of the layer runs behind a barrier: an exception ends that callback only, is reported, and
// the loop goes on.
#pragma once
#include <exception>
#include <functional>
#include <string>
#include <type_traits>
#include <utility>

// The call stack names who called what failed, a line each, the innermost first: who threw, not who caught. It is empty
// where the platform can't tell it.
using ErrorHandler = std::function<void(const std::string& message, const std::string& callStack)>;
void setErrorHandler(ErrorHandler handler); // without one, errors go to standard error
void reportError(const std::string& message);
void reportCurrentException(); // from inside a catch block

// Calls the function when there is one. Answers false when it threw.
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
