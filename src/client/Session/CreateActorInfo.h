// The name and sex that a new player's character in the game (his "actor") gets, and the rules for names.
#pragma once
#include "ui/AccountState.h"
#include <string>

struct CreateActorInfoState {
    std::string name; // empty until a random name is picked or a name is set
    int sex = 1;
};
extern AccountState<CreateActorInfoState> CreateActorInfo;

void CreateActorInfo_Seed(); // seeds randomInt(), which picks the names; NimbusInit() calls it once
void CreateActorInfo_RandomName();
void CreateActorInfo_SetActorInfo(const std::string& name); // sets the name, unless it breaks a naming rule
CreateActorInfoState CreateActorInfo_GetActorInfo();        // picks a random name if none is set
bool CreateActorInfo_CheckActorName(const std::string& name);
