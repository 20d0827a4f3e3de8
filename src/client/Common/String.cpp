#include "client/Common/String.h"
#include "core/Text.h"
#include "game/Scp/Scp.h"

CheckedText String_Check(std::string text) {
    const std::string before = text;
    for (int table : {cfg_invalidstring, cfg_invalidnamestring})
        for (const CfgRow& row : GetCfg(table)->rows())
            if (const std::string& word = row.getText("InvalidString"); !word.empty())
                text = replaceText(std::move(text), word, "***");
    return {text, text != before};
}

int String_SubStrNum(std::string_view text, std::string_view what) {
    return what.empty() ? 0 : static_cast<int>(splitText(text, what).size()) - 1;
}
