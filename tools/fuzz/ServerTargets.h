// Targets that test the running client with arbitrary messages from a server.
#pragma once
#include "Fuzz.h"

// The first byte selects the state of the client; the rest is sent to it unchanged over the game connection. Afterwards
// the player must still be able to log in.
void session(std::span<const std::uint8_t> input);
std::vector<Bytes> sessionSeeds();
// Sends the input over the update connection, in place of the reply to the version check.
void update(std::span<const std::uint8_t> input);
std::vector<Bytes> updateSeeds();
// The first two bytes select the account and the settings. The next ones select what the player taps, and the others
// are the script of a BadNetwork. When the network works again, tapping the visible buttons must lead into the game.
void network(std::span<const std::uint8_t> input);
std::vector<Bytes> networkSeeds();
