#include "game/Stage.h"
#include "game/GameDef.h"
#include "game/Scp/Scp.h"

const BarrierRow* findStage(int battleType, int id) {
    constexpr int lastNormal = 1000;
    switch (battleType) {
    case BATTLE_TYPE::Normal:
        return id <= lastNormal ? findRow<BarrierRow>(id) : nullptr;
    case BATTLE_TYPE::Elite:
    case BATTLE_TYPE::FORTFIELD:
    case BATTLE_TYPE::Occupy:
        return id > lastNormal ? findRow<BarrierRow>(id) : nullptr;
    case BATTLE_TYPE::Strong:
    case BATTLE_TYPE::Limits:
    case BATTLE_TYPE::Goddess: {
        const CfgRow* trial = GetEntry(cfg_virtrialbarrier, id);
        return trial ? findRow<BarrierRow>(trial->getInt("elitebarrierId")) : nullptr;
    }
    default:
        return nullptr;
    }
}

std::vector<int> drawDrops(const BarrierRow& stage, bool firstPerfectWin,
                           const std::function<int(int, int)>& random) {
    std::vector<int> drops;
    const auto one = [&](const std::vector<int>& group, int percent) {
        if (!group.empty() && random(1, 100) <= percent)
            drops.push_back(group[static_cast<std::size_t>(random(1, static_cast<int>(group.size())) - 1)]);
    };
    one(stage.DropCardGroup1, stage.DropProbability1);
    one(stage.DropCardGroup2, stage.DropProbability2);
    one(stage.DropCardGroup3, stage.DropProbability3);
    one(stage.DropCardGroup4, stage.DropProbability4);
    one(stage.DropCardGroup5, stage.DropProbability5);
    one(stage.AddedDrop, stage.AddedDropProbability);
    if (firstPerfectWin)
        drops.insert(drops.end(), stage.FirstPerfectPastDrop.begin(), stage.FirstPerfectPastDrop.end());
    return drops;
}
