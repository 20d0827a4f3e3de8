// The dialog with the details of a guild member, and buttons to promote or expel him.
#pragma once
#include <cstdint>

void MemberDetail_SetShowActorId(std::int64_t actorId); // sets whom the dialog shows; call it before showing
void MemberDetail_Show();
void MemberDetail_Refresh(); // updates the open dialog, or closes it if the member has left the guild
