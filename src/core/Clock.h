// The three clocks, which tests can replace, and the local calendar.
#pragma once
#include <cstdint>
#include <functional>
#include <string>

struct Clocks {
    std::function<std::int64_t()> tick; // microseconds that never decrease
    std::function<std::int64_t()> wall; // seconds since 1970; ignores later changes of the device's clock
    std::function<double()> processor;  // seconds of processor time
    static Clocks system();
};

struct Calendar {
    int year, month, day, hour, minute, second;
    int weekday;                               // 1 is Sunday
    static Calendar of(std::int64_t unixTime); // local time
};
std::int64_t startOfDay(std::int64_t unixTime); // the midnight that began this local day
int dayNumber(std::int64_t unixTime);           // local days since 1970; a day may have 23 or 25 hours
// Returns the local time as text. `format` may contain %Y %m %d %H %M %S %X %x %y %%.
std::string timeText(std::string_view format, std::int64_t unixTime);
