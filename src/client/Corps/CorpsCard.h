// Fills the cards and rows for guilds and their members, on all screens that show them.
#pragma once
#include "engine/Node.h"
#include "player/CorpsPart.h"

std::string CorpsCard_GetNoDeclaration(); // the text that a guild without a declaration shows
void CorpsCard_SetIcon(const NodePtr& image, int icon);
bool CorpsCard_IsFull(const CorpsInfo& guild);
// Fills the layout Corps/CorpsCard: a guild that the player may join.
void CorpsCard_Set(const NodePtr& card, std::int64_t id, const CorpsInfo& guild);
// Fills the layout Corps/CorpsMember: a guild member, and a button whose action the caller sets.
void CorpsCard_SetMember(const NodePtr& row, const CorpsMemberInfo& member, const std::string& online);
std::string CorpsCard_GetPosition(int position); // name of a member's rank, such as 团长 (leader)
