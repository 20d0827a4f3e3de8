// The box that lists the stages where the player can win souls of the hero shown on the hero screen (HeroUI).
// Souls summon a hero and add stars to him.
#pragma once

void GetSoul_Refresh(); // updates the list of stages, if it is open; call when the player returns from one
