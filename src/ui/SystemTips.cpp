#include "ui/SystemTips.h"
#include "core/Log.h"
#include "ui/MsgBox.h"
#include "ui/StringEffect.h"

void func_MsgId_Common_SystemTipsRespond(int type, int position, int strId, const std::string& text) {
    Log_PrintEmphasis("func_MsgId_Common_SystemTipsRespond", type, position, strId, text);
    if (type != TipType_Operate) return;
    constexpr int tipTitle = 2002;
    if (position == InfoPos_MsgBox)
        MsgBox_ShowText(StringEffect_GetText(tipTitle), text.empty() ? StringEffect_GetText(strId) : text);
    if (position == InfoPos_CenterTip)
        StringEffecf_FloatWord(strId, text.empty() ? Value::List{} : Value::List{text});
}
