// The defeat screen: how to become stronger, and the way back.
#pragma once

void BattleFail_SetData(int battleType); // after loading, before showing
