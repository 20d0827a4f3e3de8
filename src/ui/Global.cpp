#include "ui/Global.h"
#include "core/Clock.h"
#include "ui/Countdown.h"

GlobalState Global;

std::int64_t GlobalState::nowTime() const { return Countdown_GetServerTime().value_or(0); }

std::int64_t Global_GetZeroTime(std::int64_t time) { return startOfDay(time); }
