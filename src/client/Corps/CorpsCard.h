// How guilds and their members are shown, wherever they are.
#pragma once
#include "engine/Node.h"
#include "player/CorpsPart.h"

// In lines of so many letters; a guild without words of its own has those of cfg_string.
std::string CorpsCard_GetDeclaration(std::string_view text, int width);
void CorpsCard_SetIcon(const NodePtr& image, int icon);
bool CorpsCard_IsFull(const CorpsInfo& guild);
// Corps/CorpsCard: a guild that the player may join.
void CorpsCard_Set(const NodePtr& card, std::int64_t id, const CorpsInfo& guild);
// Corps/CorpsMember: a row with its button.
void CorpsCard_SetMember(const NodePtr& row, const CorpsMemberInfo& member, const std::string& online);
std::string CorpsCard_GetPosition(int position); // 团长
