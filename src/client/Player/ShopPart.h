// The shops and what they sell: not built yet, nothing was received.
#pragma once
#include "client/Player/PlayerPart.h"

class ShopPart : public PlayerPart<EntityPartType_Shop> {
  public:
    int getMysteryShopLeftTime() const { return 0; }
    int getSecretShopLeftTime() const { return 0; }
};
