// A chat with two screens: ChatWorld, where a message may cost diamonds, and ChatGang for the player's guild.
#pragma once

void ChatWorld_InitData(); // updates the screen, if it is shown
void ChatGang_InitData();
// Call it when the server has sent the player's own message to the channel. Removes the message from the text
// field, but not what he has typed since.
void Chat_Sent(int channel);
void ChatWorld_ShowPrice(); // shows how many free messages are left or, after the last one, the price
void ChatWorld_Answered();  // call it when the server has replied to a message
void ChaterWorld_HandleResult(int result); // shows why the server has refused a message
void ChatGang_HandleResult(int result);
