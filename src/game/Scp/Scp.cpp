#include "game/Scp/Scp.h"
