// One member of the guild, and what the player may do with him.
#pragma once
#include <cstdint>

void MemberDetail_SetShowActorId(std::int64_t actorId); // before it is shown
void MemberDetail_Show();
void MemberDetail_Refresh(); // closes when he has left
