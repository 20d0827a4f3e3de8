// Small helpers of the screens: the width of texts, numbers and times as texts, id ranges.
// Widths count in units: a character of 3 or 4 bytes is 1, an ASCII character half of it where that is said.
#pragma once
#include "core/Clock.h"
#include "engine/Node.h"
#include <cstdint>
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

double utf8len2(std::string_view text); // characters of 1 and 2 bytes count half

// Taken off the front of the text: the next character as it stands, not cut; a colour "(255/178/0)", which is
// black when there is none and nothing when it is not closed.
std::string_view takeCharacter(std::string_view& text);
std::optional<Color> takeColor(std::string_view& text);

struct ClippedText {
    std::string text;
    double width = 0; // counted; 0 when the text came back untouched
};
// Puts the separator after each character with which a line reaches the width.
ClippedText utf8clip(std::string_view text, int width, std::string_view separator = "\n",
                     bool halfAscii = true, bool exact = false);
struct TextLines {
    std::vector<std::string> lines; // the last one is the rest, perhaps empty
    double width = 0;
};
TextLines utf8clip_Table(std::string_view text, int width);
// The characters at which the width, counted from the start of the text, lies in [start, start + count).
std::string utf8clipOne(std::string_view text, double start, double count, bool roundUp);

struct ColoredText {
    std::string str;
    Color color;
};
std::vector<ColoredText> utf8clipwithcolor_Table(std::string_view text); // "x#C(255/0/0)y", "##" is a "#"

std::string CreateCustomerNumber(std::int64_t value, int groupSize = 3, std::string_view separator = ",");

enum class TimePart { All, Hour, Minute, Second };
std::string timeConvert(std::int64_t seconds, TimePart part = TimePart::All);  // 01:02:05
std::string timeConvert1(std::int64_t seconds, TimePart part = TimePart::All); // 02:05, without the hours
std::string timeConvert2(std::int64_t seconds, TimePart part = TimePart::All); // 01:02, without the seconds
int funcCompareTime(std::int64_t a,
                    std::int64_t b); // by local date: 1 when a's is later, 0 the same, -1 earlier

inline Calendar funcTimeConvert(std::int64_t time) { return Calendar::of(time); }

constexpr bool isHero(int id) { return id >= 1 && id <= 200; }
constexpr bool isMonsterAndBoss(int id) { return id >= 201 && id <= 1000; }
constexpr bool isSoulStone(int id) { return id >= 1001 && id <= 2000; }
constexpr bool isLeechDom(int id) { return id >= 2001 && id <= 5000; }
constexpr bool isAdvanceItem(int id) { return id >= 5001 && id <= 10000; }
constexpr bool isItemEquip(int id) { return id >= 10001 && id <= 11000; }
constexpr bool isItemEquipFrament(int id) { return id >= 11001 && id <= 20000; }

int scheduleOnce(double seconds, std::function<void()> function); // not touched by KillAllTimer
std::vector<NodePtr> getAllSprites(Node& node);                   // all below it with the tag 102
