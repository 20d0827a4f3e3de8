// One chat with two screens: ChatWorld, where a line may cost diamonds, and ChatGang for the own guild.
#pragma once

void ChatWorld_InitData(); // while it is shown; empties what is being typed, too
void ChatGang_InitData();
void ChaterWorld_HandleResult(int result); // of a line that was sent: why it was refused
void ChatGang_HandleResult(int result);
