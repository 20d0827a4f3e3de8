// A chat with two screens: ChatWorld, where a message may cost diamonds, and ChatGang for the player's guild.
#pragma once

void ChatWorld_InitData(); // updates the screen, if it is shown; also clears the text field
void ChatGang_InitData();
void ChatWorld_ShowPrice(); // shows how many free messages are left or, after the last one, the price
void ChatWorld_Answered();  // call it when the server has replied to a message
void ChaterWorld_HandleResult(int result); // shows why the server has refused a message
void ChatGang_HandleResult(int result);
