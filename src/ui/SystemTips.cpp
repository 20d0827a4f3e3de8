#include "ui/SystemTips.h"
#include "core/Log.h"
#include "game/Scp/Scp.h"
#include "ui/MsgBox.h"
#include "ui/StringEffect.h"

static std::string stringOf(int strId) { return GetEntryValue(cfg_string, "Desc", strId).text(); }

void func_MsgId_Common_SystemTipsRespond(int type, int position, int strId, const std::string& text) {
    Log_PrintEmphasis("func_MsgId_Common_SystemTipsRespond", type, position, strId, text);
    if (type != TipType_Operate) return;
    constexpr int tipTitle = 2002;
    if (position == InfoPos_MsgBox)
        MsgBox_ShowText(stringOf(tipTitle), text.empty() ? stringOf(strId) : text);
    if (position == InfoPos_CenterTip)
        StringEffecf_FloatWord(strId, text.empty() ? Value::List{} : Value::List{text}, {.waits = true});
}
