// What a player may be called: client and server ask the same.
#pragma once
#include <string>

enum class NameFault { None, Length, Sign, Word };
NameFault ActorName_Check(const std::string& name);
