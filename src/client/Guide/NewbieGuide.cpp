#include "client/Guide/NewbieGuide.h"
#include "client/Common/Global.h"
#include "client/Common/UIManager.h"

// There is no guide yet: CloseGuide of Global stays on.
void NewbieGuide_ShowNewbieGuide(ScreenName, int) {}
void NewbieGuide_SetTouchEnabled(bool) {}

void NewbieGuide_AnimationEnd() {
    const auto screen = UIManager_GetCurrentShowLayer();
    if (!Global.CloseGuide && screen) NewbieGuide_ShowNewbieGuide(*screen, 1);
}
