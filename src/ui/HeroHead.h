// Fills small portraits of heroes and monsters with face, stars, level, job and name. Frame, background and
// the colour of a hero's name show his advance level (his rank).
//   { "type": "include", "name": "panel_hero1", "file": "Common/HeroHead", "pos": [60, 60] }   in the layout
//   HeroHead_Set(find(root, "panel_hero1"), *card);                                          in the code
// Common/HeroHead is 100 x 100 units; "scale" makes it smaller. Other layouts work as well, if CellParts.h
// knows the names of their nodes. Nodes that a layout lacks are skipped.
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

// The frame and background of a monster's portrait show how dangerous it is: by its type (small, large,
// leader) or, before a fight and beside a boss's hp bar, by its advance level (rank).
enum class MonsterFrame { Type, AdvanceLevel };
void HeroHead_SetMonster(const NodePtr& head, int monsterId, MonsterFrame frame = MonsterFrame::Type);
// Returns the picture for a monster's portrait. Some monsters are possessed heroes: such a hero has another
// portrait than usual until the player has freed him (`isFree`).
std::string HeroHead_GetMonsterPicture(int monsterId, bool isFree = false);

// Shows only the hero's face, as a player's portrait. If the id is unknown, keeps the old picture and returns
// false.
bool HeroHead_SetPicture(const NodePtr& image, int heroId);

// Returns the hero's name with the title that belongs to his advance level (rank).
std::string HeroHead_GetName(int heroId, int advance);
