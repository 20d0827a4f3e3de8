// Stages, by the kind of battle (BATTLE_TYPE). Each kind numbers its stages separately.
#pragma once
#include "game/Scp/Rows.h"
#include <functional>

// Returns the row with the monsters and rewards of a stage. For a trial, `id` is its row of
// cfg_virtrialbarrier. Null if there is no such stage, or if this kind of battle is fought against players.
const BarrierRow* findStage(int battleType, int id);

// Draws the items that a win drops, one id for each piece. `random` returns a number from its first
// argument to its second, both included.
std::vector<int> drawDrops(const BarrierRow& stage, bool firstPerfectWin,
                           const std::function<int(int, int)>& random);

// The normal or the elite campaign. It has chapters, whose stages are fought in the order of their ids.
struct Campaign {
    bool elite = false;
    int chapters() const;
    std::vector<const BarrierRow*> stages(int chapter) const;
};
int stageBeforeElite(); // last stage of the second chapter; passing it opens the elite campaign
// A small stage is fought only once: it then vanishes from the map, and
// its stars do not count for the chests.
inline bool isSmallStage(const BarrierRow& stage) { return stage.BarrierType == 1; }

// Each chapter has three chests, which its stars open. Chests are numbered across all
// chapters: (chapter - 1) * 3 + 1 to 3.
struct StarChest {
    int chapter = 0, stars = 0, gift = 0; // needs `stars` to open; contains giftContents(gift)
};
StarChest findStarChest(Campaign campaign, int number); // `gift` is 0 if there is no such chest
