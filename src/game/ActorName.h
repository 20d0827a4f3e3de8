// Checks the names that players and guilds choose. Client and server both use it.
#pragma once
#include <string>

enum class NameFault { None, Length, Sign, Word };
NameFault ActorName_Check(const std::string& name);
// True if the name has at least one visible character and no invisible ones except spaces.
// Guild names are checked with it, too.
bool isNameReadable(const std::string& name);
