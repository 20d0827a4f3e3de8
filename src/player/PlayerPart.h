// Base class of the player's data parts. A part stores the data that the server sent for one feature, such as
// the mailbox, and sends the requests of this feature.
#pragma once
#include "player/Player.h"

template <int partId>
class PlayerPart : public EntityPart {
  public:
    static constexpr int Id = partId;
    int getId() const override { return partId; }
    Player& player() const { return static_cast<Player&>(*mOwner); }
};
