// The running client against a server that says anything at all.
#pragma once
#include "Fuzz.h"

// The first byte chooses the client's state, the rest comes over the game connection as it stands. Afterwards the
// player can still log in.
void session(std::span<const std::uint8_t> input);
std::vector<Bytes> sessionSeeds();
// The same for the update connection: what comes instead of the answer to the version check.
void update(std::span<const std::uint8_t> input);
std::vector<Bytes> updateSeeds();
// The first two bytes choose who logs in and how, the others what he taps and what a bad network does to each message.
// When it is good again, what stands on the screen leads into play.
void network(std::span<const std::uint8_t> input);
std::vector<Bytes> networkSeeds();
