#include "client/Map/Chapters.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include "ui/AccountState.h"
#include <algorithm>
#include <optional>

namespace {
struct ChaptersState {
    // Whether the player had won the normal campaign, except for at most one stage, when isClear() was first
    // called after the login. If not, his progress in the normal campaign limits which elite chapters are
    // open.
    std::optional<bool> clear;
};
AccountState<ChaptersState> Chapters;

int lastStage(Campaign campaign) {
    return campaign.elite ? GetConfig("MaxEliteBarrierID", 1036) : GetConfig("MaxBarrierID", 110);
}

bool isClear() {
    if (!Chapters->clear) Chapters->clear = Chapters_GetPassed({}) + 1 >= lastStage({});
    return *Chapters->clear;
}
} // namespace

int Chapters_GetPassed(Campaign campaign) {
    const auto player = getHero();
    return player ? player->getInt(campaign.elite ? Player_God_PassEliteBariId : Player_God_PassBarrierId)
                  : 0;
}

int Chapters_GetNext(Campaign campaign) {
    constexpr int beforeElite = 1000;
    const int next = std::max(Chapters_GetPassed(campaign), campaign.elite ? beforeElite : 0) + 1;
    return next <= lastStage(campaign) ? next : 0;
}

int Chapters_GetNewest(Campaign campaign) {
    // isClear() keeps the result of its first call after the login. So this calls it as early as possible,
    // even for the normal campaign, which doesn't need the result.
    const bool clear = isClear();
    const int next = Chapters_GetNext(campaign);
    const BarrierRow* stage = findStage(next != 0 ? next : lastStage(campaign));
    const int chapter = stage ? stage->BeChapter : 1;
    if (!campaign.elite) return chapter;
    return std::max(1, clear ? chapter : std::min(chapter, Chapters_GetNewest({}) - 1));
}
