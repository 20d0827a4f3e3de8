// Messages to all players: a few are free each day, the others cost diamonds.
#pragma once

constexpr int Chat_FreeMessages = 3, Chat_Price = 5;
