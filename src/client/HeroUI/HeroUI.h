// The hero whom the detail screen shows, for all boxes that open over it and for the replies that change him.
#pragma once
#include "game/Entity/Card.h"
#include "ui/AccountState.h"
#include "ui/StringEffect.h"

enum HeroUIPanel : int { HeroUIPanel_Hero = 1, HeroUIPanel_Skills, HeroUIPanel_Attributes };

struct HeroUIState {
    int heroShowGuid = 0; // 0: nobody
    int heroIndex = 0;    // his place among the owned heroes of the hero list, from 1
    int curRightPanel = HeroUIPanel_Hero;
};
extern AccountState<HeroUIState> HeroUI;

void HeroUI_SetHeroGuidAndIndex(int guid, int index, int panel); // before the screen is shown
CardPtr HeroUI_GetCard();                                        // of the hero on show; null: nobody is
// Draws him and the open tab again; nothing while the screen is not there.
void HeroUI_Refresh(bool entrance = false);

// Short notes over the screen. Those of one kind come one after another, another series of the kind takes their place.
enum HeroNotes : int {
    HeroNotes_Seal,
    HeroNotes_Skill,
    HeroNotes_Gains,
    HeroNotes_Level,
    HeroNotes_Wear,
    HeroNotes_Strength
};

FloatOptions HeroUI_OverHim(std::optional<Color> color = {}); // where they rise

// What the server has done to him, once his card has changed. Others than the one on show are not looked at.
void HeroUI_SetHeroSeal(const Card& card, int tag);    // 0: he has evolved, 1 to 5: that seal is set
void HeroUI_ShowSealFloat(const Card& card, int slot); // what it adds
void HeroUI_UpdateSkillLevel(const Card& card, int slot);
