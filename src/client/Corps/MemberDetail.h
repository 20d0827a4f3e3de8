// The details of one guild member, with buttons to promote or expel him.
#pragma once
#include <cstdint>

void MemberDetail_SetShowActorId(std::int64_t actorId); // call before showing the box
void MemberDetail_Show();
void MemberDetail_Refresh(); // also closes the box if the member has left
