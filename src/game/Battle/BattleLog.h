// Logs mistakes in the design tables that a battle finds. The same mistake could come up in every step of the
// battle, so each text is logged only once while the program runs, and never on a server.
#pragma once
#include "core/Log.h"
#include "game/GameDef.h"
#include <fmt/format.h>

template <class... T>
void BattleLog_Once(int level, fmt::format_string<T...> text, T&&... more) {
    if (!Global_IsServer) Log_Once(level, fmt::format(text, std::forward<T>(more)...));
}
