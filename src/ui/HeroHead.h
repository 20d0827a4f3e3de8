// The small picture of a hero: ground and frame by his stage, his face, stars, level and job.
//   { "type": "include", "name": "panel_hero1", "file": "Common/HeroHead", "pos": [60, 60] }      in the layout
//   HeroHead_Set(find(root, "panel_hero1"), *card);                                             in the code
// 100 x 100; "scale" makes it smaller. Cells with nodes of other names work as well (CellParts.h), and what a cell
// lacks is left out.
#pragma once
#include "engine/Node.h"
#include <string>

class Card;

struct HeroFace {
    int heroId = 0;
    int advance = 0, star = 0, level = 0; // stars and level are hidden at 0
    bool owned = true;                    // else grey, without stars and level
};
void HeroHead_Set(const NodePtr& head, const HeroFace& face);
void HeroHead_Set(const NodePtr& head, const Card& card);

// Ground and frame tell how dangerous it is: on the stage screen and beside a boss's bar by its stage,
// elsewhere by its kind.
enum class MonsterFrame { Kind, Stage };
void HeroHead_SetMonster(const NodePtr& head, int monsterId, MonsterFrame frame = MonsterFrame::Kind);
// A hero whom the mist has taken has another face, until he is freed.
std::string HeroHead_GetMonsterPicture(int monsterId, bool isFree = false);

// His face alone, for players who chose it; an unknown one leaves the picture as it was.
bool HeroHead_SetPicture(const NodePtr& image, int heroId);

std::string HeroHead_GetName(int heroId, int advance); // each stage has a name of its own
