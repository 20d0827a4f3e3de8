// The stages that drop souls of the hero shown in HeroUI.
#pragma once

void GetSoul_Refresh(); // updates the box; call when the player returns from a stage
