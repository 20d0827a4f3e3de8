// The base of the player's data parts: what the server told about one feature, and that feature's requests.
#pragma once
#include "game/Entity/Entity.h"

template <int partId>
class PlayerPart : public EntityPart {
  public:
    static constexpr int Id = partId;
    int getId() const override { return partId; }
};
