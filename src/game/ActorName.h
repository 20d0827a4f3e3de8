// What players and guilds may be called: client and server ask the same.
#pragma once
#include <string>

enum class NameFault { None, Length, Sign, Word };
NameFault ActorName_Check(const std::string& name);
// Something is seen, and nothing else is hidden in it; guilds ask this, too.
bool canBeRead(const std::string& name);
