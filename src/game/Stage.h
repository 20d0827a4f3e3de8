// What can be fought, by the kind of battle (BATTLE_TYPE): each kind has a number space of its own.
#pragma once
#include "game/Scp/Rows.h"
#include <functional>

// The row whose monsters are fought and whose gains are won. Trials are named by their row of cfg_virtrialbarrier.
// Null: there is no such stage, or the kind fights players.
const BarrierRow* findStage(int battleType, int id);

// What a win drops, an item id for each piece. `random` answers a number from its first to its last.
std::vector<int> drawDrops(const BarrierRow& stage, bool firstPerfectWin,
                           const std::function<int(int, int)>& random);

// The two campaigns: each has its chapters, whose stages are fought in the order of their ids.
struct Campaign {
    bool elite = false;
    int chapters() const;
    std::vector<const BarrierRow*> stages(int chapter) const;
};
int stageBeforeElite(); // the last one of the second chapter: behind it the elite campaign is open
// Small ones are fought once: they vanish from the map, and their stars open no chest.
inline bool isSmallStage(const BarrierRow& stage) { return stage.BarrierType == 1; }

// A chapter has three chests, which its stars open. They are numbered through: (chapter - 1) * 3 + 1 to 3.
struct StarChest {
    int chapter = 0, stars = 0, gift = 0; // what is in it: giftContents(gift)
};
StarChest findStarChest(Campaign campaign, int number); // gift 0: there is none
