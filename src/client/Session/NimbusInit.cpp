#include "client/Session/NimbusInit.h"
#include "client/Session/CreateActorInfo.h"
#include "client/Session/NetReceive.h"
#include "client/Session/Patches.h"
#include "core/Log.h"
#include "core/Text.h"
#include "game/Battle/CardBuffPart.h"
#include "game/Battle/HeroController.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include "player/EquipPart.h"
#include "ui/EventEngine.h"

NimbusState Nimbus;

void NimbusInit() {
    Patches_Use();
    for (const CfgProblem& problem : initcfg())
        Log_PrintError(
            problem.line == 0
                ? problem.file.substr(0, problem.file.find('.')) + "is nill" // no such table
                : formatText("%s:%d:%d: %s", problem.file, problem.line, problem.column, problem.text));
    Net_MsgFunctionInit();
    CreateActorInfo_Seed();
    // Registers the handler that ends heroes' buffs. Only Event_FightEnd is fired so far, when the player
    // leaves a battle early. In all other cases the battle rules end the buffs themselves, without these
    // events.
    static_assert(int{Event_CardDead} == CardBuffPart_CardDead &&
                  int{Event_FightEnd} == CardBuffPart_FightEnd);
    for (const int event : {Event_CardDead, Event_CardHit, Event_FightEnd})
        EventEngine_RegisterEventHandler(event, CardBuffPart_OnEvent);
    Equip.worn = [](int card) { return getHero()->getEquipPart()->wornBy(card); };
    HeroController->playerLevel = [] {
        return hasPlayer() ? std::optional(getHero()->getInt(Player_God_Level)) : std::nullopt;
    };
}
