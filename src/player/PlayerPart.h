// The base of the player's data parts: what the server told about one feature, and that feature's requests.
#pragma once
#include "player/Player.h"

template <int partId>
class PlayerPart : public EntityPart {
  public:
    static constexpr int Id = partId;
    int getId() const override { return partId; }
    Player& player() const { return static_cast<Player&>(*mOwner); } // whose part it is
};
