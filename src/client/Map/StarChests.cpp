#include "client/Map/StarChests.h"
#include "client/Map/MapMain.h"
#include "client/StageData/StageRecord.h"
#include "player/BarrierPart.h"
#include "player/EntityClient.h"
#include "player/Net.h"
#include "ui/Gift.h"

int StarChests_GetStars(Campaign campaign, int chapter) {
    const int battleType = campaign.elite ? BATTLE_TYPE::Elite : BATTLE_TYPE::Normal;
    int stars = 0;
    for (const BarrierRow* stage : campaign.stages(chapter))
        if (!isSmallStage(*stage)) stars += findStageRecord(battleType, stage->Id).stars;
    return stars;
}

ChestState StarChests_GetState(Campaign campaign, int number) {
    const StarChest chest = findStarChest(campaign, number);
    if (StarChests_GetStars(campaign, chest.chapter) < chest.stars) return ChestState::Closed;
    const BarrierPart& part = *getHero()->getBarrierPart();
    const int taken = campaign.elite ? part.getEliteBarrierGetSFlag(number) : part.getBarrierGetSFlag(number);
    return taken != 0 ? ChestState::Taken : ChestState::Ready;
}

void StarChests_ShowContents(Campaign campaign, int number) {
    const StarChest chest = findStarChest(campaign, number);
    Gift_Preview(giftContents(chest.gift), {5081, {chest.stars}});
}

void StarChests_Take(Campaign campaign, int number) {
    Net_Ask(LgcOBuff_New(MsgId_Lgc_Barrier_GetSPrize).outputInt(number).outputByte(campaign.elite));
}

void StarChests_ShowPrize(Campaign campaign, int number) {
    Gift_ShowBox(giftContents(findStarChest(campaign, number).gift), ItemLook::Usual, MapMain_SetSBaoxiang);
}
