// One chat with two screens: ChatWorld, where a line may cost diamonds, and ChatGang for the own guild.
#pragma once

void Chat_Refresh(int channel);                  // ChatPartChannelType; empties what is being typed, too
void Chat_HandleResult(int channel, int result); // of a line that was sent: why it was refused
