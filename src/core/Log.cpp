#include "core/Log.h"
#include "core/Files.h"
#include "core/Text.h"
#include <algorithm>
#include <cstdio>
#include <mutex>
#include <set>

LogState Log;

namespace {
struct LevelStyle {
    const char* label;
    const char* markup;
};
constexpr LevelStyle Levels[] = {
    {"", ""},
    {"Emphasis", "<font color=\"#FFFF00\"><b style=\"background-color:#6a3905\">"},
    {"Error", "<font color=\"#FF0000\">"},
    {"Warning", "<font color=\"#FF00FF\">"},
    {"Trace", "<font color=\"#0000FF\">"},
    {"Info", "<font color=\"#000000\"> "},
};
constexpr std::string_view FileHead =
    "\xEF\xBB\xBF<html><head><meta http-equiv=\"Content-Type\" content=\"text/html; charset=UTF-8\">"
    "<title>Html Output</title></head><body><font face=\"Fixedsys\" size=\"2\" color=\"#0000FF\">\n";
// How many log records are kept for Log_Recent(). A battle writes fewer, so a test can look through all of
// them.
constexpr std::size_t RecentLimit = 2000;

std::shared_ptr<OutputFile> file;
std::vector<std::string> recent;
std::set<std::string> loggedOnce;
std::recursive_mutex logMutex; // guards the log, because tools simulate battles on several threads

bool isLevel(int level) { return level >= LogLevel_Null && level <= LogLevel_Info; }

void toConsole(const std::string& text) {
    if (Log.toConsole) std::puts(text.c_str());
}

void remember(const std::string& record) {
    if (recent.size() == RecentLimit) recent.erase(recent.begin());
    recent.push_back(record);
}
} // namespace

void Log_Init(int level, bool fileSwitch, const std::string& fileName) {
    Log_SetLevel(level);
    Log_SetInFile(fileSwitch);
    Log_SetFileName(fileName);
    file = nullptr;
    if (!Log.InFile) return;
    file = OutputFile::open(Log.FileName, "wb+");
    if (file && file->write(FileHead) && file->flush()) return;
    file = nullptr;
    toConsole("The log file " + Log.FileName + " can't be written; records go to the console only.");
}

void Log_End() {
    if (file) file->write("</font>\n</body>\n</html>");
    file = nullptr;
}

void Log_SetLevel(int level) {
    if (isLevel(level))
        Log.CurLevel = level;
    else
        toConsole("设置日志等级错误！");
}

void Log_SetInFile(bool on) { Log.InFile = on; }

void Log_SetFileName(const std::string& name) {
    if (name.empty())
        toConsole("设置日志路径为空！");
    else
        Log.FileName = name;
}

// Appends a text to the log file, which is opened in a browser. Escapes the text, because it may contain
// names and texts from players.
void Log_WriteFile(std::string_view text, int level) {
    const std::lock_guard lock(logMutex);
    if (!Log.InFile || !file) return;
    const LevelStyle& style = Levels[isLevel(level) ? level : LogLevel_Emphasis];
    file->write(style.markup + escapeHtml(text) + "<br></font color></b></style>\n");
    file->flush();
}

void Log_Print(int level, const Value& message, const std::vector<Value>& more) {
    if (Log.CurLevel == LogLevel_Null) return;
    const bool known = isLevel(level) && level != LogLevel_Null;
    if (!known) level = LogLevel_Emphasis;
    std::string record = std::string("[") + (known ? Levels[level].label : "UnKonw Level") + "]: ";
    if (message.isList() || message.isMap()) {
        for (const std::string& line : dumptable(message)) record += line + "\n";
    } else {
        if (level > Log.CurLevel) return;
        record += message.toText();
        for (const Value& value : more) record += "\t" + value.toText();
        toConsole(record);
    }
    const std::lock_guard lock(logMutex);
    if (level == LogLevel_Error) ++Log.errors;
    remember(record);
    Log_WriteFile(record, level);
}

void Log_Once(int level, const std::string& message) {
    const std::lock_guard lock(logMutex);
    if (loggedOnce.insert(message).second) Log_Print(level, message);
}

std::vector<std::string> Log_Recent() { return recent; }

namespace {
struct Dump {
    std::vector<std::string> lines;
    std::set<const void*> seen;
    int maxNesting;

    static std::string quoted(const Value& value) {
        return value.isText() ? '"' + value.text() + '"' : value.toText();
    }

    void add(const Value& value, const std::string& key, const std::string& indent, int nesting,
             std::size_t width) {
        const std::string start = indent + key;
        const std::string filler(width > key.size() ? width - key.size() : 0, ' ');
        if (!value.isList() && !value.isMap()) {
            lines.push_back(start + filler + " = " + quoted(value));
            return;
        }
        const void* table = value.isList() ? static_cast<const void*>(&value.list()) : &value.map();
        if (!seen.insert(table).second) {
            lines.push_back(start + filler + " = *REF*");
        } else if (nesting > maxNesting) {
            lines.push_back(start + " = *MAX NESTING*");
        } else {
            lines.push_back(start + " = {");
            addEntries(value, indent + "    ", nesting + 1);
            lines.push_back(indent + "}");
        }
    }

    void addEntries(const Value& table, const std::string& indent, int nesting) {
        std::vector<std::pair<std::string, const Value*>> entries;
        for (const Value& entry : table.list())
            entries.emplace_back(std::to_string(entries.size() + 1), &entry);
        for (const auto& [key, entry] : table.map()) entries.emplace_back(quoted(key), &entry);
        std::size_t width = 0;
        for (const auto& entry : entries) width = std::max(width, entry.first.size());
        for (const auto& [key, entry] : entries) add(*entry, key, indent, nesting, width);
    }
};
} // namespace

std::vector<std::string> dumptable(const Value& value, const std::string& name, int maxNesting,
                                   const char* where, int at) {
    toConsole(std::string("dump from: ") + where + ":" + std::to_string(at));
    Dump dump{{}, {}, maxNesting};
    dump.add(value, Dump::quoted(name), "- ", 1, 0);
    for (const std::string& line : dump.lines) toConsole(line);
    return dump.lines;
}
