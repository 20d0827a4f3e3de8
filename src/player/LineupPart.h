// The player's saved battle formations, one of each kind (LineupType): the hero on each of the nine cells,
// and the skills of the leading hero.
#pragma once
#include "game/Entity/Card.h"
#include "player/PlayerPart.h"
#include <span>

struct LineupSlot {
    // Cell of the line-up, 1 to 9; also the hero's slot in the battle. The leading hero, who stands for the
    // player, is always on cell 5.
    int pos = 0;
    int guid = 0; // guid of the hero's card; 0: the cell is empty
    bool operator==(const LineupSlot&) const = default;
};

class LineupPart : public PlayerPart<EntityPartType_Lineup> {
  public:
    LineupPart();

    // `kind` is a LineupType in all functions. For an unknown kind they log an error and return an empty list
    // or 0.
    std::span<LineupSlot> getLineupMap(int kind); // the stored slots of all nine cells, to read or change
    std::span<int> getSkillIdTab(int kind);       // the leading hero's skills
    // Returns copies of the heroes for a battle, by slot, with full hp. Updates from the server don't change
    // these copies, so they don't affect the battle.
    CardMap getFighters(int kind);
    void updateLineupInfo(int kind, std::span<const LineupSlot> cells, std::span<const int> skillIds);
    void saveLineupToServer(int kind);
    int getLineupPower(int kind);
    // Removes a hero from the line-up without telling the server.
    void setLineupCardDead(int kind, int guid);

    // Call it before a fight: remembers the levels of the player's heroes in this line-up, so that the result
    // screen can show who has reached a new level.
    void setLineupCardLevel(int kind);
    const std::map<int, int>& getLineupCardLevel() const { return tabCardLevel; } // the levels by hero's guid

    // Returns the names of the animated figures of the heroes in the main line-up.
    std::vector<std::string> findLevelCardAllNames();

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
