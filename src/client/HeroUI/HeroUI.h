// The screen with all details of one hero. The boxes that open over it and the functions that read the
// server's messages find here which hero that is.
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

// Sets which hero the screen shows, his position in the hero list, and the open tab (`panel`, a HeroUIPanel).
// Call it before showing the screen.
void HeroUI_SetHeroGuidAndIndex(int guid, int index, int panel);
CardPtr HeroUI_GetCard(); // the hero shown; null: none
// Updates the hero and the open tab, if the screen is open. `entrance`: also plays the tab's entrance
// animation.
void HeroUI_Refresh(bool entrance = false);

// Kinds of floating texts on this screen. A new series of texts replaces the previous one of its kind.
enum HeroNotes : int {
    HeroNotes_Gains, // above the hero: what he gained by equipment, stars, seals or a new advance level
    HeroNotes_Skill,
    HeroNotes_Level
};

FloatOptions HeroUI_AboveHero(std::optional<Color> color = {}); // options for texts that float above the hero

// The next three functions show the player how the server has changed a hero. Call them after the hero's card
// is updated. They do nothing if the screen shows another hero.

// Shows that one of the hero's five seals has been set (`tag` 1 to 5). With `tag` 0, shows that he has
// reached a new advance level (rank), which costs all five seals.
void HeroUI_SetHeroSeal(const Card& card, int tag);
void HeroUI_ShowSealFloat(const Card& card, int slot); // shows the seal's attributes as floating texts
void HeroUI_UpdateSkillLevel(const Card& card, int slot);
