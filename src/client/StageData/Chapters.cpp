#include "client/StageData/Chapters.h"
#include "player/EntityClient.h"
#include "ui/AccountState.h"
#include <algorithm>
#include <optional>

namespace {
struct ChaptersState {
    // Set by the first call of isClear() after the login. True if at most one stage of the normal campaign
    // was left to win then. If false, the player's progress in the normal campaign limits which elite
    // chapters are open.
    std::optional<bool> clear;
};
AccountState<ChaptersState> Chapters;

bool isClear() {
    if (!Chapters->clear) Chapters->clear = Chapters_GetPassed({}) + 1 >= Campaign{}.lastStage();
    return *Chapters->clear;
}
} // namespace

int Chapters_GetPassed(Campaign campaign) {
    return getHero()->getInt(campaign.elite ? Player_God_PassEliteBariId : Player_God_PassBarrierId);
}

int Chapters_GetNext(Campaign campaign) {
    const int next = campaign.stageAfter(Chapters_GetPassed(campaign));
    return next <= campaign.lastStage() ? next : 0;
}

int Chapters_GetNewest(Campaign campaign) {
    // The first call of isClear() after the login decides its result until the logout. Calls it for both
    // campaigns, because the player may win more stages before he opens the elite map.
    const bool clear = isClear();
    const int next = Chapters_GetNext(campaign);
    const BarrierRow* stage = findStage(next != 0 ? next : campaign.lastStage());
    const int chapter = stage ? stage->BeChapter : 1;
    if (!campaign.elite) return chapter;
    return std::max(1, clear ? chapter : std::min(chapter, Chapters_GetNewest({}) - 1));
}
