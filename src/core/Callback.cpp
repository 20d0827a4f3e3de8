#include "core/Callback.h"
#include <cstdio>

namespace {
ErrorHandler handler;
}

void setErrorHandler(ErrorHandler newHandler) { handler = std::move(newHandler); }

void reportError(const std::string& message) {
    if (handler)
        handler(message, "");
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
