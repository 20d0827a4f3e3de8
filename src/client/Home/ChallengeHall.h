#pragma once
#include "client/Home/Places.h"

void ChallengeHall_SetCard(Place place); // it lies in the middle when the hall opens
