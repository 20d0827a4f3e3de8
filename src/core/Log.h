// The log, with levels. Writes to the console, and to an HTML file if that is switched on.
#pragma once
#include "core/Value.h"
#include <string>
#include <string_view>
#include <vector>

enum LogLevel : int {
    LogLevel_Null = 0,
    LogLevel_Emphasis,
    LogLevel_Error,
    LogLevel_Warning,
    LogLevel_Trace,
    LogLevel_Info
};

struct LogState {
    int CurLevel = LogLevel_Trace;
    bool InFile = true;
    std::string FileName = "log.txt";
    bool toConsole = true; // false in tests that cause errors on purpose
    int errors = 0;        // number of error records so far, checked by tests
};
extern LogState Log;

void Log_Init(int level, bool fileSwitch, const std::string& fileName);
void Log_End();
void Log_SetLevel(int level);
void Log_SetInFile(bool on);
void Log_SetFileName(const std::string& name);
void Log_Print(int level, const Value& message, const std::vector<Value>& more = {});
void Log_WriteFile(std::string_view text, int level = LogLevel_Emphasis);
template <class... T>
void Log_PrintEmphasis(const Value& message, const T&... more) {
    Log_Print(LogLevel_Emphasis, message, {Value(more)...});
}
template <class... T>
void Log_PrintError(const Value& message, const T&... more) {
    Log_Print(LogLevel_Error, message, {Value(more)...});
}
template <class... T>
void Log_PrintWarning(const Value& message, const T&... more) {
    Log_Print(LogLevel_Warning, message, {Value(more)...});
}
template <class... T>
void Log_PrintTrace(const Value& message, const T&... more) {
    Log_Print(LogLevel_Trace, message, {Value(more)...});
}
template <class... T>
void Log_PrintInfo(const Value& message, const T&... more) {
    Log_Print(LogLevel_Info, message, {Value(more)...});
}
// Logs the message if the value is missing. Doesn't end the program.
inline void Assert(const Value& value, const Value& message = "Assert value is nil") {
    if (value.isNothing()) Log_PrintEmphasis(message);
}
// Logs each message only once in a run. For errors that would repeat, such as a missing picture.
void Log_Once(int level, const std::string& message);
std::vector<std::string> Log_Recent(); // the last log records, for tests

// Prints a value to the console as indented lines, with its entries sorted by key, and returns these lines.
std::vector<std::string> dumptable(const Value& value, const std::string& name = "<var>", int maxNesting = 99,
                                   const char* file = __builtin_FILE(), int at = __builtin_LINE());
