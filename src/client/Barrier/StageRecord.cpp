#include "client/Barrier/StageRecord.h"
#include "client/Mission/AttackOnFortfieldPoint.h"
#include "client/Net/EntityClient.h"
#include "client/Player/BarrierPart.h"
#include "client/Player/VirtrialPart.h"
#include "game/Scp/Scp.h"

StageRecord findStageRecord(int battleType, int id) {
    const auto player = getHero();
    if (!player) return {};
    const BarrierPart& stages = *player->getBarrierPart();
    const VirtrialPart& trials = *player->getVirtrialPart();
    const int inATier = GetConfig("VirtrailHarder", 5); // whose stars count from 1
    switch (battleType) {
    case BATTLE_TYPE::Normal:
        return {stages.getBarrierhasTimes(id), stages.getBarrierStarFlag(id)};
    case BATTLE_TYPE::Elite:
    case BATTLE_TYPE::Occupy:
        return {stages.getEliteBarrierhasTimes(id), stages.getEliteBarrierStarFlag(id)};
    case BATTLE_TYPE::Strong:
        return {trials.getTrialLeftTimesOne(), trials.getTrialFlagOne(id)};
    case BATTLE_TYPE::Limits:
        return {trials.getTrialLeftTimesTwo(), trials.getTrialFlagTwo(id - inATier)};
    case BATTLE_TYPE::Goddess:
        return {trials.getTrialLeftTimesThree(), trials.getTrialFlagThree(id - 2 * inATier)};
    case BATTLE_TYPE::FORTFIELD:
        return {AttackOnFortfieldPoint->leftCnt, stages.getEliteBarrierStarFlag(id)};
    default:
        return {};
    }
}
