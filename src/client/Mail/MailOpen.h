// The screen that shows one letter. Call MailOpen_SetData(), then show the screen, then call
// MailOpen_SetContent().
#pragma once
#include <string_view>

void MailOpen_SetData(int mailId);
void MailOpen_SetContent(int mailId, const std::string& title, const std::string& text);
void MailOpen_PrizeTaken(int mailId); // closes the letter; call when the player has received its gifts
