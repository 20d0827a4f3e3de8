// What the battle tells its developers about tables that do not hold together. It would come with every step, so
// each text is said once in a run, and a server says nothing of it.
#pragma once
#include "core/Log.h"
#include "game/GameDef.h"
#include <fmt/format.h>

template <class... T>
void BattleLog_Once(int level, fmt::format_string<T...> text, T&&... more) {
    if (!Global_IsServer) Log_Once(level, fmt::format(text, std::forward<T>(more)...));
}
