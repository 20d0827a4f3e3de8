#include "client/Battle/Dialogue.h"
#include "client/Battle/BattleScene.h"
#include "client/Prompt/GuideConfig.h"
#include "client/Prompt/Prompt.h"
#include "core/Log.h"
#include "engine/Director.h"
#include "game/Battle/BattleLogic.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include "ui/Global.h"

namespace {
PromptLayer layer;

struct DialogueState {
    int barrierId = 0, cfgIndex = 0; // the stage, and the id of the line on screen
};
AccountState<DialogueState> Dialogue;

const CfgRow* lineOf(int index) {
    const CfgRow* row = GetEntry(cfg_dialogue, index);
    if (!row) Log_PrintInfo("cfgDialog == nil");
    return row;
}

// Returns the stage's first line that the player has not seen. Doesn't simply take the line after `seen`,
// because the table may have changed since his progress was saved, and a new device has no progress at all.
const CfgRow* nextLineOf(int stage, int seen) {
    for (const CfgRow& line : GetCfg(cfg_dialogue)->rows())
        if (line.getInt("BarrierId") == stage && line.getInt("Id") > seen) return &line;
    return nullptr;
}

void Dialogue_SetDialogue(const CfgRow& line) {
    constexpr Color angry{255, 24, 0}, told{38, 249, 222};
    const std::string& speaker = line.getText("CardName");
    Dialogue->cfgIndex = line.getInt("Id");
    layer->say({.heroId = line.getInt("CardId"),
                .side = line.getInt("Direction"),
                .text = line.getText("Dialogue"),
                .name = speaker.empty() ? getHero()->getName() : speaker,
                .nameColor = line.getInt("NameColor") == 1 ? std::optional(angry) : std::nullopt,
                .textColor = told,
                .isPossessed = line.getInt("Direction") == 2}); // speakers on the right are enemies
    GuideConfig_WriteDialoge({Dialogue->cfgIndex});
}

void Dialogue_ShowNextDialogue() {
    const CfgRow* line = lineOf(Dialogue->cfgIndex + 1);
    if (!line || line->getInt("BarrierId") != Dialogue->barrierId) return Dialogue_Hide();
    Dialogue_SetDialogue(*line);
}

// Closes the dialogue, and saves its remaining lines as seen. Does nothing for the last stage in the table:
// its dialogue can't be skipped.
void Dialogue_SkipThisDialogue() {
    for (const CfgRow& line : GetCfg(cfg_dialogue)->rows()) {
        if (line.getInt("Id") <= Dialogue->cfgIndex || line.getInt("BarrierId") <= Dialogue->barrierId)
            continue;
        GuideConfig_WriteDialoge({line.getInt("Id") - 1});
        return Dialogue_Hide();
    }
}

void Dialogue_OnShadeTouchsEvent(bool skips) {
    skips ? Dialogue_SkipThisDialogue() : Dialogue_ShowNextDialogue();
}
} // namespace

void Dialogue_ShowDialogue(int stage) {
    if (Global.CloseGuide) return;
    if (stage < 1) return Log_PrintError("barrierId error = ", stage);
    const auto seen = GuideConfig_ReadDialoge();
    const CfgRow* line = seen ? nextLineOf(stage, seen->index) : nullptr;
    if (!line) return;
    if (!Prompt_PutOverBattle(BattleScene_GetScene(), layer, Dialogue_OnShadeTouchsEvent)) return;
    Director::get().touches().ignoreQuickTaps(); // those on a hero's portrait would close the text unread
    BattleLogic_SetTimeState(Battle_Time_State::Pause);
    BattleScene_ShowPanels(false);
    Dialogue->barrierId = stage;
    Dialogue_SetDialogue(*line);
}

void Dialogue_Hide() {
    if (!layer) return;
    Prompt_Remove(layer);
    *Dialogue = {};
    BattleLogic_SetTimeState(Battle_Time_State::Resume);
    BattleScene_ShowPanels(true);
}

void Dialogue_SetTouchEnabled(bool on) {
    if (layer) layer->setTouch(on);
}
