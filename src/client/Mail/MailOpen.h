// One letter: first SetData, then the screen is shown, then SetContent.
#pragma once
#include <string_view>

void MailOpen_SetData(int mailId);
void MailOpen_SetContent(int mailId, const std::string& title, const std::string& text);
void MailOpen_PrizeTaken(int mailId); // closes the letter
