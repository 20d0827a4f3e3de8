// How far the player has come in the guide and in the stories: two small files on this device, of each user in each
// world. They are kept in memory too, so that the game goes on when they can't be written.
#pragma once
#include <optional>

struct GuideProgress {
    int Level = 0, SubId = 0; // the player's level when the step was shown, and the step
};
struct DialogueProgress {
    int index = 0; // the last line shown
};

// Zeros when nothing has been saved yet; nothing when it can't be known: nobody has logged in, or the file is broken.
std::optional<GuideProgress> GuideConfig_Read();
void GuideConfig_Write(GuideProgress progress);
std::optional<DialogueProgress> GuideConfig_ReadDialoge();
void GuideConfig_WriteDialoge(DialogueProgress progress);
