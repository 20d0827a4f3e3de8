#include "game/Trial.h"
#include "game/Scp/Scp.h"
#include <algorithm>

int difficultiesPerTrial() { return std::max(1, GetConfig("VirtrailHarder", 5)); }

int firstTrial(int kind) { return (kind - VIRTRIAL_STRONG) * difficultiesPerTrial() + 1; }

int trialDifficulty(int id) { return (id - 1) % difficultiesPerTrial() + 1; }

std::vector<int> openTrials(int weekday) {
    std::vector<int> open;
    for (int kind = VIRTRIAL_STRONG; kind <= VIRTRIAL_GODDESS; ++kind) {
        const CfgRow* row = GetEntry(cfg_virtrialbarrier, firstTrial(kind));
        if (!row) continue;
        const auto days = row->getList("OpenTime");
        if (std::ranges::find(days, weekday) != days.end()) open.push_back(kind);
    }
    return open;
}
