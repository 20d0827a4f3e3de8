#include "client/StageData/StageRecord.h"
#include "game/Trial.h"
#include "player/AttackOnFortfieldPoint.h"
#include "player/BarrierPart.h"
#include "player/EntityClient.h"
#include "player/VirtrialPart.h"

StageRecord findStageRecord(int battleType, int id) {
    const auto player = getHero();
    const BarrierPart& stages = *player->getBarrierPart();
    const VirtrialPart& trials = *player->getVirtrialPart();
    switch (battleType) {
    case BATTLE_TYPE::Normal:
        return {stages.getBarrierhasTimes(id), stages.getBarrierStarFlag(id)};
    case BATTLE_TYPE::Elite:
    case BATTLE_TYPE::Occupy:
        return {stages.getEliteBarrierhasTimes(id), stages.getEliteBarrierStarFlag(id)};
    case BATTLE_TYPE::Strong:
    case BATTLE_TYPE::Limits:
    case BATTLE_TYPE::Goddess:
        return {trials.getTrialLeftTimes(battleType), trials.getTrialFlag(battleType, trialDifficulty(id))};
    case BATTLE_TYPE::FORTFIELD:
        return {AttackOnFortfieldPoint->leftCnt, stages.getEliteBarrierStarFlag(id)};
    default:
        return {};
    }
}
