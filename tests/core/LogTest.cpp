#include "core/Log.h"
#include "core/Files.h"
#include "TempPath.h"
#include <filesystem>
#include <gtest/gtest.h>

class LogTest : public testing::Test {
  protected:
    void SetUp() override {
        Log.toConsole = false;
        Log_Init(LogLevel_Info, true, path);
    }
    void TearDown() override {
        Log_End();
        std::filesystem::remove(path);
        Log = {};
    }
    // Returns what has been written to the log file since the last call.
    std::string written() {
        std::string all = Files_ReadPath(path).bytes;
        std::string fresh = all.substr(std::min(read, all.size()));
        read = all.size();
        return fresh;
    }
    std::string path = tempPath();
    std::size_t read = 0;
};

TEST_F(LogTest, WritesColouredRecordsAtOnce) {
    EXPECT_TRUE(written().starts_with("\xEF\xBB\xBF<html>"));
    Log_PrintError("体力", 5, 0.5);
    EXPECT_EQ(written(), "<font color=\"#FF0000\">[Error]: 体力\t5\t0.5<br></font color></b></style>\n");
    Log_Print(7, "odd");
    const std::string emphasis = "<font color=\"#FFFF00\"><b style=\"background-color:#6a3905\">";
    EXPECT_EQ(written(), emphasis + "[UnKonw Level]: odd<br></font color></b></style>\n");
    Log_PrintInfo("<script>");
    EXPECT_NE(written().find("&lt;script&gt;"), std::string::npos)
        << "names of other players may contain HTML";
    Log_End();
    EXPECT_EQ(written(), "</font>\n</body>\n</html>");
}

TEST_F(LogTest, DropsRecordsAboveItsLevelExceptTables) {
    written();
    Log_SetLevel(LogLevel_Error);
    Log_SetLevel(6); // there is no level 6, so the level stays
    Log_PrintWarning("dropped");
    EXPECT_EQ(written(), "");
    Log_PrintEmphasis("kept");
    EXPECT_NE(written(), "");
    Log_PrintInfo(Value::List{1});
    EXPECT_NE(written(), "");
    Log_SetLevel(LogLevel_Null);
    Log_PrintInfo(Value::List{1});
    Log_PrintEmphasis("silent");
    EXPECT_EQ(written(), "");
}

TEST_F(LogTest, DumpsNestedValues) {
    const Value shared = Value::List{1, "two"};
    const Value all = Value::Map{{"a", shared}, {"long", 0.5}, {"again", shared}, {"b", Value::Map{}}};
    const std::vector<std::string> lines = {
        "- \"<var>\" = {",         "-     \"a\" = {", "-         1 = 1", "-         2 = \"two\"", "-     }",
        "-     \"again\" = *REF*", "-     \"b\" = {", "-     }",         "-     \"long\"  = 0.5", "- }",
    };
    EXPECT_EQ(dumptable(all), lines);
    EXPECT_EQ(dumptable(Value::List{Value(Value::List{1})}, "x", 1)[1], "-     1 = *MAX NESTING*");
}

TEST_F(LogTest, LogOnceWritesARepeatedMessageOnce) {
    const std::size_t before = Log_Recent().size();
    for (int i = 0; i < 3; ++i) Log_Once(LogLevel_Error, "missing picture of this test");
    EXPECT_EQ(Log_Recent().size(), before + 1);
}
