// Shows one letter. Call SetData, then show the screen, then call SetContent.
#pragma once
#include <string_view>

void MailOpen_SetData(int mailId);
void MailOpen_SetContent(int mailId, const std::string& title, const std::string& text);
void MailOpen_PrizeTaken(int mailId); // call when the server has granted the gifts: closes the letter
