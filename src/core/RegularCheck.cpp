#if defined(__GNUC__) && !defined(__clang__)
#pragma GCC diagnostic ignored "-Wmaybe-uninitialized" // a false warning about std::regex
#endif
#include "core/Log.h"
#include "core/Text.h"
#include <regex>

bool regularCheck(const std::string& pattern, const std::string& text) {
    if (text.size() > 1000) return false; // std::regex is recursive: a long text could overflow the stack
    try {
        return std::regex_match(text, std::regex(pattern));
    } catch (const std::regex_error& error) {
        Log_PrintError("regularCheck: " + pattern + ": " + error.what());
        return false;
    }
}
