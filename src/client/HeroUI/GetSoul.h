// Where the souls of the hero on show drop, beside him.
#pragma once

void GetSoul_Refresh(); // the player comes back from a stage
