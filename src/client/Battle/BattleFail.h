// The defeat screen: links to places where heroes grow stronger, and the way back.
#pragma once

// Sets the type of the lost battle (BATTLE_TYPE): the background and the way back depend on it. Call it after
// loading the screen and before showing it.
void BattleFail_SetData(int battleType);
