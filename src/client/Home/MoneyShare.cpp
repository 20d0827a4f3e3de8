#include "client/Home/MoneyShare.h"

// No screen has a money bar yet.
void MoneyShare_StopAnimations(ScreenName) {}
void MoneyShare_Remove(ScreenName) {}
void MoneyShare_ClearAll() {}
