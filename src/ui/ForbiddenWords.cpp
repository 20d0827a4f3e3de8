#include "ui/ForbiddenWords.h"
#include "core/Text.h"
#include "game/Scp/Scp.h"

static std::string hideWords(std::string text, int table) {
    for (const CfgRow& row : GetCfg(table)->rows())
        if (const std::string& word = row.getText("InvalidString"); !word.empty())
            text = replaceText(std::move(text), word, "***");
    return text;
}

CheckedText String_Check(std::string text) {
    const std::string before = text;
    text = hideWords(hideWords(std::move(text), cfg_invalidstring), cfg_invalidnamestring);
    return {text, text != before};
}

std::string String_CheckChat(std::string text) { return hideWords(std::move(text), cfg_invalidstring); }

int String_SubStrNum(std::string_view text, std::string_view what) {
    return what.empty() ? 0 : static_cast<int>(splitText(text, what).size()) - 1;
}
