#include "client/HeroUI/HeroUI.h"
#include "core/Log.h"

AccountState<HeroUIState> HeroUI;

void HeroUI_SetHeroGuidAndIndex(int guid, int index, int panel) {
    Log_PrintInfo("HeroUI_SetHeroGuidAndIndex", guid, index, panel);
    HeroUI->heroShowGuid = guid;
    HeroUI->heroIndex = index;
    HeroUI->curRightPanel = panel;
}

void HeroUI_Refresh() {}
