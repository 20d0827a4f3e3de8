// The guild's hall: its icon, its declaration and its members.
#pragma once

void CorpsHall_Show();
void CorpsHall_ShowDeclaration();
bool CorpsHall_IsOpen();
void CorpsHall_CloseAll(); // closes all guild screens, after the player has left the guild
