#include "core/Clock.h"
#include <algorithm>
#include <chrono>
#include <ctime>
#include <fmt/format.h>

// Includes the time while the device was asleep, and ignores changes of the device's clock.
static std::int64_t secondsSinceBoot() {
#ifdef CLOCK_BOOTTIME
    timespec now{};
    if (clock_gettime(CLOCK_BOOTTIME, &now) == 0) return now.tv_sec;
#endif
    return std::time(nullptr);
}

Clocks Clocks::system() {
    using namespace std::chrono;
    return {[] { return duration_cast<microseconds>(steady_clock::now().time_since_epoch()).count(); },
            [boot = std::time(nullptr) - secondsSinceBoot()] { return boot + secondsSinceBoot(); },
            [] { return static_cast<double>(std::clock()) / CLOCKS_PER_SEC; }};
}

static std::tm localTime(std::int64_t unixTime) {
    std::time_t time = unixTime;
    std::tm local{};
    localtime_r(&time, &local);
    return local;
}

Calendar Calendar::of(std::int64_t unixTime) {
    std::tm t = localTime(unixTime);
    return {t.tm_year + 1900, t.tm_mon + 1, t.tm_mday, t.tm_hour, t.tm_min, t.tm_sec, t.tm_wday + 1};
}

std::int64_t startOfDay(std::int64_t unixTime) { return timeAtHour(unixTime, 0); }

std::int64_t timeAtHour(std::int64_t unixTime, int hour) {
    std::tm local = localTime(unixTime);
    local.tm_hour = hour;
    local.tm_min = local.tm_sec = 0;
    local.tm_isdst = -1;
    return std::mktime(&local);
}

int dayNumber(std::int64_t unixTime) {
    const Calendar day = Calendar::of(unixTime);
    return (std::chrono::sys_days(std::chrono::year(day.year) / day.month / day.day))
        .time_since_epoch()
        .count();
}

static std::string timeField(char kind, const Calendar& t) {
    switch (kind) {
    case 'Y':
        return std::to_string(t.year);
    case 'y':
        return fmt::format("{:02}", t.year % 100);
    case 'm':
        return fmt::format("{:02}", t.month);
    case 'd':
        return fmt::format("{:02}", t.day);
    case 'H':
        return fmt::format("{:02}", t.hour);
    case 'M':
        return fmt::format("{:02}", t.minute);
    case 'S':
        return fmt::format("{:02}", t.second);
    case 'X':
        return fmt::format("{:02}:{:02}:{:02}", t.hour, t.minute, t.second);
    case 'x':
        return fmt::format("{:02}/{:02}/{:02}", t.month, t.day, t.year % 100);
    case '%':
        return "%";
    default:
        return {'%', kind};
    }
}

std::string timeText(std::string_view format, std::int64_t unixTime) {
    const Calendar time = Calendar::of(unixTime);
    std::string text;
    for (std::size_t i = 0; i < format.size(); ++i) {
        if (format[i] == '%' && i + 1 < format.size())
            text += timeField(format[++i], time);
        else
            text += format[i];
    }
    return text;
}

static std::string twoDigits(std::int64_t number) {
    return (number < 10 ? "0" : "") + std::to_string(number);
}

static std::string durationText(std::int64_t seconds, TimePart part, TimePart first, TimePart last) {
    seconds = std::max<std::int64_t>(seconds, 0);
    const std::string fields[] = {twoDigits(seconds / 3600), twoDigits(seconds / 60 % 60),
                                  twoDigits(seconds % 60)};
    if (part != TimePart::All) first = last = part;
    std::string text;
    for (int i = static_cast<int>(first); i <= static_cast<int>(last); ++i)
        text += (text.empty() ? "" : ":") + fields[i - static_cast<int>(TimePart::Hour)];
    return text;
}

std::string timeConvert(std::int64_t seconds, TimePart part) {
    return durationText(seconds, part, TimePart::Hour, TimePart::Second);
}
std::string timeConvert1(std::int64_t seconds, TimePart part) {
    return durationText(seconds, part, TimePart::Minute, TimePart::Second);
}
std::string timeConvert2(std::int64_t seconds, TimePart part) {
    return durationText(seconds, part, TimePart::Hour, TimePart::Minute);
}

int funcCompareTime(std::int64_t a, std::int64_t b) {
    const std::int64_t dayA = startOfDay(a), dayB = startOfDay(b);
    return dayA > dayB ? 1 : dayA < dayB ? -1 : 0;
}
