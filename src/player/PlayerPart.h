// Base class of the player's data parts. Each part has what the server sent for one
// feature, and that feature's requests.
#pragma once
#include "player/Player.h"

template <int partId>
class PlayerPart : public EntityPart {
  public:
    static constexpr int Id = partId;
    int getId() const override { return partId; }
    Player& player() const { return static_cast<Player&>(*mOwner); } // the part's owner
};
