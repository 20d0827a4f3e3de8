// Parts that the protocol keeps an id for; nothing in the game uses them.
#pragma once
#include "client/Player/PlayerPart.h"

class HeroSoulPart : public PlayerPart<EntityPartType_HeroSoul> {};
class FriendPart : public PlayerPart<EntityPartType_Friend> {};
class RacePart : public PlayerPart<EntityPartType_Race> {};
