// The guild's hall: its banner, its words, and who belongs to it.
#pragma once

void CorpsHall_Show();
void CorpsHall_ShowDeclaration();
bool CorpsHall_IsOpen();
void CorpsHall_CloseAll(); // the player has no guild any more: its screens go
