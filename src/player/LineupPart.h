// The player's saved line-ups, one of each kind (LineupType): who stands where, and which skills the protagonist
// takes along.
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

    // A kind that does not exist is logged, and answers an empty list or 0.
    std::span<LineupSlot> getLineupMap(int kind); // the part's own nine cells
    std::span<int> getSkillIdTab(int kind);
    // Who goes into a battle, by slot, with full hp. They are copies: what the server tells of a hero meanwhile does not
    // reach into the fight.
    CardMap getFighters(int kind);
    void updateLineupInfo(int kind, std::span<const LineupSlot> cells, std::span<const int> skillIds);
    void saveLineupToServer(int kind);
    int getLineupPower(int kind);
    void setLineupCardDead(int kind, int guid); // he leaves this line-up, here only

    // Levels of the owned heroes on a line-up, as they were when it was last noted.
    void setLineupCardLevel(int kind);
    const std::map<int, int>& getLineupCardLevel() const { return tabCardLevel; } // by guid

    std::vector<std::string> findLevelCardAllNames(); // the figures of the main line-up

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
