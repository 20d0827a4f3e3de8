#include "client/Session/CreateActorInfo.h"
#include "core/Log.h"
#include "core/Random.h"
#include "core/Scheduler.h"
#include "core/Text.h"
#include "game/ActorName.h"
#include "game/Scp/Scp.h"

AccountState<CreateActorInfoState> CreateActorInfo;

static std::string pickRandom(int table, const char* column) {
    return GetEntryValue(table, column, randomInt(1, GetCfg(table)->count())).text();
}

// Uses the last six digits of the time in reverse, so that two games started a second apart get very
// different seeds, and suggest different names.
void CreateActorInfo_Seed() {
    const std::string reversed = ReverseString(std::to_string(TimerHandler.scheduler->clocks().wall()));
    seedRandom(static_cast<std::uint64_t>(parseInt(reversed.substr(0, 6)).value_or(0)));
}

void CreateActorInfo_RandomName() {
    const std::string first = pickRandom(cfg_actorfirstname, "FirstName");
    CreateActorInfo->name = first + pickRandom(cfg_actorlastname, "LastName");
}

void CreateActorInfo_SetActorInfo(const std::string& name) {
    if (CreateActorInfo_CheckActorName(name)) CreateActorInfo->name = name;
}

CreateActorInfoState CreateActorInfo_GetActorInfo() {
    if (CreateActorInfo->name.empty()) CreateActorInfo_RandomName();
    return *CreateActorInfo;
}

bool CreateActorInfo_CheckActorName(const std::string& name) {
    const NameFault fault = ActorName_Check(name);
    if (fault != NameFault::None) Log_PrintEmphasis("角色名非法！", static_cast<int>(fault));
    return fault == NameFault::None;
}
