#include "game/Stage.h"
#include "game/GameDef.h"
#include "game/Scp/Scp.h"
#include <algorithm>
#include <limits>

const BarrierRow* findStage(int battleType, int id) {
    switch (battleType) {
    case BATTLE_TYPE::Normal:
        return isEliteStage(id) ? nullptr : findRow<BarrierRow>(id);
    case BATTLE_TYPE::Elite:
    case BATTLE_TYPE::FORTFIELD:
    case BATTLE_TYPE::Occupy:
        return isEliteStage(id) ? findRow<BarrierRow>(id) : nullptr;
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

std::optional<int> attemptsPrice(int vipLevel, int bought) {
    const CfgRow *vip = GetEntry(cfg_vip, vipLevel + 1), *price = GetEntry(cfg_price, bought + 1);
    if (!vip || !price || vip->getInt("EliteBarrierNum") <= bought) return std::nullopt;
    return price->getInt("EliteBarrierPrice");
}

std::vector<int> pickDrops(const BarrierRow& stage, bool firstPerfectWin,
                           const std::function<int(int, int)>& random) {
    std::vector<int> drops;
    const auto drawOne = [&](const std::vector<int>& group, int percent) {
        if (!group.empty() && random(1, 100) <= percent)
            drops.push_back(group[random(1, static_cast<int>(group.size())) - 1]);
    };
    drawOne(stage.DropCardGroup1, stage.DropProbability1);
    drawOne(stage.DropCardGroup2, stage.DropProbability2);
    drawOne(stage.DropCardGroup3, stage.DropProbability3);
    drawOne(stage.DropCardGroup4, stage.DropProbability4);
    drawOne(stage.DropCardGroup5, stage.DropProbability5);
    drawOne(stage.AddedDrop, stage.AddedDropProbability);
    if (firstPerfectWin)
        drops.insert(drops.end(), stage.FirstPerfectPastDrop.begin(), stage.FirstPerfectPastDrop.end());
    return drops;
}

static int tableOf(Campaign campaign) { return campaign.elite ? cfg_elitestage : cfg_stage; }

int Campaign::chapterCount() const { return GetCfg(tableOf(*this))->count(); }

std::vector<const BarrierRow*> Campaign::stages(int chapter) const {
    std::vector<const BarrierRow*> found;
    const CfgRow* row = findChapter(*this, chapter);
    for (const int id : row ? row->getList("BarrierGroup") : std::span<const int>()) {
        if (id == 0) break;
        constexpr int mapStageType = 3; // the campaign's own; cfg_elitebarrier also has stages of other modes
        const BarrierRow* stage = findStage(id);
        if (stage && (!elite || stage->BarrierType == mapStageType)) found.push_back(stage);
    }
    return found;
}

int Campaign::stageAfter(int passed) const { return std::max(passed, elite ? eliteStageOffset : 0) + 1; }

int Campaign::lastStage() const {
    return elite ? GetConfig("MaxEliteBarrierID", 1036) : GetConfig("MaxBarrierID", 110);
}

const CfgRow* findChapter(Campaign campaign, int number) { return GetEntry(tableOf(campaign), number); }

int stageBeforeElite() {
    const auto stages = Campaign{}.stages(2);
    return stages.empty() ? std::numeric_limits<int>::max() : stages.back()->Id;
}

StarChest findStarChest(Campaign campaign, int number) {
    constexpr int chestsPerChapter = 3;
    if (number < 1) return {};
    const int chapter = (number - 1) / chestsPerChapter + 1, chestIndex = (number - 1) % chestsPerChapter;
    const CfgRow* row = findChapter(campaign, chapter);
    const auto stars = row ? row->getList("AchieveAmountS") : std::span<const int>();
    if (static_cast<int>(stars.size()) <= chestIndex) return {};
    return {chapter, stars[chestIndex], row->getInt("Treasure" + std::to_string(chestIndex + 1))};
}
