#include "player/DrawCardPart.h"
#include "player/Net.h"

void DrawCardPart::requestDrawCard(int type, bool ten) {
    Net_Ask(LgcOBuff_New(MsgId_Lgc_Summon_Draw).outputInt(type).outputInt(ten));
}
