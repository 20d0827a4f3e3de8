// Small portraits of heroes and monsters: background and frame by advance level, face, stars, level and job.
//   { "type": "include", "name": "panel_hero1", "file": "Common/HeroHead", "pos": [60, 60] }      in the layout
//   HeroHead_Set(find(root, "panel_hero1"), *card);                                             in the code
// Common/HeroHead is 100 x 100 units; "scale" makes it smaller. Cells whose nodes have other names work as
// well (CellParts.h). Nodes that a cell lacks are skipped.
#pragma once
#include "engine/Node.h"
#include <string>

class Card;

struct HeroFace {
    int heroId = 0;
    int advance = 0, star = 0, level = 0; // star and level are hidden if 0
    bool owned = true;                    // false: grey, without stars and level
};
void HeroHead_Set(const NodePtr& head, const HeroFace& face);
void HeroHead_Set(const NodePtr& head, const Card& card);

// What decides about a monster's background and frame, which show how dangerous it is. Kind: its type (small,
// large, leader). Stage: its advance level; used before a fight and beside a boss's hp bar.
enum class MonsterFrame { Kind, Stage };
void HeroHead_SetMonster(const NodePtr& head, int monsterId, MonsterFrame frame = MonsterFrame::Kind);
// Returns the picture of the monster's portrait. A monster may be a possessed hero, who has another portrait
// than usual until the player has freed him (`isFree`).
std::string HeroHead_GetMonsterPicture(int monsterId, bool isFree = false);

// Shows only the hero's face, as a player's portrait. Keeps the picture and returns false if
// the id is unknown.
bool HeroHead_SetPicture(const NodePtr& image, int heroId);

std::string HeroHead_GetName(int heroId, int advance); // depends on the advance level
