// Stages: fights against monsters, in the campaign and in other kinds of battles (BATTLE_TYPE). Each kind
// numbers its stages separately.
#pragma once
#include "game/Scp/Rows.h"
#include <functional>
#include <optional>

class CfgRow;

// Returns the table row with the monsters and rewards of a stage. `id` is the key of this row, but for trials
// (BATTLE_TYPE Strong, Limits and Goddess) a key of cfg_virtrialbarrier. Null if there is no such stage, or
// if this kind of battle is fought against players.
const BarrierRow* findStage(int battleType, int id);

// Stages of the normal campaign have the ids 1 to 1000, those of the elite campaign the ids from 1001 on. Some
// messages number the elite stages from 1: they leave out this offset. Careful: trials, raid bosses and
// treasure islands have stages with ids above 1000, too.
constexpr int eliteStageOffset = 1000;
constexpr bool isEliteStage(int id) { return id > eliteStageOffset; }

constexpr int maxSweeps = 10; // how often the player can sweep a stage at once

// For some stages the player can buy new attempts when those of the day are used up.
inline bool sellsAttempts(const BarrierRow& stage) { return stage.BarrierNum == -1; }
// Returns their price in diamonds if the player has already bought attempts `bought` times today. No value if
// his VIP level allows no more purchases.
std::optional<int> attemptsPrice(int vipLevel, int bought);

// Picks at random what a won stage drops. The result has one item id for each piece, so the same id can occur
// several times. `random` returns a number from its first argument to its second, both included.
std::vector<int> pickDrops(const BarrierRow& stage, bool firstPerfectWin,
                           const std::function<int(int, int)>& random);

// The normal or the elite campaign. It has chapters, whose stages are fought in the order of their ids.
struct Campaign {
    bool elite = false;
    int chapterCount() const;
    std::vector<const BarrierRow*> stages(int chapter) const;
    // Returns the id of the stage that opens when the stage `passed` is won. `passed` 0: the first stage.
    int stageAfter(int passed) const;
    int lastStage() const; // id
};
const CfgRow* findChapter(Campaign campaign, int number); // null if there is no such chapter
int stageBeforeElite(); // id of the stage that opens the elite campaign: the last one of the second chapter
// A small stage is fought only once: when it is won, it vanishes from the map. Its stars don't count for the
// chests of the chapter.
inline bool isSmallStage(const BarrierRow& stage) { return stage.BarrierType == 1; }

// Each chapter has three chests, which the player can open when he has won enough stars in the chapter.
// Chests are numbered across all chapters: the first chapter has the chests 1 to 3, the second 4 to 6.
struct StarChest {
    int chapter = 0,
        stars = 0, // how many stars open the chest
        gift = 0;  // what it contains: an id for giftContents()
};
StarChest findStarChest(Campaign campaign, int number); // `gift` is 0 if there is no such chest
