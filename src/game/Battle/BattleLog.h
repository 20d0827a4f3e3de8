// What the battle tells its developers. A server says nothing of it: these lines would come with every step.
#pragma once
#include "core/Log.h"
#include "game/GameDef.h"

template <class... T>
void BattleLog_Emphasis(const char* message, const T&... more) {
    if (!Global_IsServer) Log_PrintEmphasis(message, more...);
}
template <class... T>
void BattleLog_Info(const char* message, const T&... more) {
    if (!Global_IsServer) Log_PrintInfo(message, more...);
}
