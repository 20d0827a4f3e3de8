// The name and sex with which a new player's actor is created, and the rules for names.
#pragma once
#include "ui/AccountState.h"
#include <string>

struct CreateActorInfoState {
    std::string name; // empty until it is drawn or set
    int sex = 1;
};
extern AccountState<CreateActorInfoState> CreateActorInfo;

void CreateActorInfo_Seed(); // when the framework begins
void CreateActorInfo_RandomName();
void CreateActorInfo_SetActorInfo(const std::string& name); // one that breaks a rule changes nothing
CreateActorInfoState CreateActorInfo_GetActorInfo();        // draws a name when there is none
bool CreateActorInfo_CheckActorName(const std::string& name);
