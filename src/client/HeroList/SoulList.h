// The list of souls, the items that summon a hero or add a star to him. Shows all heroes on one side, and on
// the other side the selected hero with the stages that drop his souls.
#pragma once

void SoulList_Select(int guid); // selects a hero; call it before showing the list
void SoulList_Refresh();        // updates the selected hero's souls; call when a stage may have dropped some
