#include "client/Login/CreateActorInfo.h"
#include "core/Log.h"
#include "core/Random.h"
#include "core/Text.h"
#include "game/Scp/Scp.h"
#include <algorithm>

AccountState<CreateActorInfoState> CreateActorInfo;

static std::string drawName(int table, const char* column) {
    return GetEntryValue(table, column, randomInt(1, GetCfg(table)->count())).text();
}

void CreateActorInfo_RandomName() {
    const std::string first = drawName(cfg_actorfirstname, "FirstName");
    CreateActorInfo->name = first + drawName(cfg_actorlastname, "LastName");
}

void CreateActorInfo_SetActorInfo(const std::string& name) {
    if (CreateActorInfo_CheckActorName(name)) CreateActorInfo->name = name;
}

CreateActorInfoState CreateActorInfo_GetActorInfo() {
    if (CreateActorInfo->name.empty()) CreateActorInfo_RandomName();
    return *CreateActorInfo;
}

bool CreateActorInfo_CheckActorName(const std::string& name) {
    const auto& words = GetCfg(cfg_invalidnamestring)->rows();
    const char* const wrong = name.size() < 6 || name.size() > 18 ? "its length"
                              : !regularCheck("^\\D.+", name)     ? "a digit in front"
                              : !regularCheck("[^'\"`*?<>\\[\\]|,.;%:/(){}~!@#$^&+=]*", name)
                                  ? "a special character"
                              : std::any_of(words.begin(), words.end(),
                                            [&](const CfgRow& row) {
                                                const std::string& word = row.getText("InvalidString");
                                                return !word.empty() && name.find(word) != name.npos;
                                            })
                                  ? "a forbidden word"
                                  : nullptr;
    if (wrong) Log_PrintEmphasis("角色名非法！", wrong);
    return !wrong;
}
