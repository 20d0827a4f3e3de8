// The list of souls, the items that summon a hero or add a star to him. Shows all heroes on one side, and on
// the other side the selected hero with the stages that drop his souls.
#pragma once

void SoulList_Select(int guid); // selects a hero; call it before showing the list
// Updates the selected hero and his souls on the screen. Call it when a stage may have dropped some.
void SoulList_Refresh();
