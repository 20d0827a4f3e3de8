// The guild's hall: its icon, its declaration and its members.
#pragma once

void CorpsHall_Show();
void CorpsHall_ShowDeclaration();
bool CorpsHall_IsOpen();
// Closes all guild screens and says why. Call it when the player no longer belongs to the guild: he may have
// been sent away, or the leader has disbanded it.
void CorpsHall_CloseAll();
