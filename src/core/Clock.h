// Three clocks, which tests can replace: for durations, for date and time, and for processor time. Also the
// local calendar.
#pragma once
#include <cstdint>
#include <functional>
#include <string>

struct Clocks {
    std::function<std::int64_t()> monotonic; // microseconds since some start; never decreases
    // Seconds since 1970. Changing the device's clock while the game runs has no effect on it.
    std::function<std::int64_t()> wall;
    std::function<double()> processor; // seconds of processor time that the program has used
    static Clocks system();
};

struct Calendar {
    int year, month, day, hour, minute, second;
    int weekday;                               // 1 is Sunday
    static Calendar of(std::int64_t unixTime); // converts to local time
};
std::int64_t startOfDay(std::int64_t unixTime); // the midnight at the start of this local day
// Returns the time at which the clock shows `hour`:00 on this local day. Where the clocks change at night, that
// is not always `hour` hours after midnight. -3 is 21:00 of the day before, 24 the midnight at the end.
std::int64_t timeAtHour(std::int64_t unixTime, int hour);
// Returns the number of this local calendar day, counted from 1970. A day with 23 or 25 hours counts as one,
// too.
int dayNumber(std::int64_t unixTime);
// Returns the local time as text. `format` may contain %Y %m %d %H %M %S %X %x %y %%.
std::string timeText(std::string_view format, std::int64_t unixTime);

enum class TimePart { All, Hour, Minute, Second };
// Return a duration as text, or only one part of it.
std::string timeConvert(std::int64_t seconds, TimePart part = TimePart::All);  // 01:02:05
std::string timeConvert1(std::int64_t seconds, TimePart part = TimePart::All); // 02:05, without the hours
std::string timeConvert2(std::int64_t seconds, TimePart part = TimePart::All); // 01:02, without the seconds
// Compares the local dates: 1 if a's is later, 0 if they are the same, -1 if a's is earlier.
int funcCompareTime(std::int64_t a, std::int64_t b);
inline Calendar funcTimeConvert(std::int64_t time) { return Calendar::of(time); }
