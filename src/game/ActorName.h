// Checks the names that players choose for themselves and for guilds. Client and server both use this.
#pragma once
#include <string>

enum class NameFault { None, Length, Sign, Word };
NameFault ActorName_Check(const std::string& name);
// True if the name has at least one visible character and no invisible ones except spaces. This is a part of
// ActorName_Check(), and also used for guild names.
bool isNameReadable(const std::string& name);

int ActorName_Price(); // diamonds for another name; the first change is free
