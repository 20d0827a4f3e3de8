// Saves how far the player has come in the newcomer's guide and in the dialogues before fights: two small
// files on this device for each user and game world. Also keeps the progress in memory, in case the files
// can't be written.
#pragma once
#include <optional>

struct GuideProgress {
    // The player's level when the guide's last step was shown, and the id of this step.
    int Level = 0, SubId = 0;
};
struct DialogueProgress {
    int index = 0; // id of the last dialogue line that was shown
};

// The Read functions return the saved progress: zeros if there is none yet, nullopt without a login or if the
// file is broken.
std::optional<GuideProgress> GuideConfig_Read();
void GuideConfig_Write(GuideProgress progress);
std::optional<DialogueProgress> GuideConfig_ReadDialoge();
void GuideConfig_WriteDialoge(DialogueProgress progress);
