// The player's saved line-ups, one of each kind (LineupType): the hero on
// each cell, and the leading hero's skills.
#pragma once
#include "game/Entity/Card.h"
#include "player/PlayerPart.h"
#include <span>

struct LineupSlot {
    int pos = 0;  // cell 1 to 9, which is also the fighter's slot; the leading hero stands on 5
    int guid = 0; // of the card, 0: nobody
    bool operator==(const LineupSlot&) const = default;
};

class LineupPart : public PlayerPart<EntityPartType_Lineup> {
  public:
    LineupPart();

    // For an unknown kind, these log an error and return an empty list or 0.
    std::span<LineupSlot> getLineupMap(int kind); // the nine cells, which may be changed
    std::span<int> getSkillIdTab(int kind);
    // The heroes for a battle by slot, with full hp. They are copies, so that updates
    // from the server don't affect the battle.
    CardMap getFighters(int kind);
    void updateLineupInfo(int kind, std::span<const LineupSlot> cells, std::span<const int> skillIds);
    void saveLineupToServer(int kind);
    int getLineupPower(int kind);
    void setLineupCardDead(int kind, int guid); // removes the hero, but doesn't save the line-up

    // Stores the levels of the owned heroes in a line-up before a fight, so that the result screen can show
    // who has reached a new level.
    void setLineupCardLevel(int kind);
    const std::map<int, int>& getLineupCardLevel() const { return tabCardLevel; } // by guid

    std::vector<std::string> findLevelCardAllNames(); // figures (BoneRes) of the heroes in the main line-up

  private:
    struct LineupInfo {
        std::array<LineupSlot, LineupCells> lineupMap;
        std::array<int, LineupSkills> tabSkillId{};
    };
    LineupInfo* find(int kind);
    std::vector<CardPtr> cardsOf(int kind);
    std::array<LineupInfo, LineupType::LINEUPMAX> mlineupInfoList;
    std::map<int, int> tabCardLevel;
};
