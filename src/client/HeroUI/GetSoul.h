// The box that lists the stages where the player can win souls of the hero shown on the hero screen (HeroUI).
// Souls summon a hero and add stars to him.
#pragma once

// Updates the box, if it is open. Call it when the player returns from a stage that may have dropped souls.
void GetSoul_Refresh();
