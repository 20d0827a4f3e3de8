// Fuzz tests that send the running client arbitrary messages from a server.
#pragma once
#include "Fuzz.h"

// Puts the client into the state that the first byte selects, and sends it the other bytes unchanged over the
// game connection. Afterwards the player must still be able to log in.
void session(std::span<const std::uint8_t> input);
std::vector<Bytes> sessionSeeds();
// Sends the client the input over the update connection, in place of the reply to the version check.
void update(std::span<const std::uint8_t> input);
std::vector<Bytes> updateSeeds();
// Plays the game over a bad network. The first byte selects the client's settings, the second one the
// account, and the next 60 what the player taps. All others decide how the network disturbs the messages
// (BadNetwork::script). When the network works again, tapping the visible buttons must lead back into the
// game.
void network(std::span<const std::uint8_t> input);
std::vector<Bytes> networkSeeds();
