// The defeat screen: links to places where heroes grow stronger, and the way back.
#pragma once

void BattleFail_SetData(int battleType); // call after loading, before showing the screen
