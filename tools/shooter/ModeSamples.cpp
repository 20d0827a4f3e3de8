/*
 * Prepares the trial and treasure screens, changing the player's state only where the real one
 * would not suit the picture.
 */
#include "client/TreasureOccupy/TreasureMonster.h"
#include "client/TreasureOccupy/TreasureOccupy.h"
#include "client/Virtrial/Virtrial.h"
#include "client/Virtrial/VirtrialMain.h"
#include "player/EntityClient.h"
#include "player/TreasureOccupyPart.h"
#include "player/VirtrialPart.h"
#include "Samples.h"
#include "ui/Global.h"

static const Sample trial("VirtrialMain", [] { VirtrialMain_SetData(VIRTRIAL_LIMITS); });
// Replaces the day only if today counts as 0; otherwise the real day stays. Tuesday is 3 here, so
// the count of days begins with Sunday as 1.
static void onAWeekday() {
    constexpr int tuesday = 3;
    if (Virtrial_GetToday() == 0) getHero()->getVirtrialPart()->setCurWeek(tuesday);
}
static const Sample today("VirtrialOne", onAWeekday), week("VirtrialPlan", onAWeekday);
static const Sample guardians("TreasureMonster", [] { TreasureMonster_SetCurIndex(1); });
static const Sample duration("TreasureOccupy", [] { TreasureOccupy_SetCurNodeIndex(1); });
static const Sample islands("TreasureHome", [] { // the player holds island 1
    TreasureOccupyPart* part = getHero()->getTreasureOccupyPart();
    // An island that is already taken keeps its start time when the sample is prepared again.
    if (part->getOccupyInfoByNodeId(1).state == OccupyState_CanOccupy)
        part->updateOccupyInfoByNodeId(1, 2, Global.nowTime() - 754, OccupyState_Occupying);
});
