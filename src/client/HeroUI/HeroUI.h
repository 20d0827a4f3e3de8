// The detail screen of one hero. The boxes over it and the readers of replies ask here which hero it shows.
#pragma once
#include "game/Entity/Card.h"
#include "ui/AccountState.h"
#include "ui/StringEffect.h"

enum HeroUIPanel : int { HeroUIPanel_Hero = 1, HeroUIPanel_Skills, HeroUIPanel_Attributes };

struct HeroUIState {
    int heroShowGuid = 0; // guid of the hero shown; 0: none
    int heroIndex = 0;    // position among the owned heroes of the hero list, from 1
    int curRightPanel = HeroUIPanel_Hero;
};
extern AccountState<HeroUIState> HeroUI;

void HeroUI_SetHeroGuidAndIndex(int guid, int index, int panel); // call before showing the screen
CardPtr HeroUI_GetCard();                                        // the hero shown; null: none
// Updates the hero and the open tab, if the screen is open. `entrance`: plays the tab's animation.
void HeroUI_Refresh(bool entrance = false);

// Kinds of floating texts on this screen. A new series of texts replaces the previous one of its kind.
enum HeroNotes : int {
    HeroNotes_Seal,
    HeroNotes_Skill,
    HeroNotes_Gains,
    HeroNotes_Level,
    HeroNotes_Wear,
    HeroNotes_Strength
};

FloatOptions HeroUI_AboveHero(std::optional<Color> color = {}); // options for texts that float above the hero

// These show what the server has changed on a hero. Call them after his card is updated. They do nothing if
// another hero is shown.
void HeroUI_SetHeroSeal(const Card& card, int tag);    // 0: new advance level, 1 to 5: seal is set
void HeroUI_ShowSealFloat(const Card& card, int slot); // the attributes that the seal adds
void HeroUI_UpdateSkillLevel(const Card& card, int slot);
