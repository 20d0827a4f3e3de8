#include "client/Guide/NewbieGuide.h"

// There is no guide yet: CloseGuide of Global stays on.
void NewbieGuide_ShowNewbieGuide(ScreenName, int) {}
void NewbieGuide_SetTouchEnabled(bool) {}
